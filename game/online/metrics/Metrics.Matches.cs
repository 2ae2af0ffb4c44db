/*
 * Reports a match to the analytics when it starts, when a goal falls, when a period ends and when
 * it is over. Start and end each log a short event through Beaconry and, if the caller gives
 * options, send a detailed one as well; goals and periods only have the detailed one, and only in
 * a user's first matches. The three reports made from MatchOptions begin in BeginMatchReport,
 * which fills in the common figures; the caller adds its own and sends. EndGame also counts the
 * match in the local play record.
 */
using Nimbar.Analytics;
using Nimbar.Economy;
using static Nimbar.Analytics.Beaconry;

namespace ZazovaZido;

// The reports of a match.
public static partial class Metrics
{
    /// <summary>
    /// Goal reports stop when the value under this key is 0; any other number lets them go.
    /// </summary>
    const string GoalScoredSwitch = "metricsGoalScoredEnabled";

    public static void StartGame(string gameModeName, int difficulty, StartGameOptions? startOptions)
    {
        if (!Allowed) return;
        // The difficulty is an index into kDifficultyName and must be from 0 to 3: 2 is reported
        // as hard, while 4 would throw.
        LogCoreGameplayStart(gameModeName, kDifficultyName[difficulty]);
        // Without options the short event above has still been logged.
        if (startOptions is null) return;

        var report = Begin(CustomEventType.START_GAME);
        report.AddAttribute("gamemode", gameModeName);
        report.AddAttribute("difficulty", kDifficultyName[difficulty]);
        report.AddAttribute("aiteam", startOptions.AITeamName);
        report.AddAttribute("userteam", startOptions.UserTeamName);
        report.AddFlag("gamepadconnected", startOptions.GamePadConnected);
        report.AddAttribute("matchesplayed", startOptions.MatchesPlayed);
        report.AddAttribute("leaguelevel", startOptions.LeagueLevel);
        report.AddAttribute("character1", startOptions.UserCharacter1Name);
        report.AddAttribute("character2", startOptions.UserCharacter2Name);
        report.AddAttribute("character3", startOptions.UserCharacter3Name);
        report.Send();
    }

    public static void EndGame(int yourScore, int opponentScore, bool didSucceed, bool didQuit, MatchOptions? endOptions)
    {
        // Limits on adverts go by this count, so it is kept whether or not anything is sent.
        ClientSideMetricsController.Instance?.CoreLoopPlayed();
        if (!Allowed) return;
        // Quitting outranks the result: a user who leaves while didSucceed is true is logged as
        // Quit.
        var ending = didQuit ? GameplayEndMode.Quit : didSucceed ? GameplayEndMode.Success : GameplayEndMode.Fail;
        LogCoreGameplayEnd(yourScore, opponentScore, ending);
        if (endOptions is null) return;

        var report = BeginMatchReport(CustomEventType.PLAYED_GAME, endOptions);
        report.AddFlag("gamepadconnected", endOptions.GamePadConnected);
        report.AddAttribute("leaguelevel", endOptions.LeagueLevel);
        // Sent by number: CompleteNormal is 5 and CompleteOvertime 6, so the order in EndGameState
        // matters.
        report.AddAttribute("endtype", (int)endOptions.EndType);
        // The cast drops the fraction, so a team rated 78.9 is reported as 78; the log line in
        // BeginMatchReport shows the float itself.
        report.AddAttribute("overallRating", (int)endOptions.UserTeamOverall);
        report.AddAttribute("aioverall", (int)endOptions.AITeamOverall);
        report.Send();
    }

    public static void GoalScored(MatchOptions? goalOptions)
    {
        // The pattern also turns away null. With a limit of 3, a MatchesPlayed of 0, 1 or 2 is
        // reported and 3 is not.
        if (goalOptions is not { MatchesPlayed: < kGoalMatches } || !Allowed) return;
        if (KeyValues.GetKeyValue(GoalScoredSwitch, 1) == 0) return;
        var report = BeginMatchReport(CustomEventType.GOAL_SCORED, goalOptions);
        report.AddFlag("userscored", goalOptions.UserScored);
        report.AddAttribute("scoringcharactername", goalOptions.ScoringCharacterName);
        // Goes out with critical urgency, unlike the other match reports, which use Send.
        report.SendEvent(MessageUrgencyLevel.Critical);
    }

    public static void EndPeriod(MatchOptions? matchOptions)
    {
        // Has a limit of its own, so the number of matches can be changed for periods without
        // touching goals.
        if (matchOptions is not { MatchesPlayed: < kPeriodMatches } || !Allowed) return;
        var report = BeginMatchReport(CustomEventType.PERIOD_END, matchOptions);
        report.AddFlag("gamepadconnected", matchOptions.GamePadConnected);
        report.AddAttribute("leaguelevel", matchOptions.LeagueLevel);
        report.AddAttribute("period", matchOptions.Period);
        report.Send();
    }

