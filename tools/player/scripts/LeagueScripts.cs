namespace Blueline.Tools;

/// <summary>Moves the club's league on without playing.</summary>
public static class LeagueScripts
{
    public static TournamentRunner Runner => FrontEndScripts.Manager<TournamentRunner>();
    public static FranchiseLeague League =>
        FranchiseLeague.Active ?? throw new InvalidOperationException("No league is in play.");

    public static void BeginSeasonAt(int level)
    {
        League.SaveData.Level = level;
        League.SetupChampionship();
        League.MatchPrepare();
        League.Save();
    }

    /// <param name="results">A letter for each of the club's matches: W for a win.</param>
    public static void Enter(string results)
    {
        foreach (char result in results)
        {
            var (scored, conceded) = result == 'W' ? (4, 1) : (2, 3);
            League.GetUserFixture()!.SetYourMatchResult(new HockeyMatchUserResult(scored, conceded, overtime: false));
            Runner.AdvanceTournament();
        }
    }

    public static void WinTheSeason()
    {
        while (!League.IsNonMatchStage()) Enter("W");
    }
}
