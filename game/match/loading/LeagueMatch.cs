namespace ZazovaZido;

/// <summary>A fixture of the club as the loader is told of it. The teams are the match's to change.</summary>
/// <param name="Difficulty">Of the computer's side.</param>
/// <param name="GateMoney">The cash that the club gets for it; only a match at home brings any.</param>
public sealed record LeagueMatch(
    FranchiseLeague League, HockeyTeamData Home, HockeyTeamData Away, bool HumanIsHome, string Stadium, Rulebook Rules,
    TeamDifficultySettings Difficulty, int GateMoney)
{
    public HockeyTeamData Club => HumanIsHome ? Home : Away;
    public HockeyTeamData Opponent => HumanIsHome ? Away : Home;
}
