using static ZazovaZido.Objective;

namespace ZazovaZido;

/// <summary>Collects the day's completed objectives. Each is cheered in turn, and gives its place to one that has waited.</summary>
public class ArcadeObjectiveCompletePopup : Component
{
    public const float kHightlightDelay = 1;

    const float CountdownSeconds = 1;

    public required GameModeController GameModeController;
    public required SceneObject AllObjectivesComplete, ProgressButton, CollectButton, BackButton;
    public required CurrencyReceivedPopup CurrencyReceivedPopup;

    /// <summary>Its parent is shown and hidden with it.</summary>
    public required Text RefrestTimerText;

    /// <summary>They come in pairs: the second shows an objective, and the first the one that takes its place.</summary>
    List<SeasonPassObjectiveEntry> _objectiveEntries = [];
    readonly Queue<Objective> _nextObjectives = [];

    protected static ObjectiveManager Objectives => ObjectiveManager.Instance!;
    static SeasonPassController Seasons => SeasonPassController.Instance!;
    MenuNavigation Navigation => GameModeController.FrontEndNavigation;

    /// <summary>After the last one of the day, the popup says when there are new ones.</summary>
    public virtual void OnObjectiveAnimationComplete(SeasonPassObjectiveEntry entry)
    {
        entry.PutAway();
        if (_nextObjectives.TryDequeue(out var next))
        {
            var place = _objectiveEntries[_objectiveEntries.IndexOf(entry) - 1];
            Show(next, place);
            place.PlayHighlight();
        }
        if (_objectiveEntries.Exists(each => each.Owner.ActiveSelf)) return;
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
    /// <param name="places">So many can be shown.</param>
    protected virtual List<Objective> Collect(int places)
    {
        var daily = Objectives.Data.Daily;
        var shown = daily.FindAll(objective => objective.IsInProgress || objective.AwaitsCollection);
        Objectives.CollectObjectives();
        if (daily.Expired) GameModeController.Owner.Get<ObjectiveController>()?.GenerateDailyObjectives();
        var begun = Objectives.Data.Daily.Where(objective => objective.IsInProgress).Except(shown);
        foreach (var objective in begun) _nextObjectives.Enqueue(objective);
        return shown;
    }

    protected override void WhenEnabled()
    {
        AllObjectivesComplete.SetActive(false);
        _objectiveEntries = Owner.AllBelow<SeasonPassObjectiveEntry>(includeInactive: true);
        _nextObjectives.Clear();
        var shown = Collect(_objectiveEntries.Count / 2);
        foreach (var entry in _objectiveEntries) entry.PutAway();
        foreach (var (place, objective) in shown.Take(_objectiveEntries.Count / 2).Index())
            Show(objective, _objectiveEntries[2 * place + 1]);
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

    void Show(Objective objective, SeasonPassObjectiveEntry entry)
    {
        entry.SetObjective(objective, this);
        entry.Owner.SetActive(true);
    }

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
