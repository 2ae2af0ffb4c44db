namespace ZazovaZido;

/// <summary>Calls the next taker, the home team's first, and waits until he has skated up to the puck.</summary>
public sealed class MatchStateShootoutSkateOn : MatchStateBase
{
    const float ArrivalDistance = 0.2f;

    public Player? ShootoutTaker => Match.ShootingTeam?.CurrentShootoutTaker;

    public override void OnEnter()
    {
        base.OnEnter();
        RinkLayers.PlayersHitBoards(true);
        ShootoutTaker?.stateManager.SetShootoutEnabled(false);
        Match.ShootingTeam = Match.ShootingTeam?.OpposingTeam ?? Match.HomeTeam;
        Match.ShootingTeam.BeginNewShootoutTaker();

        var taker = ShootoutTaker!.stateManager;
        taker.SetShootoutEnabled(true);
        taker.SetHasEnteredShootoutEnabled(true);
        Match.PlacePuck(RinkConstants.RinkFaceoffLocation.Center);
    }

    public override void OnUpdate()
    {
        var taker = ShootoutTaker!;
        if (taker.movementAI.DesiredTarget is { } start && Vector2.Distance(taker.RinkPosition, start) < ArrivalDistance) Leave();
    }
}
