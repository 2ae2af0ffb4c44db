namespace ZazovaZido;

/// <summary>Collects the completed objectives of the terms, and cheers the first of them for all.</summary>
public sealed class ArcadeLongTermObjectiveCompletePopup : ArcadeObjectiveCompletePopup
{
    /// <summary>A term may have more objectives to come.</summary>
    public override void OnObjectiveAnimationComplete(SeasonPassObjectiveEntry entry) { }

    protected override List<Objective> Collect()
    {
        List<Objective> first = [.. Objectives.Data.LongTerm.Where(objective => objective.AwaitsCollection).Take(1)];
        while (Objectives.HasLongTermItemsToCollect()) Objectives.CollectLongTermObjectives();
        return first;
    }
}
