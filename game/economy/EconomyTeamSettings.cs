namespace ZazovaZido;

/// <summary>What makes a club's line stronger, and how its players get hurt.</summary>
public sealed class EconomyTeamSettings
{
    /// <summary>What each of these adds to a line.</summary>
    public sealed class LineBoosts
    {
        public float Captain, AlternateCaptain, SameClub, SameNationality, Strategy;
    }

    public readonly LineBoosts LineBoost = new();

    /// <summary>From 0 to 1, for each player after each match.</summary>
    public float InjuryChance;
    public int MinimumInjuredGames, MaximumInjuredGames;

    /// <summary>How many matches a player misses after the one just played.</summary>
    public int CheckForInjury() => Rng.Value < InjuryChance ? Rng.Range(MinimumInjuredGames, MaximumInjuredGames + 1) : 0;
}
