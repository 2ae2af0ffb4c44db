/*
 * Fills the daily and the long-term list. ShowObjectives and HideObjectives frame a showing: the
 * first subscribes to the daily timer and builds the rows, the second unsubscribes and destroys
 * them. Both lists pass through InOrder, which sorts them and works out the unlock numbers, and
 * through AddRow, which remembers each row for ClearRows. When the timer fires, only the daily
 * rows are rebuilt.
 */
using static ZazovaZido.Objective;

namespace ZazovaZido;

// The two lists of objectives, which are built at each showing.
public sealed partial class ArcadeSeasonProgress
{
    public required SceneObject ObjectivesContainer, LongTermObjectivesContainer;
    public required Template SeasonPassObjectiveEntryPrefab, SeasonPassLongTermObjectiveDividerPrefab;
    public required Text ObjectiveRemainingTimeText, LongTermObjectiveRemainingTimeText;

    readonly List<SeasonPassObjectiveEntry> _objectiveEntries = [], _longTermObjectiveEntries = [];

    static ObjectiveManager Objectives => ObjectiveManager.Instance!;
    Event DailyListRenewed => GameModeController.Owner.Get<ObjectiveController>()!.OnDailyObjectivesTimerRefresh;

    /// <summary>Sorts the list, and gives each objective with the number of those to be finished before it unlocks.</summary>
    static IEnumerable<(Objective Objective, int ToUnlock)> InOrder(List<Objective> list, Func<Objective, int> priority)
    {
        // Copied out before the clearing, because OrderBy is lazy and would otherwise read the
        // emptied list. The caller's own list ends up in the new order.
        Objective[] sorted = [.. list.OrderBy(priority)];
        list.Clear();
        list.AddRange(sorted);

        int running = list.Count(objective => objective.Status == ObjectiveStatus.InProgress);
        int unfinished = list.Count(objective => !objective.IsCompleted());
        // With five objectives, four unfinished and two of these in progress, the places give 0,
        // 0, 1, 2, 2. The cap at the unfinished count stops the number from growing over completed
        // ones at the end, and Math.Max keeps the first places from going below zero.
        return sorted.Select((objective, place) => (objective, Math.Max(Math.Min(place + 1, unfinished) - running, 0)));
    }

    static SeasonPassObjectiveEntry AddRow(Template template, SceneObject container, List<SeasonPassObjectiveEntry> rows)
    {
        rows.Add(template.Copy(container).Get<SeasonPassObjectiveEntry>()!);
        return rows[^1];
    }

    static void ClearRows(List<SeasonPassObjectiveEntry> rows)
    {
        foreach (var row in rows) row.Owner.DestroyNow();
        rows.Clear();
    }

    static void LogExpiryIfAsked()
    {
        if (Objectives is not { DebugShowExpiryTime: true, Data.Daily: { Count: > 0 } daily }) return;
        Log.Error($"ExpiryTime:{daily.ExpiryTime}, Date:{ObjectiveManager.GetDateFromTimeStamp(daily.ExpiryTime)}");
    }

    void ShowObjectives()
    {
        DailyListRenewed.Add(this, RenewObjectives);
        PopulateObjectives();
        PopulateLongTermObjectives();
    }

    void HideObjectives()
    {
        // Also reached when the screen left before ShowObjectives ran; the row lists are then
        // empty.
        DailyListRenewed.Remove(this);
        ClearRows(_objectiveEntries);
        ClearRows(_longTermObjectiveEntries);
    }

    /// <summary>The next day's list comes when all of this one is collected, which can be done nowhere on this screen.</summary>
    void RenewObjectives()
    {
        // Has to come before the rebuild, which would otherwise show the expired list again.
        if (Objectives.Data.Daily.Expired) Objectives.CollectObjectives();
        PopulateObjectives();
    }

    void PopulateObjectives()
    {
        ClearRows(_objectiveEntries);
        foreach (var (objective, toUnlock) in InOrder(Objectives.Data.Daily, objective => objective.SortPriority()))
        {
            AddRow(SeasonPassObjectiveEntryPrefab, ObjectivesContainer, _objectiveEntries)
                .SetObjective(objective, objectivesToUnlock: toUnlock);
        }
    }

    void PopulateLongTermObjectives()
    {
        int? term = null;
        foreach (var (objective, toUnlock) in InOrder(Objectives.Data.LongTerm, objective => objective.LongTermSortPriority()))
        {
            // The first objective differs from null and so gets a divider. Groups 0, 0, 1 give
            // divider 1, two rows, divider 2, one row. The sort must keep a group together, or its
            // divider is repeated.
            if (objective.LongTermGroupIndex != term)
                Add(SeasonPassLongTermObjectiveDividerPrefab).SetTerm(objective.LongTermGroupIndex + 1);
            term = objective.LongTermGroupIndex;
            Add(SeasonPassObjectiveEntryPrefab).SetObjective(objective, objectivesToUnlock: toUnlock);
        }

        SeasonPassObjectiveEntry Add(Template template) =>
            AddRow(template, LongTermObjectivesContainer, _longTermObjectiveEntries);
    }

    void UpdateObjectiveClocks()
    {
        ObjectiveRemainingTimeText.Value = Objectives.GetDailyTimeRemaining().GetCountdownString();
        LongTermObjectiveRemainingTimeText.Value = Objectives.GetLongTermTimeRemaining().GetCountdownString();
    }
}
