/*
 * Ties the match to its rule keepers, states and requests. Created finds the state manager and
 * arms pause and resume; Started fills in teams, puck and stadium where they are unset and then
 * subscribes to the rest. Icing, offside and a frozen puck place the next faceoff and stop play
 * through StateManager, while a goal either raises the score or, in a shootout, uses up the
 * attempt. Pause and minigame freeze time under separate keys, so each is lifted on its own.
 */
namespace ZazovaZido;

// How the calls of the rule keepers and the requests of the player become stoppages, pauses and the end.
public sealed partial class Match
{
    const string PauseScale = "GamePause", MinigameScale = "PenaltyShootoutPanelShow";

    protected override void Created()
    {
        MatchStats = Owner.Get<MatchStats>()!;
        StateManager ??= Owner.Get<MatchStateManager>()!;
        RinkLayers.Reset();

        // The window may lose its focus before the match has started.
        Listen(OnPauseRequest, Pause);
        Listen(OnResumeRequest, () => TimescaleStack.UnsetTimescale(PauseScale));
    }

    protected override void Started()
    {
        // Order matters: HomeTeam reads index 0 and AwayTeam index 1, so the home team has to be
        // found first.
        if (Teams.Length == 0) Teams = [.. Owner.AllBelow<Team>()];
        Puck ??= Owner.Below<Puck>()!;
        Stadium ??= World.Find<Stadium>()!;

        // The subscriptions come after the lookups because they read StateManager and Puck at
        // once.
        ListenToKeepers();
        ListenToStates();
        Puck.Shot.Follow(this);
        ListenToRequests();
    }

    protected override void Destroyed()
    {
        // The timescale stack is not owned by the match, so both keys are released here; a match
        // destroyed during a pause or minigame would otherwise leave time standing still.
        TimescaleStack.UnsetTimescale(PauseScale);
        TimescaleStack.UnsetTimescale(MinigameScale);
    }

    void ListenToKeepers()
    {
        var keepers = StateManager;
        // This foul and the next two only place the faceoff. The stoppage for a penalty comes
        // separately, through OnPenalty.
        Listen(keepers.bodyCheckKeeping.OnCheckingFromBehind,
            foul => FaceOffInOwnEnd(foul.CommittingPlayer, foul.CheckingFromBehindPosition));
        Listen(keepers.bodyCheckKeeping.OnCharging, foul => FaceOffInOwnEnd(foul.CommittingPlayer, foul.ChargingPosition));
        Listen(keepers.pokeCheckKeeping.OnTripping, foul => FaceOffInOwnEnd(foul.CommittingPlayer, foul.TrippingPosition));
        Listen(keepers.icingKeeping.OnIcing, OnIcing);
        Listen(keepers.frozenPuckKeeping.OnFrozenPuck, OnFrozenPuck);
        Listen(keepers.offsideKeeping.OnOffside, OnOffside);
        Listen(keepers.goalKeeping.OnGoalScoredHighPriority, OnGoalScored);
        Listen(keepers.sinBinKeeping.onConvertDelayPenalties, OnPenalty);
    }

    void ListenToStates()
    {
        Listen(StateManager.State(StatePaths.Faceoff).OnEnterState,
            StateManager.possessionKeeping.ResetPersistentPossession);
        Listen(StateManager.State(StatePaths.Shootout).OnEnterState, Puck.OnStartShootout);
        Listen(StateManager.State(StatePaths.PostMatch).OnEnterState, Puck.OnPostMatch);
        // If another type of state were put at this path, the listener would be left out without
        // any error.
        if (StateManager.State(StatePaths.Rewind) is MatchStateRewind rewind)
            Listen(StateManager.State(StatePaths.Faceoff).OnEnterState, rewind.OnFaceoff);

        // The cheers count too: what was recorded before them is about to be shown.
        foreach (string kept in (ReadOnlySpan<string>)
            [StatePaths.StopPlayGoal, StatePaths.PostGoalTimelineCelebration, StatePaths.Replay, StatePaths.Rewind])
        {
            // While the flag is false, a pause freezes time but keeps the recording. Going from
            // one of these states straight to another relies on the exit being raised before the
            // entry; the other order would leave the flag true.
            Listen(StateManager.State(kept).OnEnterState, () => ResetRecordingOnPause = false);
            Listen(StateManager.State(kept).OnExitState, () => ResetRecordingOnPause = true);
        }
    }

