/*
 * Does its work on entry: each team's line is changed first, then the players on the ice are reset
 * and warped to their setup places. The first update leaves, and on the way out they are all told
 * to go to those setup places.
 */
namespace ZazovaZido;

/// <summary>Lines the skaters up along the boards and puts the goalies in their creases.</summary>
public sealed class MatchStatePrepareShootout : MatchStateBase
{
    public const string Lineup = "Shootout_Lineup";

    public override void OnEnter()
    {
        base.OnEnter();
        Stadium.openable?.Close();
        RinkLayers.PlayersHitPlayers(false);
        Match.Puck.ResetPuck(Vector3.Zero);
        foreach (var team in Match.Teams) LineUp(team);
        StateManager.ResetTeamBenches();
        StateManager.DoActionOnActiveRinkPlayers(state =>
        {
            state.Reset();
            state.playerIK.ResetIK();
            state.WarpToSetup(Vector2.Zero, AnimationState.Skate);
        });
    }

    /// <summary>
    /// Leaving from OnEnter would nest one SetState in another, and the machine would announce this
    /// state after its successor. While a prepared change is pending the call does nothing, and the
    /// next update tries again.
    /// </summary>
    public override void OnUpdate() => Leave();

    public override void OnExit()
    {
        base.OnExit();
        StateManager.DoActionOnActiveRinkPlayers(state => state.StartGoToSetup(Vector2.Zero));
    }

    static void LineUp(Team team)
    {
        team.PrepareLineChange();
        team.PrepareGoalieLineChange(0);
        // No warp here, as OnEnter places everybody itself afterwards.
        team.DoLineChange(warpPlayers: false);

        foreach (var player in team.ActiveRinkPlayers)
            if (player is { IsOutfield: true, linePosition: PlayerPosition.GoalieOrExtra }) GiveGoaliesPlaceBack(player);

        team.GetActivePlayer(PlayerPosition.GoalieOrExtra)?.stateManager.SetShootoutEnabled(true);
        team.teamAI.CurrentSetupPositionName = Lineup;
    }

    /// <summary>
    /// For a skater standing in the goalie's slot: if his own position is LeftWing, all three line
    /// fields become LeftWing. It runs after the line change, which settles who is on the ice, and
    /// before the goalie is looked up.
    /// </summary>
    static void GiveGoaliesPlaceBack(Player extraAttacker)
    {
        var own = extraAttacker.playerData.position;
        extraAttacker.linePosition = own;
        extraAttacker.preparedLinePosition = own;
        extraAttacker.formationLinePosition = own;
    }
}
