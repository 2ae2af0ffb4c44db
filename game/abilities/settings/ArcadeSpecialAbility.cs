namespace ZazovaZido;

/// <summary>What every ability of the arcade game has: when it may be used, how it looks and sounds, and its cooldowns.</summary>
public class ArcadeSpecialAbility : SpecialAbilityData
{
    public enum AbilityGroup { Shooter, Defender, Mover }

    public string I2NameTerm = "";

    /// <summary>Its text takes the parameters "EffectMultiplier", "EffectAmount", "EffectDuration" and "Cooldown".</summary>
    public string I2DescTerm = "";
    public AbilityGroup Group;
    public bool AvailableInPossession, AvailableOutOfPossession, AvailablePuckUnpossessed, AvailableInOwnHalf;

    /// <summary>Carries a <see cref="SpecialAbilityEffect"/>.</summary>
    public Template? EffectPrefab;
    public QualityFieldGameObject CastingParticlesPrefab = new(), ActiveParticlesPrefab = new();

    /// <summary>To the right, up and ahead of the skater.</summary>
    public Vector3 CastingParticlesOffset;

    /// <summary>Carries the <see cref="FXRenderer"/> that is drawn over him while the effect is active.</summary>
    public Template? FXRendererPrefab;

    /// <summary>Heard as it begins, at its action, and for as long as it lasts.</summary>
    public AudioClip? AudioClipStart, AudioClip, AudioClipMusic;

    /// <summary>What its animation asks for by number; before the match has started there may be others.</summary>
    public AudioClip[] AudioClips = [], AudioClipsIntro = [];
    public bool AlternativeAudioClipsDuringIntro;

    public List<ArcadeSpecialAbilityLevel> GeneralLevels = [];

    public override ArcadeSpecialAbility Copy()
    {
        var copy = (ArcadeSpecialAbility)base.Copy();
        copy.GeneralLevels = [.. GeneralLevels.Select(level => level with { })];
        return copy;
    }

    public virtual string? GetEffectCooldown(int level) =>
        TimeSpan.FromMilliseconds((int)(GeneralLevels[level].CooldownDuration * 1000)).GetCountdownString();

    public virtual string? GetEffectDuration(int level) => null;
    public virtual string? GetEffectMultiplier(int level) => null;
    public virtual string? GetEffectAmount(int level) => null;

    protected static string AsText(float value) => value.ToString(Localisation.CurrentCulture);
}

/// <summary>The times of an ability at one level, in seconds.</summary>
public sealed record ArcadeSpecialAbilityLevel
{
    public float CooldownDuration;

    /// <summary>Without a charge the ability starts when its button is let go.</summary>
    public float ChargeDuration;
    public bool RequiresFullCharge;
}

/// <summary>An ability that belongs to no family.</summary>
public abstract class ArcadeSpecialAbilityCustom : ArcadeSpecialAbility;
