namespace ZazovaZido;

/// <summary>Shifts a skater's spot away from opponents, so that he can be passed to.</summary>
public sealed class PlayerStateFindSpace : PlayerStateFollowFormation
{
    const float ShortOfLine = 3;

    protected override void OnAIStateUpdate()
    {
        var spot = AwayFromOpponents(FormationSpot);
        if ((Player.Offside || StayOnSide) && Puck.RinkPosition.Y * AttackSign < RinkConstants.kBlueLineOffset)
            spot.Y = AttackSign * MathF.Min(spot.Y * AttackSign, RinkConstants.kBlueLineOffset - ShortOfLine);
        FollowFormationPositionNormal(spot);
    }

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
