namespace ZazovaZido;

// The two who stay on the ice.
public sealed partial class BossMatch
{
    void ResetPlayers(bool inPlay) => Match.StateManager.DoActionOnActiveRinkPlayers(state =>
    {
        var player = state.player;
        switch (player)
        {
            case { team.humanControl: true, linePosition: PlayerPosition.LeftWing }:
                Player = player;
                if (inPlay) SetUpSkater(player);
                break;
            case { team.humanControl: false, linePosition: PlayerPosition.GoalieOrExtra }:
                Goalie = player;
                player.Owner.LocalScale = new(GoalieScale);
                if (inPlay) SetUpGoalie(player);
                break;
            default:
                player.Owner.SetActive(false);
                player.playerEnabler.Enabled = false;
                break;
        }
    });

    void SetUpSkater(Player skater)
    {
        Station(skater, StartPosition);
        Match.PossessionPlayer = skater;
        Run(EndWhenExhausted(skater));
    }

    void SetUpGoalie(Player boss)
    {
        int gain = Maths.RoundToInt(GoalieEnergyScale * boss.playerData.HP + GoalieEnergyBoost) - boss.playerData.HP;
        boss.playerData.HP += gain;
        boss.energy.AddEnergy(gain, source: null, fromRegen: true);
        Station(boss, boss.team.teamAI.GetBlendedFormationPosition(boss.linePosition, canDoXFlip: true, forceOnSide: false));
        Run(DropRewards(boss));
    }

    /// <summary>He stands there ready to play, and what energy he loses from now on is gone.</summary>
    static void Station(Player player, Vector2 place)
    {
        float heading = player.team.teamAI.TeamHeading.RinkHeadingAngle();
        Staging.Relax(player.stateManager);
        player.stateManager.SetOpposingTeamPossession(true);
        player.movementAI.WarpToTarget(place, heading);
        player.Motion.ForceCurrentState(heading, 0, 0, 0, AnimationState.Skate);
        player.energy.RegenTime = float.PositiveInfinity;
    }

    IEnumerator<Wait> EndWhenExhausted(Player skater)
    {
        yield return Wait.Until(() => skater.EnergyNormalisedToScaledHP <= 0);
        EndMatch();
    }
}
