namespace ZazovaZido;

/// <summary>
/// What a game mode can change about a match; each names the term that tells the player of it. No mode uses those with a
/// stand-in for a term yet: the first that does needs a text under that name.
/// </summary>
public enum ModifierField
{
    [Term("Some/Term/Name")] MatchDuration,
    [Term("ArcadeModeSelect/CooldownModifierText")] AbilityCooldown,
    [Term("Some/Term/Name")] HP,
}
