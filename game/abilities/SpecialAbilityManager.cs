namespace ZazovaZido;

/// <summary>What the running special abilities ask of the whole match; there are none yet.</summary>
public sealed class SpecialAbilityManager : Component
{
    public readonly Event<Player, bool> OnEffectActiveStateChange = new(), OnBackToTheFaceOffActiveStateChange = new();

    public bool TimeFrozen { get; set; }
    public bool BlockOtherSpecialAbilities { get; set; }
}
