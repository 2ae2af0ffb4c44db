using Nimbar.Cloud.CloudSaveData;
using static ZazovaZido.Objective;

namespace ZazovaZido;

/// <summary>Keeps the objectives of the day and of the season's terms, and tells them what the player has done.</summary>
public sealed partial class ObjectiveManager : Singleton<ObjectiveManager>, IObjectiveEventHandler
{
    public const string kDefaultSaveDataName = "objectives", kPromotionEvent = "promotion", kArenaEvent = "arena";

    /// <summary>So many of a day's objectives count at one time; the others wait for a place.</summary>
    public const int DailyPlaces = 3;

    readonly HeldRecord<SaveData> _record = new();

    /// <summary>Matches count, and there is a daily objective for them to count towards.</summary>
    public static bool TracksDailyObjectives =>
        Instance?.Data is { TrackingActive: true } data && data.Daily.HasItemsOfStatus(ObjectiveStatus.InProgress);

    public SaveData Data => _record.Data;
    public TutorialProgressData ProgressLog => Data.ProgressLog ??= new();

    public bool Load(string? filename = null)
    {
        _record.Load(filename ?? kDefaultSaveDataName);
        Data.SetManager(this);
        CheckForMissedEvents();
        return true;
    }

    /// <summary>True when the record was stored. If the store holds a newer one, that replaces the changes.</summary>
    public bool Save(string? filename = null) => _record.Save(reload: () => Load(filename));

    /// <summary>This record never waits for a signal before it is saved.</summary>
    public void SetReadyToSave() { }

    public void OnMatchEnded(Match match) => Change(data => data.OnMatchEnded(match));
    public void OnSeasonEnded(FranchiseLeague championship) => Change(data => data.OnSeasonEnded(championship));
    public void OnTeamChanged(Franchise franchise) => Change(data => data.OnTeamChanged(franchise));
    public void OnStorePurchase(string itemId) => Change(data => data.OnStorePurchase(itemId));
    public void OnItemDelivered(string itemId) => Change(data => data.OnItemDelivered(itemId));

    public void OnObjectiveCompleted(Objective objective)
    {
        Data.OnObjectiveCompleted(objective);
        SeasonPassController.Instance?.AddRewardStars(objective.StarLevel);
        Save();
    }

    /// <summary>Adds an event to the progress log, and saves if it is new.</summary>
    public void NoteProgress(string progressEvent)
    {
        if (ProgressLog.AddEvent(progressEvent)) Save();
    }

    /// <summary>The club may have been shown its arena before this record was there to hear of it.</summary>
    public void CheckForMissedEvents()
    {
        if (FranchiseTeamManager.Instance?.GetFranchise().Tutorials is not { } club) return;
        if (club.HasEventFired(TutorialConstants.kArenaIntroReady) || club.HasEventFired(TutorialConstants.kArenaIntroSeen))
            NoteProgress(kArenaEvent);
    }

    /// <summary>Forgets all, and does not save.</summary>
    public void Clear()
    {
        Log.Info("1 ObjectiveManager Clear()");
        Log.Info($"2 ObjectiveManager {Data.LongTerm.Count}");
        Data.Daily.Clear();
        Data.LongTerm.Clear();
        Data.Meta.Clear();
        Data.DayStartTimeMinutes = 0;
        ProgressLog.EventLog.Clear();
        Log.Info($"3 ObjectiveManager {Data.LongTerm.Count}");
    }

    public bool CompletedAllDailyObjectives() => !Data.Daily.HasItemsToComplete();
    public bool HasItemsToCollect() => Data.HasItemsToCollect();
    public bool HasLongTermItemsToCollect() => Data.HasLongTermItemsToCollect();
    public bool HasNewItems() => Data.HasNewItems();

    public void SetItemsSeen()
    {
        if (HasNewItems()) Change(data => data.SetItemsSeen());
    }

    /// <summary>Each daily objective that is collected makes room for one that waits.</summary>
    public void CollectObjectives()
    {
        int collected = Data.Daily.ChangeStatus(ObjectiveStatus.Completed, ObjectiveStatus.Collected);
        Data.Daily.ChangeStatus(ObjectiveStatus.Unstarted, ObjectiveStatus.InProgress, most: collected);
        Save();
    }

    /// <summary>One at a time.</summary>
    public void CollectLongTermObjectives() =>
        Change(data => data.LongTerm.ChangeStatus(ObjectiveStatus.Completed, ObjectiveStatus.Collected, most: 1));

    public void OnReloadCloudSaveRequired() => Load();

    protected override void Established()
    {
        Listen(DataObjectManager.OnDataObjectsReloaded, OnReloadCloudSaveRequired);
        Load();
    }

    void Change(Action<SaveData> change)
    {
        change(Data);
        Save();
    }
}
