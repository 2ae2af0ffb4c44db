/*
 * Runs the season screen from one showing to the next. WhenEnabled leaves at once if no season
 * runs; otherwise it rebuilds the track for a new season, picks the first tab, fills the lists and
 * badges, and starts the clocks. Setting TargetTab on a visible screen switches a toggle on, and
 * the toggle handlers lead to ShowPage, which shows the page, records the tab and redraws the
 * badges. Wishes for the next showing, such as ForceShowRewards, must be set before navigating
 * here.
 */
using static ZazovaZido.Metrics;

namespace ZazovaZido;

/// <summary>The running season's screen: its two tracks of rewards, and the objectives that earn the stars for them.</summary>
public sealed partial class ArcadeSeasonProgress : Component
{
    public enum Tab { Progress, Objectives, Leaderboard, LongTermObjectives }

    const float ClockSeconds = 1;

    public required GameModeController GameModeController;

    /// <summary>The page of each tab, and its toggle.</summary>
    public required SceneObject ProgressMenuContainer, ObjectivesMenuContainer, LongTermObjectivesMenuContainer;
    public required SceneObject LeaderboardMenuContainer;
    public required Toggle SimpleToggleProgres, SimpleToggleObjectives, SimpleToggleLongTermObjectives, SimpleToggleLeaderboard;

    /// <summary>The parent of each is a badge on its tab.</summary>
    public required Text RewardsCallout, ObjectivesCallout, LongTermObjectivesCallout;
    public required Text[] RemainingTimeText;

    /// <summary>For the next showing: begin with the rewards, or with the offer of the pass.</summary>
    public bool ForceShowRewards, DirectToSeasonPassPopup;

    SeasonPassEntry? _currentSeasonPassEntry;
    Tab _selectedTab;
    bool _forced;

    public Tab? TargetTab
    {
        get;
        set
        {
            field = value;
            if (Owner.ActiveInHierarchy) ShowTargetTabIfSet();
        }
    }

    static SeasonPassController Seasons => SeasonPassController.Instance!;
    MenuNavigation Navigation => GameModeController.FrontEndNavigation;
    /// <summary>
    /// Looked up at each use and not kept, so a check after a claim or purchase reads the
    /// controller's present data.
    /// </summary>
    SeasonProgressSaveData? Progress => Seasons.Data[_currentSeasonPassEntry];

    /// <summary>Leads here; the statistics count the visit as one that the player did not seek.</summary>
    public void ForceShowMe()
    {
        // WhenEnabled passes it to the visit report and WhenDisabled clears it, so it holds for
        // one showing.
        _forced = true;
        Navigation.NavigateForward(Owner);
    }

    public void OnToggleChangedProgress(bool selected) => ShowPage(Tab.Progress, ProgressMenuContainer, selected);
    public void OnToggleChangedObjectives(bool selected) => ShowPage(Tab.Objectives, ObjectivesMenuContainer, selected);
    public void OnToggleChangedLeaderboard(bool selected) => ShowPage(Tab.Leaderboard, LeaderboardMenuContainer, selected);

    public void OnToggleChangedLongTermObjectives(bool selected) =>
        ShowPage(Tab.LongTermObjectives, LongTermObjectivesMenuContainer, selected);

    /// <summary>
    /// Sends nothing itself; it records the tab, on which PopulateCallouts depends.
    /// </summary>
    public void MetricsChangeTabs(Tab destination) => _selectedTab = destination;

    protected override void Started()
    {
        // The lambda is needed because a method with an optional parameter does not fit a delegate
        // without one. With the default, a data change also scrolls the track to its first
        // incomplete level.
        Listen(Seasons.OnDataChange, () => UpdateRewardsContainer());
        Listen(Localisation.OnLanguageChanged, LocalizeTrack);
    }

