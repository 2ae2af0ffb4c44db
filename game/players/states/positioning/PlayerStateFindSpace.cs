namespace ZazovaZido;

/// <summary>Shifts a skater's spot away from opponents, so that he can be passed to.</summary>
public sealed class PlayerStateFindSpace : PlayerStateFollowFormation
{
    protected override void OnAIStateUpdate() => FollowFormationPositionNormal(AwayFromOpponents(FormationSpot));

    Vector2 AwayFromOpponents(Vector2 spot)
    {
        var (range, push) = Puck.GetCurrentRinkZone(AttackSign).InAttackingThird ? (5f, 1.5f) : (7f, 2f);
        var shifted = spot;
        foreach (var opponent in Team.OpposingTeam.ActiveRinkPlayers)
        {
            var away = spot - opponent.RinkPosition;
            float squared = away.LengthSquared();
            if (opponent.IsGoalieOrExtra || squared >= range * range) continue;
            shifted += squared <= 0.001f ? -TeamAI.TeamHeading * range : away * push / MathF.Max(squared, 1);
        }
        return shifted;
    }
}
