using Nimbar.Cloud;
using Nimbar.Economy;
using static ZazovaZido.PlayerCollectionController;
using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

/// <summary>The arcade's home: the club, its three skaters in the round, its best characters, and the way to a match.</summary>
public sealed partial class ArcadeHUB : Component
{
    public required MenuNavigation MenuNavigation;
    public required GameModeController GameModeController;
    public required MenuPlayerGenerator MenuPlayerGenerator;
    public required SceneObject ArcadeModeSelect;
    public CurrencyOverlay? Overlay;

    public required Text TeamName, TeamShortName, Overall;
    public required Image TeamKitImage;

    /// <summary>Names the active mode and its tier.</summary>
    public required Text ModeText;

    /// <summary>Counts the characters who can be upgraded. Its parent is the badge.</summary>
    public required Text CalloutText;
    public required ArcadeCharacterCard[] CharacterCards;

    /// <summary>Where the squad's skaters stand.</summary>
    public required SceneObject[] LineupContainers;

    /// <summary>A glimpse of the store's changing offers: two characters, or one and shards, or shards alone.</summary>
    public ArcadeCharacterCard? RefreshCharacterItemOne, RefreshCharacterItemTwo;
    public SceneObject? RefreshShardsItem;

    /// <summary>Without them nothing would record a newcomer's steps, so he is treated like any other player.</summary>
    public TutorialCollection? Tutorials;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();
    GameMode ActiveMode => GameModeController.ActiveGameMode;
    bool GuidesNewcomers => Tutorials is not null && kFrontEndTutorialActive && BaseTutorial.AreOn;

    public bool HasTutorialFinished() => !GuidesNewcomers || HasFired(kCharacterUnlockedViewed2);

    public void PlayButtonPressed()
    {
        // Once another opponent is chosen, the cards of the last win would be gone.
        if (ActiveMode.HasRewardToPick)
        {
            MenuNavigation.NavigateForward(ArcadeRewardSelect);
            return;
        }
        if (GuidesNewcomers)
        {
            bool choosesForHimself = HasTutorialFinished() && UserStatsAccessor.MatchesWon > 1;
            if (!choosesForHimself) ActiveMode.ChooseNewcomersOpponent();
            if (!HasFired(kPlayPressed))
            {
                Metrics.LogUsageGoal(Metrics.UsageGoal.FTF_EnterMatch);
                GameModeController.OnPlayClicked(bossMatch: false);
                return;
            }
            if (HasFired(kCharacterUnlockedPressed)) Club.NoteTutorialEvent(kCharacterUpgradeViewed);
        }
        MenuNavigation.NavigateForward(ArcadeModeSelect);
    }

    public void StoreButtonPressed() => Overlay?.OnButtonPressedFeatured(external: true);

    public void Localize()
    {
        if (Collection.ActiveTeamData is not { } team) return;
        Overall.Value = Localisation.Format("ArcadeHub/Overall", team.GetOverallTeamRating().GetLocalisedString());
        ModeText.Value = Localisation.Format("ArcadeHub/Mode", ActiveMode.Title, ActiveMode.DescribeTier(ActiveMode.Data.Tier));
    }

    public void ReloadData(CloudServices.CloudDataChangeReason reason, string? userID)
    {
        FranchiseTeamManager.Instance!.LoadOrCreateFranchise();
        ClearData();
        LoadData();
    }

    protected override void Created()
    {
        Listen(Localisation.OnLanguageChanged, Localize);
        if (IdentityLogInPopup is not null) Listen(IdentityLogInPopup.OnShow, OnShowIdentityLoginPopup);

        // What an advert or the check of who plays has held back comes at once, before the player turns to the hub.
        Listen(AdProvider.AdShowCompleted, _ => _forceRefresh = true);
        Listen(CloudServices.Events.OnSynchroniseStatusChange, _ => _forceRefresh = true);
    }

