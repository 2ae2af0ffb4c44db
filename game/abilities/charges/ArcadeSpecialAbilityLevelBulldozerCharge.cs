namespace ZazovaZido;

/// <summary>How many times his usual check power the charge has at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelBulldozerCharge
{
    public float BodyCheckPowerMultiplier;
}
