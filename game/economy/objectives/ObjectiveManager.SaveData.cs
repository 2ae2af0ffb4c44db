using Nimbar.Cloud.CloudSaveData;

namespace ZazovaZido;

public sealed partial class ObjectiveManager
{
    /// <summary>The player's objectives. The names of the class and of its fields are a format.</summary>
    [Serializable]
    public sealed class SaveData : IDataObject, IObjectiveEventHandler
    {
        public ObjectiveList Daily = [], LongTerm = [];

        /// <summary>Objectives about the daily list, which expire with it.</summary>
        public ObjectiveList Meta = [];
        public TutorialProgressData? ProgressLog = new();
        public int DayStartTimeMinutes;

        /// <summary>Matches count only while this is set.</summary>
        public bool TrackingActive;

        public void InitialiseToDefaults(object? parentObject)
        {
            Daily = [];
            LongTerm = [];
            Meta = [];
            ProgressLog = new();
            DayStartTimeMinutes = 0;
            TrackingActive = false;
        }

        public bool HasItemsToCollect() => Daily.HasItemsToCollect() || Meta.HasItemsToCollect();
        public bool HasLongTermItemsToCollect() => LongTerm.HasItemsToCollect();
        public bool HasNewItems() => Daily.HasNewItems || Meta.HasNewItems;
        public bool HasNewLongTermItems() => LongTerm.HasNewItems;
        public void SetLongTermItemsSeen() => LongTerm.HasNewItems = false;

        public void SetItemsSeen()
        {
            Daily.HasNewItems = false;
            Meta.HasNewItems = false;
        }

        /// <summary>A definition may come twice in a season, so all stay.</summary>
        public void RemoveDuplicateLongTermGoals() { }

        public void SetManager(ObjectiveManager manager) => Tell(list => list.SetManager(manager));
        public void OnMatchEnded(Match match) => Tell(list => list.OnMatchEnded(match));
        public void OnSeasonEnded(FranchiseLeague championship) => Tell(list => list.OnSeasonEnded(championship));
        public void OnTeamChanged(Franchise franchise) => Tell(list => list.OnTeamChanged(franchise));
        public void OnStorePurchase(string itemId) => Tell(list => list.OnStorePurchase(itemId));
        public void OnItemDelivered(string itemId) => Tell(list => list.OnItemDelivered(itemId));
        public void OnObjectiveCompleted(Objective objective) => Tell(list => list.OnObjectiveCompleted(objective));
        public void OnPackOpened(Pack pack, Metrics.PackSource source) => Tell(list => list.OnPackOpened(pack, source));
        public void OnPackUnlockStarted(int slot) => Tell(list => list.OnPackUnlockStarted(slot));

        void Tell(Action<ObjectiveList> news)
        {
            news(Daily);
            news(LongTerm);
            news(Meta);
        }
    }
}
