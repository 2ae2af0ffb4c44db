using static ZazovaZido.Objective;

namespace ZazovaZido;

// For developers.
public sealed partial class ObjectiveManager
{
    /// <summary>The season's screen logs when the day ends.</summary>
    public bool DebugShowExpiryTime;

    /// <param name="all">Or only the first that is in progress.</param>
    public void ForceCompleteDailyObjectives(bool all) => ForceComplete(Data.Daily, all);
    public void ForceCompleteLongTermObjectives(bool all) => ForceComplete(Data.LongTerm, all);

    public void ForceUnCompleteAllDailyObjectives()
    {
        foreach (var (index, objective) in Data.Daily.Index())
            objective.Status = index < DailyPlaces ? ObjectiveStatus.InProgress : ObjectiveStatus.Unstarted;
    }

    public void ForceUnCompleteAllLongTermObjectives() => Data.LongTerm.ForEach(each => each.Status = ObjectiveStatus.InProgress);
    public void ClearAllDailyObjectives() => Data.Daily.Clear();
    public void ClearAllLongTermObjectives() => Data.LongTerm.Clear();

    static void ForceComplete(ObjectiveList list, bool all)
    {
        foreach (var objective in list.FindAll(each => each.IsInProgress).Take(all ? list.Count : 1)) objective.SetCompleted();
    }
}
