namespace ZazovaZido;

/// <summary>The definition of a special ability, shared by all who have it.</summary>
public class SpecialAbilityData
{
    public string AbilityId = "";

    /// <summary>Its picture in the folder "Sprites".</summary>
    public string IconName = "";

    /// <summary>A copy that a match may change.</summary>
    public virtual SpecialAbilityData Copy() => (SpecialAbilityData)MemberwiseClone();
}
