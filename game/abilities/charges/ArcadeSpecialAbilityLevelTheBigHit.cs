namespace ZazovaZido;

/// <summary>How many times his usual power the big hit has at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelTheBigHit
{
    public float BodyCheckPowerMultiplier;
}
