namespace ZazovaZido;

// Where puck and players stand when play begins: in stage one the newcomer attacks a lone goalie, in stage two he defends.
public sealed partial class TutorialMatch
{
    const int LineSize = 3;

    /// <summary>Metres up the ice, as the newcomer attacks.</summary>
    const float FirstPuckSpot = -20, ShootingPuckSpot = 7, DefendingPuckSpot = 20;
    const float BehindThePuck = 1.8f * 0.7f, GoalieOffHisLine = 0.52f, DefendersStandBack = 5;

    public void ResetPlayersForStageOne()
    {
        ResetPlayers(LineSize);
        Ours.teamAI.training = true;
        bool shoots = !Controls.DisableSpecialAbility || _normalShotTutorialCompleted;
        var spot = Ours.teamAI.TeamHeading * (shoots ? ShootingPuckSpot : FirstPuckSpot);
        LayPuckDown(spot);
        foreach (var player in Flow.ActiveRinkPlayers)
        {
            var ai = player.team.teamAI;
            if (player.team == Theirs && !player.IsGoalieOrExtra)
            {
                player.SetVisible(false);
                continue;
            }
            MakeReady(player);
            Put(player, player.linePosition == PlayerPosition.Center
                ? spot - ai.TeamHeading * BehindThePuck
                : ai.GetBlendedFormationPosition(player.linePosition, canDoXFlip: true, forceOnSide: false));
        }
    }

    public void ResetPlayersForStageTwo()
    {
        ResetPlayers(LineSize);
        Ours.teamAI.training = false;
        var spot = Ours.teamAI.TeamHeading * DefendingPuckSpot;
        Match.PossessionPlayer = null;
        if (!_finished) LayPuckDown(spot);
        Ours.teamAI.CurrentFormationName = NameOf(FormationConstants.Formation.Training);
        Theirs.teamAI.CurrentFormationName = NameOf(FormationConstants.Formation.d3v3arc);
        foreach (var player in Flow.ActiveRinkPlayers)
        {
            player.SetVisible(true);
            MakeReady(player);
            player.stateManager.SetForceGuaranteePokeCheck(true);
            if (player.team == Ours) PlaceDefender(player);
            else PlaceAttacker(player, spot);
        }
    }

    static string NameOf(FormationConstants.Formation formation) => FormationConstants.FormationNames[(int)formation];

    static void GiveEnergy(Player player, float amount) => player.energy.AddEnergy(amount, source: null, fromRegen: false);

    static void MakeUnbeatable(Player goalie)
    {
        goalie.playerData.HP = kBoostedUserGoalieHP;
        GiveEnergy(goalie, kBoostedUserGoalieHP);
    }

    /// <summary>He keeps the puck to himself, and falls at a touch.</summary>
    static void MakeEasyPrey(Player player)
    {
        player.stateManager.SetCanDecidePass(false);
        if (player.IsGoalieOrExtra) MakeUnbeatable(player);
        else player.playerData.HP = kWeakenedOutfieldHP;
    }

    /// <summary>Believing that the others have the puck, he goes for it.</summary>
    static void MakeReady(Player player)
    {
        Staging.Relax(player.stateManager);
        player.stateManager.SetOpposingTeamPossession(true);
    }

    static void Put(Player player, Vector2 place)
    {
        player.movementAI.WarpToTarget(place, player.team.teamAI.TeamHeading);
        player.Motion.SetAnimationState(AnimationState.Skate);
    }

    static Vector2 SetupPositionOf(Player player) =>
        player.team.teamAI.GetSetupPositionForPlayer(player.linePosition, adjustForFaceoff: false);

    static void PlaceDefender(Player player)
    {
        var heading = player.team.teamAI.TeamHeading;
        Put(player, player.IsGoalieOrExtra
            ? heading * (GoalieOffHisLine - RinkConstants.kGoalLineOffset)
            : SetupPositionOf(player) - heading * DefendersStandBack);
    }

    static void PlaceAttacker(Player player, Vector2 puckSpot)
    {
        MakeEasyPrey(player);
        Put(player, player.linePosition == PlayerPosition.Center ? puckSpot : SetupPositionOf(player));
    }

    void PlaceAtEveryRestart(Action? placement)
    {
        var restart = Flow.State(StatePaths.OutOfPlay).OnExitState;
        restart.Remove(this);
        if (placement is not null) Listen(restart, placement);
    }

    void LayPuckDown(Vector2 spot)
    {
        Match.PuckGoesLoose();
        Match.Puck.ResetPuck(spot.RinkToWorldVector(RinkConstants.kPuckHeight / 2));
    }

    // No faceoff ever tells the teams their set-up positions here.
    void ResetPlayers(int lineSize)
    {
        foreach (var team in Match.Teams)
        {
            team.regularLineSize = lineSize;
            team.PrepareLineChange();
            team.DoLineChange(warpPlayers: true);
            team.ChooseSetup(RinkConstants.RinkFaceoffLocation.Center);
        }
    }
}
