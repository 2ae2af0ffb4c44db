namespace ZazovaZido;

/// <summary>The ability that spins a carrier away from every check.</summary>
public sealed class ArcadeSpecialAbilityThreeSixtySpinDodge : ArcadeSpecialAbilityCustom
{
    /// <summary>Heard at each check that she avoids.</summary>
    public AudioClip? AvoidanceAudioClip;
    public List<ArcadeSpecialAbilityLevelThreeSixtySpinDodge> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].EffectDuration);
}

/// <summary>For how many seconds no check touches her at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelThreeSixtySpinDodge
{
    public float EffectDuration;
}
