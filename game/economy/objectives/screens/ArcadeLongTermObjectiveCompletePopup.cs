namespace ZazovaZido;

/// <summary>Collects as many completed objectives of the terms as it has room for. The hub opens it again for the others.</summary>
public sealed class ArcadeLongTermObjectiveCompletePopup : ArcadeObjectiveCompletePopup
{
    /// <summary>Nothing waits for its place.</summary>
    public override void OnObjectiveAnimationComplete(SeasonPassObjectiveEntry entry) { }

    protected override List<Objective> Collect(int places)
    {
        List<Objective> collected = [.. Objectives.Data.LongTerm.Where(objective => objective.AwaitsCollection).Take(places)];
        foreach (var _ in collected) Objectives.CollectLongTermObjectives();
        return collected;
    }
}
