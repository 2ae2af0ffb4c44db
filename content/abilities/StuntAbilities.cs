namespace Blueline.Content;

/// <summary>The abilities that a skater performs with his own body: blasts, charges and tricks.</summary>
static class StuntAbilities
{
    public static AbilityDefinition[] All => [];
}
