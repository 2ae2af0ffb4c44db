/*
 * Keeps the hub's season panel in step with the season controller. CheckSeason does the whole
 * redraw, and runs on enabling, once a second after that, and at a season change. After each run
 * exactly one of Active, Upcoming and NotActiveOrUpcoming is on, and Loading is off. Both buttons
 * lead to the same screen, but the pass button first leaves a flag there for the screen to read.
 */
using static ZazovaZido.TutorialConstants;

namespace ZazovaZido;

/// <summary>The hub's way to the season: how long it runs or when the next begins, its pass, and its waiting rewards.</summary>
public sealed class ArcadeSeasonButton : Component
{
    const float RefreshSeconds = 1;

    public required GameModeController GameModeController;
    public required Button SeasonButton;
    public required ArcadeSeasonTheme SeasonTheme;
    public required SceneObject ThemedElements, Active, Loading, NotActiveOrUpcoming, Upcoming;
    public required SceneObject SeasonPassButton, SeasonPassOwnedObject;
    public required Text SeasonRemainingTime, UpcomingRemainingTime;

    /// <summary>A season that runs waits for the newcomer's first wins.</summary>
    public required Text ClosedReason;

    /// <summary>Its parent is the badge.</summary>
    public required Text RewardsCallout;
    public required ArcadeSeasonProgress ArcadeSeasonProgress;
    public TutorialCollection? Tutorials;

    static SeasonPassController Seasons => SeasonPassController.Instance!;

    /// <summary>
    /// All of the conditions must hold, so without Tutorials, or with tutorials switched off,
    /// nobody is a newcomer and the franchise is not looked up.
    /// </summary>
    bool IsNewcomer => Tutorials is not null && kFrontEndTutorialActive && BaseTutorial.AreOn
        && !FranchiseTeamManager.Instance!.GetFranchise().Tutorials.HasEventFired(kCharacterUnlockedViewed2);

    public void SeasonButtonPressed() => GameModeController.FrontEndNavigation.NavigateForward(ArcadeSeasonProgress.Owner);

    public void SeasonPassButtonPressed()
    {
        // Set before the navigation, since the screen reads and clears it in its WhenEnabled.
        ArcadeSeasonProgress.DirectToSeasonPassPopup = true;
        SeasonButtonPressed();
    }

    public void CheckSeason()
    {
        var current = Seasons.CurrentSeasonPassEntry;
        // Looked up only when no season runs, so isActive and isUpcoming below cannot both be
        // true.
        var next = current is null ? Seasons.NextSeasonPassEntry : null;
        // For a newcomer during a season both are false: SeasonButton cannot be pressed and
        // NotActiveOrUpcoming is shown, while the themed elements stay on.
        bool isActive = current is not null && !IsNewcomer, isUpcoming = next is not null;
        bool isElite = Seasons.CurrentSeasonProgressData is { EliteTrackUnlocked: true };
        if (current is not null) SeasonRemainingTime.Value = current.TimeUntilEnd.GetCountdownString();
        if (next is not null) UpcomingRemainingTime.Value = next.TimeUntilStart.GetCountdownString();

        ClosedReason.Value = Localisation.Get(current is null ? "ArcadeSeason/Closed" : "ArcadeSeason/ClosedToNewcomer");

        SeasonPassButton.SetActive(current is not null && !isElite);
        SeasonPassOwnedObject.SetActive(isElite);
        UpdateRewardsCallout();
        Active.SetActive(isActive);
        Loading.SetActive(false);
        NotActiveOrUpcoming.SetActive(!isActive && !isUpcoming);
        Upcoming.SetActive(isUpcoming);
        ThemedElements.SetActive(current is not null || isUpcoming);
        SeasonButton.Interactable = isActive;

        SeasonTheme.OverrideSeasonData = (current ?? next)?.SeasonPass;
        SeasonTheme.ColoriseAndPopulateElements();
    }

    public void UpdateRewardsCallout()
    {
        int waiting = Seasons.GetNumberOfCurrentSeasonUnclaimedRewards();
        RewardsCallout.Set(waiting);
        RewardsCallout.Owner.Parent!.SetActive(waiting > 0);
    }

    public void OnSeasonChange(SeasonPassEntry? oldSeason, SeasonPassEntry? newSeason) => CheckSeason();

    protected override void WhenEnabled()
    {
        Seasons.OnSeasonChange.Add(this, OnSeasonChange);
        CheckSeason();
        Repeat(CheckSeason, delay: RefreshSeconds, RefreshSeconds).UntilHidden();
    }

    /// <summary>
    /// Uses the instance with a null check, as the controller may be gone by now and Seasons would
    /// hand on the null unchecked.
    /// </summary>
    protected override void WhenDisabled() => SeasonPassController.Instance?.OnSeasonChange.Remove(this);
}
