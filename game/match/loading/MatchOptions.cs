namespace ZazovaZido;

/// <summary>What is chosen on the front page; the numbers are places in the loader's lists.</summary>
public sealed record MatchOptions
{
    public int StadiumScene, TimeProfile;
    public int HomeTeam, HomeTeamDifficulty, AwayTeam, AwayTeamDifficulty;
    public bool HomeTeamHuman, AwayTeamHuman;
}
