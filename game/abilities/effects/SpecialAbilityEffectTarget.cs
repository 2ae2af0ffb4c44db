namespace ZazovaZido;

/// <summary>An effect that acts on opposing skaters, and is offered only while there is one to act on.</summary>
public abstract class SpecialAbilityEffectTarget : SpecialAbilityEffect
{
    public override bool IsPossibleDueToSpecificAbilityCriteria => IsTargettableOppositionPlayerAvailable;
    public bool IsTargettableOppositionPlayerAvailable => GetOppositionPlayerClosestToPuck(null) is not null;

    /// <summary>The opposing skater who has the puck: he is the first target, whatever state he is in.</summary>
    protected Player? OpposingCarrier =>
        Match.Puck.PossessionPlayer is { IsGoalieOrExtra: false } carrier && carrier.team == Opponents ? carrier : null;

    Team Opponents => Player.team.OpposingTeam;

    public bool IsTargettableOppositionPlayer(Player player) =>
        player.team == Opponents && player.IsOutfield && player.IsFit;

    public Player? GetOppositionPlayerClosestToPuck(List<Player>? excludePlayers)
    {
        Player? nearest = null;
        float least = float.PositiveInfinity;
        foreach (var player in Opponents.ActiveRinkPlayers)
        {
            if (!IsTargettableOppositionPlayer(player) || excludePlayers?.Contains(player) == true) continue;
            float distance = Vector2.Distance(player.RinkPosition, Match.Puck.RinkPosition);
            if (distance >= least) continue;
            nearest = player;
            least = distance;
        }
        return nearest;
    }
}
