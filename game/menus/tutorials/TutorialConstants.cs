namespace ZazovaZido;

/// <summary>The events of a newcomer's first steps, by the names under which they are stored.</summary>
public static class TutorialConstants
{
    /// <summary>Without it the menus behave as if the first steps were behind the player.</summary>
    public static readonly bool kFrontEndTutorialActive = true;
    public const int kCharacterIDToUnlock = 4;

    public const string kFranchiseCreated = "franchiseCreated";
    public const string kMatchPlayed = "matchPlayed";
    public const string kPlayPressed = "playButton";

    /// <summary>He is back from his first real match, however that ended.</summary>
    public const string kFirstMatchTried = "firstMatchTried";
    public const string kClubPackOpened = "clubPackOpened";
    public const string kFirstMatchCompleted = "firstMatch";
    public const string kSwapPlayers1 = "swapPlayers1", kSwapPlayers2 = "swapPlayers2";
    public const string kSwappedPlayers = "swappedPlayers";
    public const string kFirstPack = "firstFreePack";
    public const string kArenaIntroReady = "arenaReady";
    public const string kArenaItemBought = "arenaBought";
    public const string kArenaIntroSeen = "arenaPress";
    public const string kStrategyIntroReady = "strategyReady";
    public const string kStrategyItemBought = "strategyBought";
    public const string kStrategyIntroSeen = "strategySeen";
    public const string kTrainingReady = "trainingReady";
    public const string kTrainingBought = "trainedPlayer";
    public const string kStoreReady = "storeReady";
    public const string kStoreSeen = "storeSeen";
    public const string kStoreBought = "storeBought";
    public const string kStoreIntroSeen = "packIntroSeen";
    public const string kObjectivesSeen = "seenObjectives";
    public const string kForceUnlock = "forceUnlock";
    public const string kCharacterUnlocked = "characterUnlocked";
    public const string kCharacterUnlockedViewed = "characterUnlockedViewed";
    public const string kCharacterUnlockedPressed = "characterUnlockedPressed";
    public const string kCharacterUpgradeViewed = "characterUpgradeViewed";
    public const string kGameModeViewed = "gameModeViewed";
    public const string kTeamSelectRemovePlayer = "teamSelectRemovePlayer";
    public const string kTeamSelectAddPlayer = "teamSelectAddPlayer";
    public const string kTeamSelectPlay = "teamSelectPlay";
    public const string kForceUpgrade = "forceUpgrade";
    public const string kCharacterUnlockedViewed2 = "characterUnlockedViewed2";
    public const string kCharacterUnlockedViewed2Pressed = "characterUnlockedViewed2Pressed";
    public const string kOpponentSelect = "opponentSelect";
    public const string kOpponentSelectPlay = "opponentSelectPlay";
    public const string kTutorialFinished = "tutorialFinished";
}
