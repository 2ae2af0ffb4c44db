namespace ZazovaZido;

/// <summary>An unstoppable run at one opponent, which ends in a mighty body check.</summary>
public sealed class ArcadeSpecialAbilityTheBigHit : ArcadeSpecialAbilityCustom
{
    public List<ArcadeSpecialAbilityLevelTheBigHit> SpecificLevels = [];

    public override string GetEffectMultiplier(int level) => AsText(SpecificLevels[level].BodyCheckPowerMultiplier);
}

/// <summary>How many times his usual power the big hit has at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelTheBigHit
{
    public float BodyCheckPowerMultiplier;
}
