namespace ZazovaZido;

/// <summary>Lists the day's objectives with their rewards, and counts down what is left of the day.</summary>
public sealed class ObjectivesPopup : Component
{
    const float TimerSeconds = 0.5f;

    public required ObjectiveController ObjectiveController;

    /// <summary>A row with an <see cref="ObjectiveEntry"/>.</summary>
    public required Template ObjectivePrefab;
    public List<Toggle> Toggles = [];
    public required SceneObject TimerContainer, ObjectivesContainer;
    public required Text TimerText;

    /// <summary>Collects the objectives that pay nothing but their stars.</summary>
    public required SceneObject CompletePopup;

    readonly List<ObjectiveEntry> _objectives = [];

    static ObjectiveManager Manager => ObjectiveManager.Instance!;

    /// <summary>Collected ones go last, and the others by type.</summary>
    public static int CompletedCollectedComparator(Objective x, Objective y)
    {
        int byCollection = IsCollected(x).CompareTo(IsCollected(y));
        return byCollection != 0 ? byCollection : x.TargetType - y.TargetType;

        static bool IsCollected(Objective objective) => objective.Status == Objective.ObjectiveStatus.Collected;
    }

    public void PopulateObjectives()
    {
        TimerContainer.SetActive(true);
        Manager.Data.Daily.Sort(CompletedCollectedComparator);
        int locked = 0;
        foreach (var objective in Manager.Data.Daily.Concat(Manager.Data.Meta).Where(each => !each.IsHidden()))
        {
            var row = ObjectivePrefab.Copy(ObjectivesContainer).Get<ObjectiveEntry>()!;
            _objectives.Add(row);
            if (objective.Status == Objective.ObjectiveStatus.Unstarted) locked++; // They begin one by one, in this order.
            row.SetDailyObjective(objective, this, objectivesToUnlock: locked);
            if (objective.AwaitsCollection) row.Owner.SiblingIndex = 0;
        }
    }

    public void ResetObjectiveList()
    {
        foreach (var row in _objectives) row.Owner.DestroyNow();
        _objectives.Clear();
    }

    /// <summary>When the day is over, what was completed in it has to be claimed before the next one's come.</summary>
    public void RefreshTimer()
    {
        var left = Manager.GetDailyTimeRemaining();
        TimerText.Value = left.GetStopWatchString();
        TimerContainer.SetActive(left > TimeSpan.Zero);
    }

    public void ToggleChanged(bool changed) => OnDailyObjectivesTimerRefresh();

    public void OnDailyObjectivesTimerRefresh()
    {
        ResetObjectiveList();
        PopulateObjectives();
    }

    protected override void WhenEnabled()
    {
        PopulateObjectives();
        foreach (var tab in Toggles) Listen(tab.OnChanged, toggle => ToggleChanged(toggle.IsOn));
        Listen(ObjectiveController.OnDailyObjectivesTimerRefresh, OnDailyObjectivesTimerRefresh);
        RefreshTimer();
        Repeat(RefreshTimer, TimerSeconds, TimerSeconds).UntilHidden();
        Manager.SetItemsSeen();
        ScrollView.Around(ObjectivesContainer)?.ScrollToTop();
    }

    protected override void WhenDisabled()
    {
        ResetObjectiveList();
        StopListening();
    }
}