    protected override void WhenEnabled()
    {
        // The way back from the store can lead here when the last season is over.
        if (Seasons.CurrentSeasonProgressData is null)
        {
            Leave();
            return;
        }
        Seasons.OnSeasonChange.Add(this, (_, _) => Leave());
        // The columns outlive a hiding, so they are rebuilt only when the season is not the one
        // they were made for.
        if (_currentSeasonPassEntry != Seasons.CurrentSeasonPassEntry)
        {
            _currentSeasonPassEntry = Seasons.CurrentSeasonPassEntry;
            PopulateRewardsContainer(_currentSeasonPassEntry!);
        }
        ChooseFirstTab();
        ShowObjectives();
        UpdateRewardsContainer();
        PopulateCallouts();
        Seasons.Report(ObjectiveActionType.Visit, _forced, _currentSeasonPassEntry);
        Repeat(UpdateClocks, delay: 0, ClockSeconds).UntilHidden();

        if (DirectToSeasonPassPopup) OnSeasonPassButtonClick();
        // Cleared even if no popup opened, as happens when the elite track is already unlocked.
        DirectToSeasonPassPopup = false;
    }

    protected override void WhenDisabled()
    {
        _forced = false;
        SeasonPassController.Instance?.OnSeasonChange.Remove(this);
        HideObjectives();
    }

    static void HideBadge(Text callout) => callout.Owner.Parent!.SetActive(false);

    void Leave()
    {
        Navigation.PopupHideAll();
        Navigation.NavigateBack();
    }

    void ChooseFirstTab()
    {
        // The objectives open first only while some of the day's are unfinished and no reward
        // waits.
        bool showsRewards = ForceShowRewards || Seasons.GetNumberOfCurrentSeasonUnclaimedRewards() > 0
            || Objectives.CompletedAllDailyObjectives();
        ForceShowRewards = false;
        TargetTab = showsRewards ? Tab.Progress : Tab.Objectives;
    }

    void ShowTargetTabIfSet()
    {
        if (TargetTab is not { } target) return;
        var toggle = target switch
        {
            Tab.Progress => SimpleToggleProgres,
            Tab.Objectives => SimpleToggleObjectives,
            Tab.Leaderboard => SimpleToggleLeaderboard,
            _ => null,
        };
        if (toggle is null) Log.Error("TargetTab set to value not covered in switch");
        // Recorded here as well, in case the toggle is already on and reports no change. A target
        // without a toggle above becomes Progress.
        _selectedTab = toggle is null ? Tab.Progress : target;
        (toggle ?? SimpleToggleProgres).IsOn = true;
    }

    void ShowPage(Tab tab, SceneObject page, bool selected)
    {
        page.SetActive(selected);
        // The tab being left comes through here too, and needs only its page hidden.
        if (!selected) return;
        MetricsChangeTabs(tab);
        PopulateCallouts();
        if (tab is Tab.Objectives or Tab.LongTermObjectives) LogExpiryIfAsked();
    }

    /// <summary>Only the day's objectives point to the rewards that wait.</summary>
    void PopulateCallouts()
    {
        if (_selectedTab == Tab.Leaderboard) return;
        int waiting = Seasons.GetNumberOfCurrentSeasonUnclaimedRewards();
        RewardsCallout.Set(waiting);
        // With three rewards waiting, the badge shows 3 on the Objectives tab and is hidden on
        // Progress, where the rewards themselves can be seen.
        RewardsCallout.Owner.Parent!.SetActive(_selectedTab == Tab.Objectives && waiting > 0);
        HideBadge(ObjectivesCallout);
        HideBadge(LongTermObjectivesCallout);
    }

    void UpdateClocks()
    {
        // Once the season is no longer in progress, the texts keep their last values.
        if (_currentSeasonPassEntry is not { InProgress: true } entry) return;
        foreach (var text in RemainingTimeText) text.Value = entry.TimeUntilEnd.GetCountdownString();
        UpdateObjectiveClocks();
    }
}
