/*
 * Runs the roster screen: fills it when it opens, wires its buttons, moves the side panel and
 * leads on to the match. WhenEnabled populates everything from the current club before it starts
 * tutorials, and WhenDisabled saves the club and undoes what active tutorial steps did to the
 * interface. The selected line, position and player outlast closing, so the next Populate restores
 * them. A match can start only when nobody in the squad is injured or out of contract.
 */
using Nimbar.Cloud;

namespace ZazovaZido;

/// <summary>The club's roster: its line, the cards that could play in it, and the last stop before a match.</summary>
public sealed partial class TeamManagement : Component
{
    public enum PlayerFilter { Offence, Defence, Goalie, All }

    /// <summary>
    /// Its type is the key by which World.Shared hands out the event for turning cards.
    /// </summary>
    sealed class Rotation : Event<bool>;

    /// <summary>The parameters and states of the panel that slides in.</summary>
    public const string IsOpen = "IsOpen", Open = "Open", SlideOpenState = "Roster_SlideOpen", StaticState = "Roster_Static";

    /// <summary>
    /// The first is a fallback for when there is no cache to ask.
    /// </summary>
    const int UsualThumbnailsPerFrame = 4, ThumbnailsPerFrameAhead = 3;

    public required MenuNavigation MenuNavigation;
    public required Text TeamName;
    public required Template LinePlayerTemplate, LineGoalieTemplate;
    public required DragPlayerHost DragItem;
    public required SellPlayerArea TradePlayerArea;
    public required Toggle StatsTabToggle, CollectionTabToggle, TrainingTabToggle;
    public required Animator SlideAnimator;
    public required Button ContinueButton;
    public required TournamentRunner TournamentController;
    public required IneligiblePlayersPopup IneligiblePopup;
    public required StrategyPopup StrategySelectionPopup;

    /// <summary>True when the screen opens, false when it closes.</summary>
    public readonly Event<bool> OnTeamManagementEnable = new();

    /// <summary>
    /// Remembered from the last rotation, so that cards filled into the side panels later face the
    /// same way.
    /// </summary>
    PlayerCardView.InitialFacing _cardFacing = PlayerCardView.InitialFacing.FaceUp;
    /// <summary>
    /// The first mirrors the animator's IsOpen and must change with it. The second is a request
    /// that is used up at the next opening.
    /// </summary>
    bool _extensionOpen, _forceExtensionOpen;

    /// <summary>Turns all cards over: to their attributes, or back.</summary>
    public static Event<bool> OnRotateButtonEvent => World.Shared<Rotation>();

    /// <summary>
    /// Looked up at each use and not stored, so a reloaded club is picked up. It is null while no
    /// franchise is available.
    /// </summary>
    static Franchise? Club => FranchiseTeamManager.Instance?.GetFranchise();

    /// <summary>
    /// Null stands for nobody, and callers test for null instead of counting.
    /// </summary>
    public static List<PlayerCard>? GetInjuredPlayers() => SquadCards(card => card.IsInjured());
    public static List<PlayerCard>? GetOutOfContractPlayers() => SquadCards(card => card.IsOutOfContract());

    public void Populate(bool forceCacheThumbnail)
    {
        ContinueButton.Owner.SetActive(MenuNavigation.Flow == MenuNavigation.FlowType.PreMatch);
        TeamName.Value = Club?.TeamInfo.TeamName ?? "";
        // Without a club only the continue button and the name are updated, and the rest of the
        // screen keeps its state.
        if (Club is not { } club) return;

        PopulateCollection(club);
        // The views must exist before PopulateLine, which pairs them with positions and would
        // otherwise fill nothing.
        CreateLineViews();
        PopulateLine(_selectedLine, forceCacheThumbnail);
        PopulateOtherLines(_selectedLine, _selectedPosition, forceCacheThumbnail);
        ValidateLines();
        // Marking the panel open first keeps SetSelectedPlayer from choosing a tab again, so the
        // player returns to the one he left.
        if (_selectedPlayer is not null) MarkExtensionOpen();
        SetSelectedPlayer(KeptByClub(_selectedPlayer));

        DragItem.Prepare(LinePlayerTemplate, LineGoalieTemplate, animated: true);
        TradePlayerArea.Prepare(MenuNavigation, [CollectionParent], LinePlayerTemplate, LineGoalieTemplate, animated: true);
    }

    /// <summary>Has the line's portraits taken before the screen is first shown.</summary>
    public void PreCacheThumbnails()
    {
        // The usual rate is read before it is changed. It is restored with a delay, because the
        // portraits queued by Populate are still to be taken.
        var cache = StatsPlayer.ThumbnailCache;
        int perFrame = cache?.QueuedThumbnailsPerFrame ?? UsualThumbnailsPerFrame;
        cache?.QueuedThumbnailsPerFrame = ThumbnailsPerFrameAhead;
        Populate(forceCacheThumbnail: true);
        cache?.SetThumbnailsPerFrameDelayed(perFrame);
    }

    public void CachePlayerThumbnails()
    {
        if (Club is not { } club) return;
        // The first card of the squad is left out, and so is any card without an original player.
        // The callback disposes each portrait at once, as nothing here keeps it.
        foreach (var card in club.Squad.Skip(1))
        {
            if (card.GetOriginalPlayer(club.OriginalSource) is not { } player) continue;
            StatsPlayer.ThumbnailCache?.GetThumbnail(player, card.GetPortraitKit(club.OriginalSource),
                StatsPlayer.ThumbnailWidth, StatsPlayer.ThumbnailHeight, portrait => portrait?.Dispose());
        }
    }

