namespace ZazovaZido;

/// <summary>Renews the objectives while the menus are up: when a day is over, a term begins or the season changes.</summary>
public sealed partial class ObjectiveController : Component
{
    public enum ObjectiveIcon { Matches, Goals, Player, DailyGoals }

    /// <summary>Other pools for a day, which apply once an event is in the progress log.</summary>
    public sealed class DailyObjectiveSettings
    {
        public string? AfterProgressEvent, SetProgressEvent;
        public ObjectiveDefinition[] Pool1 = [], Pool2 = [], Pool3 = [];
    }

    public const float kRefreshInterval = 0.5f;

    public MenuNavigation? MenuNavigation;

    /// <summary>These two show what a claimed objective pays.</summary>
    public PackOpening? PackOpeningScript;
    public CurrencyReceivedPopup? CurrencyReceivedPopup;

    /// <summary>The objectives of days and of terms are both drawn from this.</summary>
    public required ObjectiveDefinition[] DailyPool;
    public ObjectiveDefinition[] MetaPool = [];
    public DailyObjectiveSettings[] RandomDaily = [];
    public List<Sprite> ObjectiveIcons = [], PackRewardSprites = [];
    public bool UseDebugDayLength;
    public int DebugDayMinutes = 10;

    /// <summary>For developers: a day has every definition with every sub-type.</summary>
    public bool AssignAllDailyGoals;

    /// <summary>The day's time has run out, or a new day's list has been made.</summary>
    public readonly Event OnDailyObjectivesTimerRefresh = new();

    float _refreshTimer;
    bool _registered, _dailyTimerHitZero;

    static ObjectiveManager Objectives => ObjectiveManager.Instance!;
    static ObjectiveList Daily => Objectives.Data.Daily;
    static ObjectiveList LongTerm => Objectives.Data.LongTerm;
    static SeasonPassEntry? Season => SeasonPassController.Instance?.CurrentSeasonPassEntry;

    public void GenerateObjectives()
    {
        GenerateDailyObjectives();
        GenerateLongTermObjectives();
        Objectives.CheckForMissedEvents();
    }

    /// <summary>A day that is over keeps its list until all that was completed has been collected.</summary>
    public bool ShouldGenerateDailyObjectives() =>
        Daily.ExpiryTime == 0 || Daily is [] || (Daily.Expired && !Objectives.HasItemsToCollect());

    public DailyObjectiveSettings? FindRandomDailySettings() => RandomDaily.LastOrDefault(settings =>
        string.IsNullOrEmpty(settings.AfterProgressEvent) || Objectives.ProgressLog.HasEventFired(settings.AfterProgressEvent));

    public void DailyObjectivesTimerRefresh() => OnDailyObjectivesTimerRefresh.Raise();

    public void OnSeasonPassChange(SeasonPassEntry? oldSeasonPassEntry, SeasonPassEntry? currentSeasonPassEntry)
    {
        bool hasSeason = currentSeasonPassEntry is not null;
        Log.Info(hasSeason ? "2 ObjectiveController OnSeasonPassChange" : "1 ObjectiveController OnSeasonPassChange");
        Objectives.Clear();
        if (hasSeason) GenerateObjectives();
    }

    public void OnSquadChanged() => Objectives.OnTeamChanged(FranchiseTeamManager.Instance!.GetFranchise());

    public void RegisterFrontEndListeners()
    {
        if (_registered) return;
        _registered = true;
        SeasonPassController.Instance?.OnSeasonChange.Add(this, OnSeasonPassChange);
        MenuNavigation?.OnSquadChanged.Add(this, OnSquadChanged);
    }

    public void UnregisterFrontEndListeners()
    {
        _registered = false;
        SeasonPassController.Instance?.OnSeasonChange.Remove(this);
        MenuNavigation?.OnSquadChanged.Remove(this);
    }

    protected override void Started()
    {
        foreach (var objective in Daily.Concat(LongTerm)) objective.ForgetLostCondition();
        if (Season is not null) GenerateObjectives();
        RegisterFrontEndListeners();
    }

    protected override void Step()
    {
        _refreshTimer -= Time.Delta;
        if (_refreshTimer >= 0) return;
        _refreshTimer = kRefreshInterval;
        RenewWhatIsDue();
    }

    protected override void Destroyed() => UnregisterFrontEndListeners();

    static bool HasTerm(int term)
    {
        foreach (var objective in LongTerm)
        {
            if (objective.LongTermGroupIndex == term) return true;
        }
        return false;
    }

    void RenewWhatIsDue()
    {
        if (ShouldGenerateDailyObjectives()) GenerateDailyObjectives();
        else if (!_dailyTimerHitZero && Daily.Expired && Objectives.GetDailyTimeRemaining() == TimeSpan.Zero)
        {
            _dailyTimerHitZero = true;
            DailyObjectivesTimerRefresh();
        }
        else if (Season is { } season && !HasTerm(season.CurrentTerm)) GenerateLongTermObjectives();
    }
}