    /// <summary>
    /// Hands back an event that is not yet sent. League level, gamepad, period and scorer aren't in
    /// it, so each caller adds those that its report needs.
    /// </summary>
    static CustomEvent BeginMatchReport(CustomEventType type, MatchOptions match)
    {
        var report = Begin(type);
        PopulateMatchData(report, match);
        Log.Info($"Metrics new stuff:\nGame mode: {match.GameMode}\nLeague Level (tier): {match.LeagueLevel}"
            + $"\nUser Overall: {match.UserTeamOverall}\nAI Overall: {match.AITeamOverall}"
            + $"\nUser Special Abilities: {match.UserSpecialAbilityCount}\nAI Special Abilities: {match.AISpecialAbilityCount}"
            + $"\nUser Power Shots: {match.UserPowerShotCount}\nAI Power Shots: {match.AIPowerShotCount}"
            + $"\nUser Character 1: {match.UserCharacter1Name}\nUser Character 2: {match.UserCharacter2Name}"
            + $"\nUser Character 3: {match.UserCharacter3Name}");
        return report;
    }

    // One key is misspelt, and known to the analytics that way.
    static void PopulateMatchData(CustomEvent report, MatchOptions match)
    {
        report.AddAttribute("gamemode", match.GameMode);
        // Here too only 0 to 3 will do; a MatchOptions whose Difficulty was never set gives easy.
        report.AddAttribute("difficulty", kDifficultyName[match.Difficulty]);
        report.AddAttribute("aiteam", match.AITeamName);
        report.AddAttribute("userteam", match.UserTeamName);
        report.AddAttribute("matchesplayed", match.MatchesPlayed);
        report.AddAttribute("userscore", match.UserScore);
        report.AddAttribute("aiscore", match.AIScore);
        report.AddAttribute("usershots", match.UserShots);
        report.AddAttribute("aishots", match.AIShots);
        report.AddAttribute("userpossession", match.UserPossession);
        // A share of the figure above: with userpossession at 40 and 50 here, the user had the
        // puck in this zone for 20 per cent of the match.
        report.AddAttribute("userpossessionsplitdefensive", match.UserPossessionDefensive);
        report.AddAttribute("userpossessionsplitneutral", match.UserPossessionNeutral);
        report.AddAttribute("userpossessionsplitattacking", match.UserPossessionAttacking);
        report.AddAttribute("userbodychecktotal", match.UserBodyCheckAttempts);
        report.AddAttribute("userbodychecksuccess", match.UserBodyCheckSuccesses);
        report.AddAttribute("userpokechecktotal", match.UserPokeCheckAttempts);
        report.AddAttribute("userpokechecksuccess", match.UserPokeCheckSuccesses);
        report.AddAttribute("totalfaceoffcount", match.FaceOffs);
        report.AddAttribute("userfaceoffwon", match.UserFaceOffWins);
        report.AddAttribute("averageframerate", match.AverageFrameRate);
        report.AddAttribute("pokepressed", match.PokePressed);
        report.AddAttribute("pokeheld", match.PokeHeld);
        report.AddAttribute("pokefailedoutofrange", match.PokeFailedRange);
        // Failures that the fields call Stats are reported as decision, here and for body checks.
        report.AddAttribute("pokefaileddecision", match.PokeFailedStats);
        report.AddAttribute("bodypressed", match.BodyCheckPressed);
        report.AddAttribute("bodyheld", match.BodyCheckHeld);
        report.AddAttribute("bodyfaiedloutofrange", match.BodyCheckFailedRange);
        report.AddAttribute("bodyfaileddecision", match.BodyCheckFailedStats);
        report.AddAttribute("faceofflostearly", match.UserFaceoffLostEarlyCount);
        report.AddAttribute("faceofflostlate", match.UserFaceoffLostLateCount);
        report.AddAttribute("faceofftutorialshown", match.TutorialTriggeredFaceoffCount);
        report.AddAttribute("userspecialused", match.UserSpecialAbilityCount);
        report.AddAttribute("aispecialused", match.AISpecialAbilityCount);
        report.AddAttribute("userpowershots", match.UserPowerShotCount);
        report.AddAttribute("aipowershots", match.AIPowerShotCount);
        report.AddAttribute("character1", match.UserCharacter1Name);
        report.AddAttribute("character2", match.UserCharacter2Name);
        report.AddAttribute("character3", match.UserCharacter3Name);
    }
}
