namespace ZazovaZido;

/// <summary>What several states of the flow ask of players and teams between the plays.</summary>
static class Staging
{
    /// <summary>Where the skaters come on before the first faceoff.</summary>
    public static readonly Vector2 RinkEdge = new(RinkConstants.kRinkFaceoffPrepareEdgeX, 0);

    public static void Relax(PlayerStateManager state)
    {
        state.Reset();
        state.StartIdle(AvoidanceOption.AllNormal);
    }

    /// <summary>Puts him somewhere in his own half, from where he skates to the faceoff.</summary>
    public static void PutInOwnHalf(this Player player)
    {
        var upIce = player.team.teamAI.TeamHeading;
        var place = new Vector2(
            RinkConstants.kRinkWidth * Rng.Range(-0.4f, 0.4f), RinkConstants.kRinkLength * Rng.Range(-0.4f, -0.1f) * upIce.Y);
        player.movementAI.WarpToTarget(place, upIce);
    }

    public static void GatherTeamMates(this Player hero)
    {
        foreach (var mate in hero.team.ActiveRinkPlayers)
            if (mate != hero && !mate.IsGoalieOrExtra) mate.stateManager.StartJoinCelebrate(hero);
    }

    public static void ChooseSetup(this Team team, RinkConstants.RinkFaceoffLocation location) =>
        team.teamAI.CurrentSetupPositionName =
            $"{team.teamAI.ForwardPlayerCount}{RinkConstants.GetId(location, team.forwardZValue)}";

    /// <summary>The centre, or whoever comes next to him in the line.</summary>
    public static Player FaceoffTaker(this Team team)
    {
        var taker = team.ActiveRinkPlayers[0];
        foreach (var player in team.ActiveRinkPlayers)
            if (player.linePosition < taker.linePosition) taker = player;
        return taker;
    }

    /// <summary>Takes the puck from whoever still has it after a horn or a skipped whistle, and lays it on the spot.</summary>
    public static Vector2 PlacePuck(this Match match, RinkConstants.RinkFaceoffLocation location)
    {
        var spot = RinkConstants.GetPosition(location, 1);
        match.PuckGoesLoose();
        match.Puck.ResetPuck(spot.RinkToWorldVector(0));
        return spot;
    }

    /// <summary>While the gate is open the boards hold nobody back.</summary>
    public static void SetGateOpen(this Stadium stadium, bool open)
    {
        if (open) stadium.openable?.Open();
        else stadium.openable?.Close();
        RinkLayers.PlayersHitBoards(!open);
    }

    public static void RestartMatchLights(this Stadium stadium)
    {
        stadium.stadiumLightManager?.StopLights();
        stadium.stadiumLightManager?.PlayMatchLights();
        stadium.bigScreenCamera?.TrackPuck();
    }
}