    public void RotateCardsButtonClick(bool showPlayer)
    {
        // The event means the reverse of the argument: showing the player raises false, and
        // showing the attributes raises true.
        OnRotateButtonEvent.Raise(!showPlayer);
        _cardFacing = showPlayer ? PlayerCardView.InitialFacing.FaceUp : PlayerCardView.InitialFacing.FaceDown;
    }

    /// <summary>The side panel will be out when the screen next opens.</summary>
    public void ForceSlideAnimatorOpen() => _forceExtensionOpen = true;

    public void OnCollectionButtonPressed()
    {
        CollectionTabToggle.IsOn = true;
        SlideExtensionOpen();
    }

    public void OnStrategyButtonPressed()
    {
        StrategySelectionPopup.SetSelection(_selectedLine, type: -1);
        MenuNavigation.PopupShow(StrategySelectionPopup.Owner);
    }

    public void OnContinueButtonPressed()
    {
        if (Club is not { } club) return;
        var injured = GetInjuredPlayers();
        var outOfContract = GetOutOfContractPlayers();
        if (injured is not null || outOfContract is not null)
        {
            // Both tables are filled while the popup is hidden. An empty table counts as fixed, so
            // filling a visible popup could close it before the second list arrived.
            IneligiblePopup.SetInjuredPlayers(injured);
            IneligiblePopup.SetOutOfContractPlayers(outOfContract);
            MenuNavigation.PopupShow(IneligiblePopup.Owner);
            return;
        }
        club.NoteTutorialEvent(TutorialConstants.kPlayPressed);
        if (MenuNavigation.Flow == MenuNavigation.FlowType.PreMatch) MenuNavigation.EndFlow();
        TournamentController.OnTournamentPlayClicked();
    }

    protected override void Created()
    {
        // These listeners are added once for the component's life, whereas the squad event is
        // joined and left with each opening.
        foreach (var toggle in LinePlayerToggles) Listen(toggle.OnChanged, OnLinePlayerClick);
        foreach (var toggle in FilterGroup.Toggles) Listen(toggle.OnChanged, OnPlayerFilterChanged);
        Listen(CollectionTabToggle.OnChanged, tab => OnShowPlayersTab(tab.IsOn));
        Listen(ContinueButton.OnClick, OnContinueButtonPressed);
        Listen(ContractsButton.OnClick, RenewContractsClicked);
        Listen(HealButton.OnClick, HealPlayerClicked);
        Listen(RenameButton.OnClick, OnRenamePlayerClicked);
        Listen(CloudServices.Events.OnCloudSaveReloadCompleted, (_, _) => OnClubReloaded());
        // The contract and medical texts are composed in code, so they have to be made again in
        // the new language.
        Listen(Localisation.OnLanguageChanged, () => SetUpContractsAndMedical(_selectedPlayer));
    }

    protected override void WhenEnabled()
    {
        MenuNavigation.OnSquadChanged.Add(this, OnSquadChangedEvent);
        Populate(forceCacheThumbnail: false);
        // This must precede CheckTutorials, or a broken-off swap would go on from its middle.
        ForgetUnfinishedSwap();
        CheckTutorials();
        CheckAndShowNewPlayers();
        OnTeamManagementEnable.Raise(true);
        if (_forceExtensionOpen) ShowExtensionAtOnce();
        _forceExtensionOpen = false;
    }

    protected override void WhenDisabled()
    {
        MenuNavigation.OnSquadChanged.Remove(this);
        // The cards are marked before the save, so that the marks are stored with it.
        Club?.MarkPlayersAsSeen();
        Club?.Save();
        DragItem.Retire();
        // FindAll makes a list of its own, so a step may become inactive during the loop.
        foreach (var step in Tutorials?.Steps.FindAll(step => step.IsActive()) ?? []) step.ReverseUIActions();
        OnTeamManagementEnable.Raise(false);
    }

    protected override void Destroyed()
    {
        OnRotateButtonEvent.RemoveAll();
        OnTeamManagementEnable.RemoveAll();
    }

    static List<PlayerCard>? SquadCards(Predicate<PlayerCard> wanted) =>
        Club?.Squad.FindAll(wanted) is { Count: > 0 } cards ? cards : null;

    /// <summary>The cards that it and its popups hold are no longer the club's, and nothing must be bought for them.</summary>
    void OnClubReloaded()
    {
        // A closed screen needs nothing, since it reads the club anew when it opens.
        if (!ActiveAndEnabled) return;
        MenuNavigation.PopupHideAll();
        MenuNavigation.RefreshCurrentMenu();
    }

    Template TemplateFor(PlayerPosition position) => position.IsGoalie() ? LineGoalieTemplate : LinePlayerTemplate;

    void SlideExtensionOpen()
    {
        SlideAnimator.SetTrigger(Open);
        MarkExtensionOpen();
    }

    void ShowExtensionAtOnce()
    {
        if (SlideAnimator.GetBool(IsOpen)) return;
        // A normalized time of 1 is the end of the state, so the panel appears fully out without
        // sliding.
        SlideAnimator.Play(SlideOpenState, normalizedTime: 1);
        MarkExtensionOpen();
    }

    void MarkExtensionOpen()
    {
        SlideAnimator.SetBool(IsOpen, true);
        _extensionOpen = true;
    }
}
