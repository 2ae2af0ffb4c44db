namespace Blueline.Platform.Economy;

/// <summary>A level: the experience that it takes to get through it, and what is given on reaching it.</summary>
public sealed record LevelEntry(int XP, List<GrantEntry>? Bonuses = null);
