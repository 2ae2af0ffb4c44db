using static ZazovaZido.Objective;

namespace ZazovaZido;

/// <summary>Collects the day's completed objectives: each is cheered in turn, and gives its place to one that waited.</summary>
public class ArcadeObjectiveCompletePopup : Component
{
    public const float kHightlightDelay = 1;

    const float CountdownSeconds = 1;

    public required GameModeController GameModeController;
    public required SceneObject AllObjectivesComplete, ProgressButton, CollectButton, BackButton;
    public required CurrencyReceivedPopup CurrencyReceivedPopup;

    /// <summary>Its parent is shown and hidden with it.</summary>
    public required Text RefrestTimerText;

    readonly Queue<Objective> _nextObjectives = [];

    /// <summary>They come in pairs: a place for the next objective, then the entry that is shown first.</summary>
    List<SeasonPassObjectiveEntry> _objectiveEntries = [];

    protected static ObjectiveManager Objectives => ObjectiveManager.Instance!;
    static SeasonPassController Seasons => SeasonPassController.Instance!;
    MenuNavigation Navigation => GameModeController.FrontEndNavigation;

    public virtual void OnObjectiveAnimationComplete(SeasonPassObjectiveEntry entry)
    {
        entry.Owner.SetActive(false);
        int place = _objectiveEntries.IndexOf(entry) - 1;
        if (place >= 0) Fill(_objectiveEntries[place], _nextObjectives.TryDequeue(out var next) ? next : null);
        if (_objectiveEntries.Exists(other => other.Owner.ActiveSelf)) return;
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

    /// <summary>
    /// Collects, and says which objectives the popup opens with. Their places go to those that waited or, when their day is
    /// over, to the first of the new one.
    /// </summary>
    protected virtual List<Objective> Collect()
    {
        var daily = Objectives.Data.Daily;
        var shown = daily.FindAll(objective => objective.IsInProgress || objective.AwaitsCollection);
        var next = daily.FindAll(objective => objective.Status == ObjectiveStatus.Unstarted);
        Objectives.CollectObjectives();
        if (daily.Expired)
        {
            GameModeController.Owner.Get<ObjectiveController>()?.GenerateDailyObjectives();
            next = Objectives.Data.Daily.FindAll(objective => objective.IsInProgress);
        }
        next.ForEach(_nextObjectives.Enqueue);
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
            if (int.IsOddInteger(position)) Fill(entry, shown.ElementAtOrDefault(position / 2));
        }
        bool hasRewards = Seasons.GetNumberOfCurrentSeasonUnclaimedRewards() > 0;
        CollectButton.SetActive(hasRewards);
        ProgressButton.SetActive(!hasRewards);
        BackButton.SetActive(!hasRewards);
        Run(StartObjectiveAnimation(Math.Min(shown.Count, _objectiveEntries.Count / 2)));
    }

    protected override void Step()
    {
        if (Navigation.TakeBackKey(Owner)) OnClosePressed();
    }

    protected override void WhenDisabled()
    {
        _nextObjectives.Clear();
        StopRoutines();
    }

    IEnumerator<Wait> StartObjectiveAnimation(int count)
    {
        yield return Wait.Seconds(kHightlightDelay);
        for (int pair = 0; pair < count; pair++)
        {
            var entry = _objectiveEntries[2 * pair + 1];
            if (entry is not { Owner.ActiveSelf: true, CompleteObject.ActiveSelf: true }) continue;
            entry.PlayHighlight();
            yield return Wait.Seconds(kHightlightDelay);
        }
    }

    void Fill(SeasonPassObjectiveEntry entry, Objective? objective)
    {
        entry.SetObjective(objective, this);
        entry.Owner.SetActive(objective is not null);
    }
}
