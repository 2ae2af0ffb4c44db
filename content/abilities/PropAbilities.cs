namespace Blueline.Content;

/// <summary>The abilities that bring things on to the ice.</summary>
static class PropAbilities
{
    public static AbilityDefinition[] All => [];
}
