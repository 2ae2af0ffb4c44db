namespace Blueline.Content;

/// <summary>The rules by which matches are played.</summary>
public static class Rulebooks
{
    /// <summary>Every rule; a tie goes to one overtime, then to the shootout.</summary>
    public static Rulebook League => new() { hasPenaltyShootout = true, bodyCheckFellingChance = 0.25f };

    /// <summary>Fouls are called, but no offside and no icing; a tie goes to sudden death until somebody scores.</summary>
    public static Rulebook Arcade => new() { offsideRule = false, icingRule = false };
}
