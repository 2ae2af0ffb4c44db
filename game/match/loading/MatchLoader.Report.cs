using static ZazovaZido.Metrics;
using static ZazovaZido.RinkConstants;

namespace ZazovaZido;

// What the analytics learn of a match.
public sealed partial class MatchLoader
{
    const string NoModeName = "Tutorial";

    /// <summary>The figures of a match as it stands.</summary>
    public Metrics.MatchOptions Describe(Match match)
    {
        var human = match.HumanTeam!;
        var computer = human.OpposingTeam;
        var report = new Metrics.MatchOptions
        {
            GameMode = Competition.Name, LeagueLevel = Competition.Level, Difficulty = ReportedDifficulty,
            UserScore = human.score, AIScore = computer.score,
            UserTeamName = ReportedName(human.teamData), AITeamName = computer.teamData.TeamName,
            UserTeamOverall = PlayerCollectionController.Instance?.ActiveTeamData?.GetOverallTeamRating() ?? 0,
            AITeamOverall = (computer.teamData as HockeyTeamData)?.GetOverallTeamRating() ?? 0,
            UserCharacter1Name = CharacterName(human.teamData, 1), UserCharacter2Name = CharacterName(human.teamData, 2),
            UserCharacter3Name = CharacterName(human.teamData, 3),
            GamePadConnected = Input.Pads.Count > 0,
            MatchesPlayed = UserStatsAccessor.MatchesCompleted,
            AverageFrameRate = Time.RealNow > 0 ? Time.RenderedFrames / Time.RealNow : 0,
        };
        AddPlay(report, [.. match.MatchStats.AllPeriodsOf(human)], [.. match.MatchStats.AllPeriodsOf(computer)]);
        report.UserPossession = match.MatchStats.GetMatchPossessionPercentage(human);
        return report;
    }

    void ProcessMatchEndedMetrics(Match match, Match.MatchEndReason reason)
    {
        bool won = HumanIsAhead(match), quit = reason == Match.MatchEndReason.Quit;
        if (!quit) UserStatsAccessor.MatchCompleted(won);
        var report = Describe(match);
        match.Observers.OfType<MetricsMatchObserver>().FirstOrDefault()?.CopyAllCounters(report);
        report.EndType = EndTypeOf(match.StateManager.timeKeeping, reason);
        EndGame(report.UserScore, report.AIScore, won, quit, report);
    }

    static EndGameState EndTypeOf(TimeKeeping clock, Match.MatchEndReason reason) => reason switch
    {
        Match.MatchEndReason.RegulationTimeEnd => EndGameState.CompleteNormal,
        Match.MatchEndReason.OvertimeEnd or Match.MatchEndReason.ShootoutEnd => EndGameState.CompleteOvertime,
        _ when clock.currentPeriodType != Rulebook.PeriodType.Regulation => EndGameState.QuitDuringOvertime,
        _ => clock.currentPeriodNumber switch
        {
            0 or 1 => EndGameState.QuitDuringPeriodOne,
            2 => EndGameState.QuitDuringPeriodTwo,
            3 => EndGameState.QuitDuringPeriodThree,
            _ => EndGameState.None,
        },
    };

    static void AddPlay(Metrics.MatchOptions report, MatchStats.TeamPeriodStats[] human, MatchStats.TeamPeriodStats[] computer)
    {
        report.UserShots = human.Sum(period => period.ShotStats.Count);
        report.AIShots = computer.Sum(period => period.ShotStats.Count);
        report.UserPowerShotCount = human.Sum(PowerShots);
        report.AIPowerShotCount = computer.Sum(PowerShots);
        report.UserFaceOffWins = human.Sum(period => period.FaceoffWins);
        report.FaceOffs = report.UserFaceOffWins + computer.Sum(period => period.FaceoffWins);

        float all = human.Sum(period => period.PossessionDurationRinkZone.Sum());
        if (all <= 0) return;
        report.UserPossessionDefensive = Share(RinkZone.DefensiveBehindGoal, RinkZone.Defensive);
        report.UserPossessionNeutral = Share(RinkZone.NeutralDefensive, RinkZone.NeutralCenter, RinkZone.NeutralOffensive);
        report.UserPossessionAttacking = Share(RinkZone.Offensive, RinkZone.OffensiveBehindGoal);

        float Share(params RinkZone[] zones) =>
            human.Sum(period => zones.Sum(zone => period.PossessionDurationRinkZone[(int)zone])) * 100 / all;

        static int PowerShots(MatchStats.TeamPeriodStats period) =>
            period.ShotStats.Count(shot => shot.ShotType == PuckShot.ShotTypes.Charged);
    }
}
