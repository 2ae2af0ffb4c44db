using static ZazovaZido.Objective;

namespace ZazovaZido;

/// <summary>Objectives that begin and end together. The names of the class and of its fields are a format.</summary>
[Serializable]
public sealed class ObjectiveList : List<Objective>, IObjectiveEventHandler
{
    public long CreatedTimeStamp;

    /// <summary>In seconds since the beginning of 2001; 0 for a list that has never been filled.</summary>
    public long ExpiryTime;
    public bool Expired;

    /// <summary>It has been filled since the player last looked.</summary>
    public bool HasNewItems;

    public bool HasItemsOfStatus(ObjectiveStatus status)
    {
        foreach (var objective in this)
        {
            if (objective.Status == status) return true;
        }
        return false;
    }

    public bool HasItemsToComplete() =>
        HasItemsOfStatus(ObjectiveStatus.Unstarted) || HasItemsOfStatus(ObjectiveStatus.InProgress);

    public bool HasItemsToCollect() => HasItemsOfStatus(ObjectiveStatus.Completed);
    public int NumCompletedOrClaimed() => this.Count(objective => objective.IsCompleted());

    /// <summary>Gives another status to the first so many that have this one, and says how many they were.</summary>
    public int ChangeStatus(ObjectiveStatus from, ObjectiveStatus to, int most = int.MaxValue)
    {
        List<Objective> changing = [.. this.Where(objective => objective.Status == from).Take(most)];
        foreach (var objective in changing) objective.Status = to;
        return changing.Count;
    }

    /// <summary>Of those that share an id, the one that has come least far stays.</summary>
    public void RemoveDuplicates()
    {
        Objective[] kept = [.. this.OrderByDescending(each => each.Id).ThenBy(each => each.Progress).DistinctBy(each => each.Id)];
        Clear();
        AddRange(kept);
    }

    public void SetManager(ObjectiveManager manager) => ForEach(each => each.SetManager(manager));
    public void OnMatchEnded(Match match) => ForEach(each => each.OnMatchEnded(match));
    public void OnSeasonEnded(FranchiseLeague championship) => ForEach(each => each.OnSeasonEnded(championship));
    public void OnTeamChanged(Franchise franchise) => ForEach(each => each.OnTeamChanged(franchise));
    public void OnStorePurchase(string itemId) => ForEach(each => each.OnStorePurchase(itemId));
    public void OnItemDelivered(string itemId) => ForEach(each => each.OnItemDelivered(itemId));
    public void OnObjectiveCompleted(Objective objective) => ForEach(each => each.OnObjectiveCompleted(objective));
    public void OnPackOpened(Pack pack, Metrics.PackSource source) => ForEach(each => each.OnPackOpened(pack, source));
    public void OnPackUnlockStarted(int slot) => ForEach(each => each.OnPackUnlockStarted(slot));
    public void OnPlayerTraded(PlayerCard player) => ForEach(each => each.OnPlayerTraded(player));
}
