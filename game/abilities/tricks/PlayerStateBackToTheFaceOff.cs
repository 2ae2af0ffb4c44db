namespace ZazovaZido;

/// <summary>Winds the clock back; the computer does so to get out of danger.</summary>
public sealed class PlayerStateBackToTheFaceOff : PlayerStateSpecialAbilityCustom<ArcadeSpecialAbilityBackToTheFaceOff>
{
    public override AnimationState Animation => AnimationState.BackToTheFaceOff;

    public override float GetSpecialAbilityOpportunity()
    {
        if (Puck.Shot.InProgress && Puck.Shot.ShootingPlayer?.team == Team) return 0;
        if (Carrier is { team.humanControl: false }) return 0;
        var zone = RinkConstants.GetRinkZone(Puck.RinkPosition, AttackSign);
        return zone is RinkConstants.RinkZone.DefensiveBehindGoal or RinkConstants.RinkZone.Defensive ? 1 : 0;
    }
}
