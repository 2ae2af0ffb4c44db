namespace ZazovaZido;

/// <summary>A skater vanishes, and the computer looks for him where he is not.</summary>
public sealed class ArcadeSpecialAbilityShinobiSkills : ArcadeSpecialAbilityCustom
{
    /// <summary>How far the place where he seems to be strays from him, and how fast it swings back.</summary>
    public float AIInvisibilityMaximumDistance = 6, AIInvisibilityZeroDistanceFrequency = 1;
    public List<ArcadeSpecialAbilityLevelShinobiSkills> SpecificLevels = [];

    public override string GetEffectDuration(int level) => AsText(SpecificLevels[level].EffectDuration);
}

/// <summary>For how many seconds he is invisible at one level.</summary>
public sealed class ArcadeSpecialAbilityLevelShinobiSkills
{
    public float EffectDuration;
}
