using static ZazovaZido.Objective;

namespace ZazovaZido;

/// <summary>Collects the day's completed objectives. Each is cheered in turn, and stays until the popup is closed.</summary>
public class ArcadeObjectiveCompletePopup : Component
{
    public const float kHightlightDelay = 1;

    const float CountdownSeconds = 1;

    public required GameModeController GameModeController;
    public required SceneObject AllObjectivesComplete, ProgressButton, CollectButton, BackButton;
    public required CurrencyReceivedPopup CurrencyReceivedPopup;

    /// <summary>Its parent is shown and hidden with it.</summary>
    public required Text RefrestTimerText;

    List<SeasonPassObjectiveEntry> _objectiveEntries = [];

    protected static ObjectiveManager Objectives => ObjectiveManager.Instance!;
    static SeasonPassController Seasons => SeasonPassController.Instance!;
    MenuNavigation Navigation => GameModeController.FrontEndNavigation;

    /// <summary>After the last one of the day, the popup says when there are new ones.</summary>
    public virtual void OnObjectiveAnimationComplete(SeasonPassObjectiveEntry entry)
    {
        if (AllObjectivesComplete.ActiveSelf || !Objectives.CompletedAllDailyObjectives()) return;
        AllObjectivesComplete.SetActive(true);
        UpdateRefreshTimer();
        Repeat(UpdateRefreshTimer, CountdownSeconds, CountdownSeconds).UntilHidden();
    }

    public void OnCollectPressed()
    {
        Navigation.ClosePopup();
        CurrencyReceivedPopup.ShowSeasonRewards(Seasons.CurrentSeasonPass, Seasons.ClaimCurrentSeasonUnclaimedRewards());
    }

    /// <summary>Whoever merely closes it gets his rewards too. The hub would pay them without showing them.</summary>
    public void OnClosePressed()
    {
        if (CollectButton.ActiveSelf) OnCollectPressed();
        else Navigation.ClosePopup();
    }

    public void OnProgressPressed()
    {
        if (GameModeController.SeasonProgressMenu is not { } menu) return;
        if (Seasons.CurrentSeasonPass is null)
        {
            Navigation.ClosePopup();
        }
        else if (menu.Get<ArcadeSeasonProgress>() is { } screen)
        {
            screen.ForceShowRewards = true;
            screen.ForceShowMe();
        }
        else
        {
            Navigation.NavigateForward(menu);
        }
    }

    public void UpdateRefreshTimer()
    {
        if (!AllObjectivesComplete.ActiveSelf) return;
        AllObjectivesComplete.SetActive(Objectives.CompletedAllDailyObjectives());
        var left = Seasons.CurrentSeasonPass is null ? TimeSpan.Zero : Objectives.GetDailyTimeRemaining();
        if (left > TimeSpan.Zero) RefrestTimerText.Value = left.GetCountdownString();
        RefrestTimerText.Owner.Parent!.SetActive(left > TimeSpan.Zero);
    }

    /// <summary>Collects, and says which objectives to show. If their day is over, today's can begin now.</summary>
    protected virtual List<Objective> Collect()
    {
        var daily = Objectives.Data.Daily;
        var shown = daily.FindAll(objective => objective.IsInProgress || objective.AwaitsCollection);
        Objectives.CollectObjectives();
        if (daily.Expired) GameModeController.Owner.Get<ObjectiveController>()?.GenerateDailyObjectives();
        return shown;
    }

    protected override void WhenEnabled()
    {
        AllObjectivesComplete.SetActive(false);
        _objectiveEntries = Owner.AllBelow<SeasonPassObjectiveEntry>(includeInactive: true);
        var shown = Collect();
        foreach (var (position, entry) in _objectiveEntries.Index())
        {
            entry.PutAway();
            entry.SetObjective(shown.ElementAtOrDefault(position), this);
            entry.Owner.SetActive(position < shown.Count);
        }
        bool hasRewards = Seasons.GetNumberOfCurrentSeasonUnclaimedRewards() > 0;
        CollectButton.SetActive(hasRewards);
        ProgressButton.SetActive(!hasRewards);
        BackButton.SetActive(!hasRewards);
        Run(StartObjectiveAnimation());
    }

    protected override void Step()
    {
        if (Navigation.TakeBackKey(Owner)) OnClosePressed();
    }

    protected override void WhenDisabled() => StopRoutines();

    IEnumerator<Wait> StartObjectiveAnimation()
    {
        yield return Wait.Seconds(kHightlightDelay);
        foreach (var entry in _objectiveEntries)
        {
            if (entry is not { Owner.ActiveSelf: true, CompleteObject.ActiveSelf: true }) continue;
            entry.PlayHighlight();
            yield return Wait.Seconds(kHightlightDelay);
        }
    }
}
