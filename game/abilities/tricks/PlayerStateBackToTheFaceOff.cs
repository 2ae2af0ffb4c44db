namespace ZazovaZido;

/// <summary>Winds the clock back; the computer does so to get out of danger.</summary>
public sealed class PlayerStateBackToTheFaceOff : PlayerStateSpecialAbilityCustom<ArcadeSpecialAbilityBackToTheFaceOff>
{
    public override AnimationState Animation => AnimationState.BackToTheFaceOff;

    public override float GetSpecialAbilityOpportunity() =>
        PuckIsInOwnThird && !OwnShotIsInFlight && Carrier is not { team.humanControl: false } ? 1 : 0;
}