    void ListenToRequests()
    {
        Listen(SpecialAbilityManager.OnBackToTheFaceOffActiveStateChange, (_, active) =>
        {
            if (active) StateManager.StopPlayRewind();
        });
        Listen(OnShootoutMinigameStart, _ => TimescaleStack.SetTimescale(MinigameScale, 0));
        Listen(OnShootoutMinigameEnd, () => TimescaleStack.UnsetTimescale(MinigameScale));
        Listen(OnExitRequest, Quit);
    }

    void FaceOffInOwnEnd(Player culprit, Vector2 place) => StateManager.SetNextFaceoffLocation(
        RinkConstants.GetFaceoffLocationClosestToPositionEndzoneDefensive(place, culprit.team.IsHomeDirection));

    void OnIcing(IcingInfo icing)
    {
        // The place is set before play stops, so the states that the stoppage enters find it
        // already chosen. Offside and a frozen puck keep the same order.
        FaceOffInOwnEnd(icing.CommittingPlayer, icing.MarkerPosition);
        StateManager.StopPlayIcing(icing);
    }

    void OnFrozenPuck(FrozenPuckInfo frozen)
    {
        // With no culprit the faceoff place is left as it was, but play stops all the same.
        if (frozen.CommittingPlayer is { } goalie) FaceOffInOwnEnd(goalie, frozen.FrozenPuckPosition);
        StateManager.StopPlayFrozenPuck(frozen);
    }

    void OnOffside(OffsideInfo offside)
    {
        StateManager.SetNextFaceoffLocation(RinkConstants.GetFaceoffLocationClosestToPositionAny(offside.OffsidePosition));
        StateManager.StopPlayOffside(offside);
    }

    void OnPenalty(SinBinKeeping.PlayerPenaltyTimer timer)
    {
        // A penalty converted while play is already stopped causes no second stoppage.
        if (StateManager.timeKeeping.inPlay)
            StateManager.StopPlayNormal(new(timer.player, timer.penaltyType, Penalty: true, timer.majorPenalty));
    }

    void OnGoalScored(ScoredGoalInfo goal)
    {
        // In a shootout the team's score is not touched here, and a goal without a carrier from
        // the shooting team changes nothing in this method.
        if (StateManager.timeKeeping.currentPeriodType != Rulebook.PeriodType.Shootout)
        {
            // The goal's position decides, not the last touch: a goal at z = 30 counts for the
            // team whose forwardZValue is positive, so an own goal goes to the opponents.
            FindTeam(goal.Goal, true).score++;

            // Whoever carried it in would take it out again on his way past the post.
            if (Puck.PossessionPlayer is not null) PuckGoesLoose();
            StateManager.StopPlayGoal(goal);
        }
        else if (Puck.PossessionPlayer is { } carrier && carrier.team == ShootingTeam)
        {
            // Carrying the puck into the net counts as the attempt's one shot.
            carrier.stateManager.SetShootoutEnabled(false);
            // The puck is let go before the shot is raised, so listeners to the shot find no
            // carrier.
            PuckGoesLoose();
            Puck.OnShot.Raise(Vector2.Zero);
        }
    }

    void Pause()
    {
        TimescaleStack.SetTimescale(PauseScale, 0);
        if (ResetRecordingOnPause) RecorderManager.ResetRecording();
    }

    void Quit()
    {
        // The whole stack is emptied, not just the two keys used here, as a quit can come in the
        // middle of any state.
        TimescaleStack.ResetStack();
        Generator.EndMatch(MatchEndReason.Quit, unloadScene: false);
    }
}
