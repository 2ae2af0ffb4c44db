namespace ZazovaZido;

/// <summary>Collects and cheers one completed objective of a term. The hub opens it again for the next.</summary>
public sealed class ArcadeLongTermObjectiveCompletePopup : ArcadeObjectiveCompletePopup
{
    /// <summary>Nothing waits for its place, so the entry stays.</summary>
    public override void OnObjectiveAnimationComplete(SeasonPassObjectiveEntry entry) { }

    protected override List<Objective> Collect()
    {
        List<Objective> first = [.. Objectives.Data.LongTerm.Where(objective => objective.AwaitsCollection).Take(1)];
        Objectives.CollectLongTermObjectives();
        return first;
    }
}