    protected override void WhenEnabled()
    {
        if (UserStatsAccessor.MatchesStarted > 0) Club.NoteTutorialEvent(kFirstMatchTried);
        StartQueue();
        Overlay?.Owner.SetActive(true);
        ShowOwnButtonsInOverlay(true);
        LoadData();
        PopulateRefreshItems();
        CloudServices.IdentityLoginProcessingAllowed = true;
        CloudServices.Events.OnCloudSaveReloadCompleted.Add(this, ReloadData);

        // The hub's own popups bring tokens too.
        Currency.Events.OnBalanceChange.Add(this, (_, _, _) => CountUpgradable());
    }

    protected override void WhenDisabled()
    {
        CloudServices.IdentityLoginProcessingAllowed = false;
        CloudServices.Events.OnCloudSaveReloadCompleted.Remove(this);
        Currency.Events.OnBalanceChange.Remove(this);
        ShowOwnButtonsInOverlay(false);
        StopQueue();
        ClearData();
    }

    static bool HasFired(string tutorialEvent) => Club.Tutorials.HasEventFired(tutorialEvent);

    void ShowOwnButtonsInOverlay(bool shown)
    {
        if (Overlay is null) return;
        Overlay.ProfileButton?.SetActive(shown);
        Overlay.GooglePlayButtonAllowed = shown;
        Overlay.UpdateGooglePlayButton();
    }

    void LoadData()
    {
        Collection.SetupTeamDataForGameModeSquad(ActiveMode);
        _forceRefresh = true;
        _currentTutorial?.ReverseUIActions();
        _currentTutorial = null;

        var team = Collection.ActiveTeamData!;
        ArcadeFixture.SetupKits(team);
        SetFranchiseTeamInfo(team.HomeKit!);
        Localize();
        CountUpgradable();
        SetCharacterCardInfo();

        MenuPlayerGenerator.Dress(team, team.HomeKit!);
        for (int place = 1; place < team.PlayerData.Length; place++)
        {
            if (team.PlayerData[place] is { } skater) MenuPlayerGenerator.Stand(skater, place, LineupContainers[place - 1]);
        }
    }

    void ClearData()
    {
        foreach (var spot in LineupContainers) spot.Below<MenuPlayer>(includeInactive: true)?.Owner.DestroyNow();
    }

    void SetFranchiseTeamInfo(KitData homeKit)
    {
        TeamName.Value = Club.Data.TeamInfo.TeamName ?? "";
        TeamShortName.Value = Club.Data.TeamInfo.Abbreviation ?? "";
        TeamKitImage.Sprite = homeKit.GetKit2DSprite();
        TeamKitImage.Recolouring = homeKit.GetKit2DMaterial();
    }

    void CountUpgradable()
    {
        int upgradable = Collection.GetNumberOfUpgradableCharacters();
        CalloutText.Set(upgradable);
        CalloutText.Owner.Parent!.SetActive(upgradable > 0);
    }

    void SetCharacterCardInfo()
    {
        var characters = Collection.GetGoalieLessPlayerCollection();
        SortPlayerListHighestLevelFirst(characters);
        foreach (var (card, character) in CharacterCards.Zip(characters)) card.Show(character);
    }

    void PopulateRefreshItems()
    {
        GameMode.Reward[] offers = [.. (FeaturedStoreController.Instance?.Data.RefreshItems ?? [])
            .Select(offer => offer.Reward)
            .Where(offer => offer.RewardType == GameMode.Reward.RewardTypes.Character)];
        foreach (var (index, offer) in offers.Index())
        {
            if ((index == 1 ? RefreshCharacterItemTwo : RefreshCharacterItemOne) is not { } card) continue;
            card.Portrait.Sprite = Collection.GetSpriteFromPlayerID(offer.PlayerId);
            card.HideLevelStars();
            card.SetRarity(offer.Rarity);
            card.SetEnabled(true);
        }
        RefreshCharacterItemOne?.Owner.SetActive(offers.Length > 0);
        RefreshShardsItem?.SetActive(offers.Length < 2);
        RefreshCharacterItemTwo?.Owner.Parent!.SetActive(offers.Length == 2);
    }
}
