namespace ZazovaZido;

/// <summary>What is chosen for a match of any two teams; the numbers are places in the loader's lists.</summary>
public sealed record MatchOptions
{
    public int StadiumScene, TimeProfile;
    public int HomeTeam, HomeTeamDifficulty, AwayTeam, AwayTeamDifficulty;
    public bool HomeTeamHuman, AwayTeamHuman;
}
