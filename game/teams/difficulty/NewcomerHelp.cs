using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>What helps a new user in his first four matches, and how much of it each goal of his lead takes away.</summary>
readonly record struct NewcomerHelp(float Factor, float LostPerGoal)
{
    const int HelpedMatches = 4;

    public static NewcomerHelp None => new(1, 0);

    /// <summary>For the match that begins now.</summary>
    public static NewcomerHelp Today => new(
        UserStatsAccessor.MatchesCompleted is >= 0 and < HelpedMatches and var played
            ? KeyValues.GetKeyValue($"attributeAdjustFactorMatch{played + 1}", 100) / 100f : 1,
        KeyValues.GetKeyValue("attributeAdjustFactorReduction", 25) / 100f);

    /// <summary>The factor at the present score of a match in which this team plays.</summary>
    public float NowFor(Team team)
    {
        int humanLead = (team.score - team.OpposingTeam.score) * (team.humanControl ? 1 : -1);
        return Maths.Lerp(Factor, 1, humanLead * LostPerGoal);
    }
}
