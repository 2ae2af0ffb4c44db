namespace ZazovaZido;

// The names and numbers under which things are reported. They are what the analytics know: don't rename or reorder them.
public static partial class Metrics
{
    public enum CustomEventType
    {
        START_GAME, PLAYED_GAME, PACK_RECEIVED, PACK_UNLOCKED, PACK_CONTENTS, END_SEASON, GOAL_SCORED, PERIOD_END,
        CURRENCY_CONVERSION, STORE_ACTION, OBJECTIVE_ACTION, GENERIC_EXCEPTION, PLAYER_ACTION,
    }

    public enum UsageGoal
    {
        Dummy, TutorialStartMatch, TutorialPassing, TutorialScoreGoal, TutorialScorePowerGoal, TutorialUseSpecial,
        TutorialPokeCheck, TutorialMatchComplete,
        FTF_EnterName, FTF_EnterMatch, FTF_CompleteMatch, FTF_EarnReward, FTF_UnlockPlayer, FTF_SelectGameMode,
        FTF_RemovePlayer, FTF_AddPlayer, FTF_EnterRound2Match, FTF_CompleteRound2Match, FTF_EarnReward2,
        FTF_UpgradePlayer, FTF_OpponentSelect,
        CompleteMatch3, CompleteTier1, CompleteTier2, CompleteTier3, CompleteTier5,
    }

    public enum PackSource { Daily, Match, Season, Bought, Other, NoSlotsPopup, SpecialOfferIAP }

    public enum EndGameState
    {
        None, QuitDuringPeriodOne, QuitDuringPeriodTwo, QuitDuringPeriodThree, QuitDuringOvertime,
        CompleteNormal, CompleteOvertime,
    }

    public enum StoreActionType { VisitStore, ChangeTab, TapOnItem, PurchaseCompleted, PurchaseFailed, PurchaseCancelled }

    public enum ObjectiveActionType { Visit, Claim, ClaimIndividual, Expire, SeasonComplete }

    public enum PlayerActionType { Unlock, UpgradeLevel, UpgradeAbility }

    /// <summary>Stands for the name that the user gave his own team.</summary>
    public const string kFranchiseTeamName = "FRANCHISE";

    /// <summary>Goals and periods are only reported in so many first matches.</summary>
    public const int kGoalMatches = 3, kPeriodMatches = 3;
    public const int kNumberOfDifficultySettings = 4;

    public static readonly string[] kDifficultyName = ["easy", "medium", "hard", "veryhard"];
}
