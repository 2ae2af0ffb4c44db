using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;
using static ZazovaZido.AdvertisementPlacement;

namespace ZazovaZido;

/// <summary>Offers two rewards once a day, which are turned up on the pick-a-card table after an advert.</summary>
public sealed class DailyRewardsController : Component
{
    /// <summary>The names of the class and of its fields are a format.</summary>
    [Serializable]
    public sealed class SaveData : IDataObject
    {
        /// <summary>The day since the install on which they were last offered.</summary>
        public int DaysLastSeen;
        public GameMode.Reward[] Rewards = Blanks();

        public void InitialiseToDefaults(object? parentObject) => Rewards = Blanks();

        static GameMode.Reward[] Blanks() =>
            [.. Enumerable.Range(0, kNumberOfPossibleRewards).Select(_ => new GameMode.Reward())];
    }

    public const string kDefaultSaveDataName = "dailyrewards";
    public const string kAdvertisementPlacementName = "DailySpecialPack", kLocationName = "DailyReward";
    public const int kNumberOfPossibleRewards = 2;

    const float RetrySeconds = 1;

    public required GameModeController GameModeController;
    public ArcadeRewardSelect? ArcadeRewardSelect;
    public ArcadeDailyRewardsPopup? ArcadeDailyRewardsPopup;

    /// <summary>The record has been saved or loaded.</summary>
    public readonly Event OnDataChange = new();

    readonly HeldRecord<SaveData> _record = new();

    public SaveData Data => _record.Data;

    MenuNavigation Navigation => GameModeController.FrontEndNavigation;

    /// <summary>False when the user has no record yet; he then has the defaults, which the next save stores.</summary>
    public bool Load(string? filename = null)
    {
        if (!_record.Load(filename ?? kDefaultSaveDataName)) return false;
        Save(filename);
        OnDataChange.Raise();
        return true;
    }

    /// <summary>True when the record was stored. If the store holds a newer one, that replaces the changes.</summary>
    public bool Save(string? filename = null)
    {
        bool isStored = _record.Save(reload: () => Load(filename));
        OnDataChange.Raise();
        return isStored;
    }

    /// <summary>This record never waits for a signal before it is saved.</summary>
    public void SetReadyToSave() { }

    /// <summary>What opens today's offer, if one is due. Opening it uses the day up.</summary>
    public Action? CheckForShow()
    {
        if (UserStatsAccessor.MatchesCompleted < KeyValues.GetKeyValue("minMatchesForSpecialDaily", 0)) return null;
        if (Data.DaysLastSeen >= CloudServices.DaysSinceInstall) return null;
        if (AdvertisementController.Instance is not { } adverts) return null;
        adverts.EvaluateAdAvailable(kAdvertisementPlacementName, progress: 0);
        return adverts.ShouldShowAd(kAdvertisementPlacementName, progress: 0, allowConsentPrompt: false) ? Offer : null;
    }

    public void ShowAd()
    {
        if (TryToShowAd(allowConsentPrompt: true)) Run(WaitForAdvert());
    }

    public void ClosePopup() => Navigation.PopupHideAll();

    protected override void Created()
    {
        Listen(DataObjectManager.OnDataObjectsReloaded, () => Load());
        Load();
    }

    protected override void Started()
    {
        RewardGivenEvent.Add(this, OnRewardGiven);
        GenerateRewards();
    }

    protected override void WhenDisabled() => RewardGivenEvent.Remove(this);

    static bool TryToShowAd(bool allowConsentPrompt) => AdvertisementController.Instance!
        .ShowAdIfDue(kAdvertisementPlacementName, progress: 0, kLocationName, allowConsentPrompt);

    void Offer()
    {
        Data.DaysLastSeen = CloudServices.DaysSinceInstall;
        Save();
        Navigation.PopupShow(ArcadeDailyRewardsPopup!.Owner);
    }

    /// <summary>The question for consent may have come first. Whoever has closed the offer since gets no advert.</summary>
    IEnumerator<Wait> WaitForAdvert()
    {
        while (ArcadeDailyRewardsPopup!.ActiveAndEnabled && !AdvertisementController.Instance!.IsAdShowing)
        {
            if (TryToShowAd(allowConsentPrompt: false)) yield break;
            yield return Wait.Seconds(RetrySeconds);
        }
    }

    void OnRewardGiven(AdvertisementPlacement placement, AdRewardType type, string identifier, int amount)
    {
        if (type != AdRewardType.GameCustom || placement.PlacementName != kAdvertisementPlacementName) return;
        ArcadeRewardSelect!.SetDailyRewardMode();
        Navigation.NavigateForward(ArcadeRewardSelect.Owner);
    }

    /// <summary>
    /// Tokens are for a character who can be won in a mode that is open. A newcomer's mode is, although its record says so only
    /// once he has seen it among the others.
    /// </summary>
    void GenerateRewards()
    {
        var characters = GameModeController.Modes
            .Where(mode => !mode.Data.Locked || mode == GameModeController.ActiveGameMode)
            .SelectMany(mode => mode.Definition.RewardPlayersAt(mode.Data.Tier));
        PlayerCollectionController.Instance!.RewardGenerator.GenerateRewardsWithDifficulty(
            Data.Rewards, RewardGenerator.DifficultyType.Medium, [.. characters], singlePlayerPick: true);
        Save();
    }
}
