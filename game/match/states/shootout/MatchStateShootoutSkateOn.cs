namespace ZazovaZido;

/// <summary>Calls the next taker, the home team's first, and waits until he has skated up to the puck.</summary>
public sealed class MatchStateShootoutSkateOn : MatchStateBase
{
    const float ArrivalDistance = 0.2f;

    static readonly int GO_TO_SETUP_STATE_HASH = Animator.Hash(PlayerStateNames.GoToSetup);

    public Player? ShootoutTaker => Match.ShootingTeam?.CurrentShootoutTaker;

    public override void OnEnter()
    {
        base.OnEnter();
        RinkLayers.PlayersHitBoards(true);
        ShootoutTaker?.stateManager.SetShootoutEnabled(false);
        StateManager.DoActionOnActiveRinkPlayers(RecallToLineUp);
        Match.ShootingTeam = Match.ShootingTeam?.OpposingTeam ?? Match.HomeTeam;
        Match.ShootingTeam.BeginNewShootoutTaker();

        var taker = ShootoutTaker!.stateManager;
        taker.SetShootoutEnabled(true);
        taker.SetHasEnteredShootoutEnabled(true);
        Match.PlacePuck(RinkConstants.RinkFaceoffLocation.Center);
    }

    /// <summary>Only from there can a skater be called to shoot, and a loose puck or a check may have drawn him away.</summary>
    static void RecallToLineUp(PlayerStateManager state)
    {
        if (state.player.IsOutfield && state.GetCurrentStateHash() != GO_TO_SETUP_STATE_HASH) state.StartGoToSetup(Vector2.Zero);
    }

    public override void OnUpdate()
    {
        var taker = ShootoutTaker!;
        if (taker.movementAI.DesiredTarget is { } start && Vector2.Distance(taker.RinkPosition, start) < ArrivalDistance) Leave();
    }
}
