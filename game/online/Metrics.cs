/*
 * Passes usage goals to the analytics and notes them in the log, while exception messages go to
 * the log alone, and only if the player's settings allow statistics.
 */
using Nimbar.Analytics;

namespace ZazovaZido;

/// <summary>The game's front of the analytics.</summary>
public static class Metrics
{
    public enum UsageGoal
    {
        Dummy, TutorialStartMatch, TutorialPassing, TutorialScoreGoal, TutorialScorePowerGoal, TutorialUseSpecial,
        TutorialPokeCheck, TutorialMatchComplete,
        FTF_EnterName, FTF_EnterMatch, FTF_CompleteMatch, FTF_EarnReward, FTF_UnlockPlayer, FTF_SelectGameMode,
        FTF_RemovePlayer, FTF_AddPlayer, FTF_EnterRound2Match, FTF_CompleteRound2Match, FTF_EarnReward2,
        FTF_UpgradePlayer, FTF_OpponentSelect,
        CompleteMatch3, CompleteTier1, CompleteTier2, CompleteTier3, CompleteTier5,
    }

    public static void LogUsageGoal(UsageGoal goal)
    {
        // The member's name is what gets sent, so renaming a goal changes what is recorded.
        Beaconry.LogUsageGoal(goal.ToString());
        Log.Info("Logged Usage Goal: " + goal);
    }

    public static void GenericException(string message)
    {
        if (UserSettingsAccessor.SendStats) Log.Info("Reported exception: " + message);
    }
}
