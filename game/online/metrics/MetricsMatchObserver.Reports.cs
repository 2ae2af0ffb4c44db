/*
 * Fills match reports with the observer's counters and sends them when a goal falls or a period
 * ends. Both handlers get their report from BeginReport, which decides whether there is one at all
 * and copies the common counters; each then adds what is its own. Counting doesn't hang on
 * reporting: OnGoalScored passes the goal on to the shot outcomes either way. The end of the match
 * only logs a usage goal here, while CopyAllCounters fills a report that its caller brings.
 */
namespace ZazovaZido;

// The reports of goals and periods, and the counters' part of the match's own.
public sealed partial class MetricsMatchObserver
{
    /// <summary>
    /// Compared with "greater than", so there are reports while 0, 1 or 2 matches are completed,
    /// which takes in the third match.
    /// </summary>
    const int MostCompletedMatches = 2;

    /// <summary>Adds the fouls, which only the report of a whole match has.</summary>
    public void CopyAllCounters(Metrics.MatchOptions report)
    {
        CopyCounters(report);
        report.UserShotOutcomeGoalCount = UserShotOutcomeGoalCount;
        report.UserTrippingCount = UserTrippingCount;
        report.AITrippingCount = AITrippingCount;
        report.UserChargingCount = UserChargingCount;
        report.AIChargingCount = AIChargingCount;
        report.UserCheckingFromBehindCount = UserCheckingFromBehindCount;
        report.AICheckingFromBehindCount = AICheckingFromBehindCount;
    }

    /// <summary>
    /// Copies the values of this moment; a report doesn't follow later counts. Goals are left out,
    /// so whoever wants them sets them after this, as OnEndPeriod does.
    /// </summary>
    void CopyCounters(Metrics.MatchOptions report)
    {
        report.UserIcingCount = UserIcingCount;
        report.UserOffsides = UserOffsideCount;
        report.AIOffsides = AIOffsideCount;
        report.UserPokeCheckAttempts = UserPokeCheckAttempts;
        report.UserPokeCheckSuccesses = UserPokeCheckSuccesses;
        report.UserBodyCheckAttempts = UserBodyCheckAttempts;
        report.UserBodyCheckSuccesses = UserBodyCheckSuccesses;
        report.PokePressed = UserPokeCheckPresses;
        // A button still down counts as held, since a hold is only taken back on a short release.
        report.PokeHeld = UserPokeCheckHolds;
        report.PokeFailedRange = UserPokeChecksFailedRange;
        report.PokeFailedStats = UserPokeChecksFailedStats;
        report.BodyCheckPressed = UserBodyCheckPresses;
        report.BodyCheckHeld = UserBodyCheckHolds;
        report.BodyCheckFailedRange = UserBodyChecksFailedRange;
        report.BodyCheckFailedStats = UserBodyChecksFailedStats;
        report.UserSpecialAbilityCount = UserSpecialAbilityCount;
        report.AISpecialAbilityCount = AISpecialAbilityCount;
        report.UserShotOutcomeMissCount = UserShotOutcomeMissCount;
        report.UserShotOutcomeSaveCount = UserShotOutcomeSaveCount;
        report.UserShotOutcomeBlockCount = UserShotOutcomeBlockCount;
        report.UserShotOutcomeHitFrameCount = UserShotOutcomeHitFrameCount;
        report.UserShotOutcomeOffsideCount = UserShotOutcomeOffsideCount;
        report.UserFaceoffLostEarlyCount = UserFaceoffLostEarlyCount;
        report.UserFaceoffLostLateCount = UserFaceoffLostLateCount;
        report.TutorialTriggeredFaceoffCount = TutorialTriggeredFaceoffCount;
    }

    /// <summary>None after the first matches, and none for a match that the loader has not begun.</summary>
    Metrics.MatchOptions? BeginReport()
    {
        if (UserStatsAccessor.MatchesCompleted > MostCompletedMatches) return null;
        if (MatchLoader.Instance is not { } loader || loader.Generator != Match.Generator) return null;
        var report = loader.Describe(Match);
        // Needs a human team. Team data of another kind gives a rating of 0.
        report.UserTeamOverall = (Match.HumanTeam!.teamData as HockeyTeamData)?.GetOverallTeamRating() ?? 0;
        CopyCounters(report);
        return report;
    }

    void OnGoalScored(ScoredGoalInfo goal)
    {
        if (BeginReport() is { } report)
        {
            report.GamePadConnected = false;
            // An own goal turns the side round: the user's player scoring gives true, his own goal
            // gives false, and an own goal of the other side gives true. An unknown scorer counts
            // as the other side.
            report.UserScored = IsUser(goal.ScoringPlayer) ^ goal.OwnGoal;
            report.ScoringCharacterName = (goal.ScoringPlayer?.playerData as HockeyPlayerData)?.UniqueName;
            Metrics.GoalScored(report);
        }
        // Comes after the report, whose counts may therefore still hold this shot as a block or a
        // frame hit.
        Deliver(ShotOutcomeType.Goal);
    }

    void OnEndPeriod()
    {
        if (BeginReport() is not { } report) return;
        var clock = Match.StateManager.timeKeeping;
        int regulation = Match.Rulebook.regulationPeriodCount;
        report.UserShotOutcomeGoalCount = UserShotOutcomeGoalCount;
        // Periods after regulation are numbered on from it. With 3 regulation periods, a clock at
        // 1 gives 1 in regulation, 4 in overtime and 5 in a shootout.
        report.Period = clock.currentPeriodNumber + (clock.InOvertime ? regulation : clock.InShootout ? regulation + 1 : 0);
        Metrics.EndPeriod(report);
    }

    void OnPostMatch()
    {
        // A human team without data, or no human team, passes for the club too.
        bool isTheClub = Match.HumanTeam?.teamData is null or { TeamId: GameModeConstants.kUserTeamId };
        // Rests on the flag taken when the observer was enabled, since the number of completed
        // matches may have risen by now.
        if (isFirstMatch && isTheClub) Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_CompleteMatch);
    }
}
