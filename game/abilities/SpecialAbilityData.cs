namespace ZazovaZido;

/// <summary>The definition of a special ability.</summary>
public class SpecialAbilityData
{
    /// <summary>The term of its name.</summary>
    public string? I2NameTerm;

    /// <summary>Heard as it begins, at its action, and for as long as it lasts.</summary>
    public AudioClip? AudioClipStart, AudioClip, AudioClipMusic;

    /// <summary>What its animation asks for by number; before the match has started there may be others.</summary>
    public AudioClip[] AudioClips = [], AudioClipsIntro = [];
    public bool AlternativeAudioClipsDuringIntro;

    /// <summary>A copy that a match may change.</summary>
    public virtual SpecialAbilityData Copy() => (SpecialAbilityData)MemberwiseClone();
}
