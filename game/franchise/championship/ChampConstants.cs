namespace Championship;

/// <summary>The numbers and names that all championships share.</summary>
public static class ChampConstants
{
    public enum KnockoutRoundType { QuarterFinal, SemiFinal, Final, RoundOf16, PlayOff, None }

    public enum MatchSpeed { MatchSpeed1, MatchSpeed2, MatchSpeed3 }

    /// <summary>How to read a championship's stage number; it goes on counting beyond the ninth round.</summary>
    public enum ChampionshipStatus
    {
        NoneSelected = -2, Finished, NotStarted,
        PlayRound1, PlayRound2, PlayRound3, PlayRound4, PlayRound5, PlayRound6, PlayRound7, PlayRound8, PlayRound9,
    }

    public enum YourTeamInMatch { None, First, Second }

    public enum UserResultTeams { User, Other, Count }

    public const int kVersion = 3;

    /// <summary>As the index of a fixture: the user's own in the present round.</summary>
    public const int kUserMatchResult = -1;
    public const int kUserTeamIndex = 0;

    /// <summary>No team has been chosen yet, and any will do.</summary>
    public const int kTeamIdRandom = 999;
    public const int NoTeam = -1;

    public const string kRoundFormatKey = "FixturesResults/GameRound_Number", kRoundKey = "FixturesResults/Round";
    public const string kQuarterFinalKey = "FixturesResults/QuarterFinal", kSemiFinalKey = "FixturesResults/SemiFinal";
    public const string kFinalKey = "FixturesResults/Final";
}
