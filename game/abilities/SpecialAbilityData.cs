namespace ZazovaZido;

/// <summary>The definition of a special ability.</summary>
public class SpecialAbilityData
{
    /// <summary>The term of its name.</summary>
    public string? I2NameTerm;

    /// <summary>A copy that a match may change.</summary>
    public virtual SpecialAbilityData Copy() => (SpecialAbilityData)MemberwiseClone();
}
