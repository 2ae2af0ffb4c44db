namespace ZazovaZido;

/// <summary>Runs the flow of a match as a tree of named states, holds its rule keepers and stops play for them.</summary>
public sealed partial class MatchStateManager : Component
{
    public required TimeKeeping timeKeeping;
    public required SinBinKeeping sinBinKeeping;
    public required PossessionKeeping possessionKeeping;
    public required IcingKeeping icingKeeping;
    public required FrozenPuckKeeping frozenPuckKeeping;
    public required OffsideKeeping offsideKeeping;
    public required BodyCheckKeeping bodyCheckKeeping;
    public required PokeCheckKeeping pokeCheckKeeping;
    public required GoalKeeping goalKeeping;

    public Match match = null!;
    public readonly Event onResetRink = new();

    public MatchStateMachine StateMachine { get; private set; } = null!;
    public RinkConstants.RinkFaceoffLocation FaceoffLocation => prepareFaceoff.FaceoffLocation;

    /// <summary>Who is cheered for the last goal, or for having decided a shootout.</summary>
    public Player? Hero => !timeKeeping.InShootout ? goalScore.Hero
        : match.WinningTeamAtMatchComplete is { } winners ? HeroScene.LastActor(winners) : null;

    /// <summary>When the last goal fell, as recordings count time.</summary>
    public float GoalTime => goalScore.RecordedAt;

    public RuleKeeper[] Keepers =>
    [
        timeKeeping, sinBinKeeping, possessionKeeping, icingKeeping, frozenPuckKeeping, offsideKeeping, bodyCheckKeeping,
        pokeCheckKeeping, goalKeeping,
    ];

    protected override StepOrder Order => StepOrder.MatchState;

    /// <summary>The state at a dotted path that must exist, such as "Period.OutOfPlay.Faceoff".</summary>
    public MatchStateBase State(string path) =>
        StateMachine[path] ?? throw new ArgumentException($"The match has no state \"{path}\".");

    /// <summary>Enters each state along the path in turn.</summary>
    public void Begin(string? initialState)
    {
        var machine = StateMachine;
        foreach (string name in (string.IsNullOrEmpty(initialState) ? StateNames.Load : initialState).Split('.'))
        {
            machine.SetState(name);
            if (machine[name] is not MatchStateSubStateMachine nested) return;
            machine = nested.SubStateMachine;
        }
    }

    public void Skip(bool canTransition)
    {
        if (!canTransition || StateMachine.CurrentState is not { SkipCanTransition: true } state)
        {
            StateMachine.Skip();
            return;
        }

        // A prepared change holds the whole tree: a busy wipe would never make it, and a needless one could swallow a goal.
        var wipe = match.Presenter.TransitionCanvas;
        if (wipe.TransitionActive || !state.CanSkip || !StateMachine.PrepareSkip()) return;
        wipe.DoTransition(() =>
        {
            StateMachine.DoPreparedStateChange();
            match.OnClearMessages.Raise();
        });
    }

    public void SetNextFaceoffLocation(RinkConstants.RinkFaceoffLocation location)
    {
        prepareFaceoff.FaceoffLocation = faceoff.FaceoffLocation = location;
        match.OnFaceoffLocationSet.Raise(location);
    }

    public RinkConstants.RinkFaceoffLocation GetNextFaceoffLocation() => faceoff.FaceoffLocation;

    public void ResetRink() => onResetRink.Raise();

    public void StopPlayNormal(StopPlayInfo info) => StopPlay(StateNames.StopPlayNormal, info);
    public void StopPlaySuspend(StopPlayInfo info) => StopPlay(StateNames.StopPlaySuspend, info);
    public void StopPlayIcing(IcingInfo info) => StopPlayNormal(new(info.CommittingPlayer, StopPlayInfo.Reason.Icing));
    public void StopPlayFrozenPuck(FrozenPuckInfo info) =>
        StopPlayNormal(new(info.CommittingPlayer, StopPlayInfo.Reason.FrozenPuck));
    public void StopPlayOffside(OffsideInfo info) => StopPlayNormal(new(info.CommittingPlayer, StopPlayInfo.Reason.Offside));
    public void StopPlayManual() => StopPlayNormal(new(null, StopPlayInfo.Reason.ManualStop));
    public void StopPlayRewind() => StopPlay(StateNames.Rewind, outOfPlay.StopPlayInfo);

    public void StopPlayGoal(ScoredGoalInfo goal)
    {
        goalScore.GoalInfo = postGoalCelebration.GoalInfo = goal;
        StopPlay(StateNames.StopPlayGoal, outOfPlay.StopPlayInfo);
    }

    /// <summary>The team that put the puck out doesn't get a faceoff in the attacking end for it.</summary>
    public void StopPlayOutOfBounds(OutOfBoundsInfo info)
    {
        SetNextFaceoffLocation(info.CommittingPlayer is { } culprit
            ? RinkConstants.GetFaceoffLocationClosestToPositionExcludingCenterAndEndzoneAttacking(
                info.OutOfBoundsPosition, culprit.team.IsHomeDirection)
            : RinkConstants.GetFaceoffLocationClosestToPositionPenaltySpots(info.OutOfBoundsPosition));
        StopPlayNormal(new(info.CommittingPlayer, StopPlayInfo.Reason.PuckOutOfBounds));
    }

    protected override void Created()
    {
        match = Owner.Get<Match>()!;
        MatchStateMachine.DropPreparedStateChange();
        BuildTree();
    }

    protected override void WhenEnabled() => EnableKeepers(true);
    protected override void Step() => StateMachine.Update();
    protected override void WhenDisabled() => EnableKeepers(false);
    protected override void Destroyed() => MatchStateMachine.DropPreparedStateChange();

    void EnableKeepers(bool enabled)
    {
        foreach (var keeper in Keepers) keeper.Enabled = enabled;
    }

    void StopPlay(string entry, StopPlayInfo? reason)
    {
        outOfPlay.StopPlayInfo = reason;
        period.SetSubState(StateNames.OutOfPlay, entry);
    }
}
