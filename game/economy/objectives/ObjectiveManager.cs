namespace ZazovaZido;

/// <summary>Will keep the day's objectives. No scene holds one yet, so whoever would tell it something finds none.</summary>
public sealed class ObjectiveManager : Singleton<ObjectiveManager>
{
    /// <summary>Matches count only while this is set.</summary>
    public bool TrackingActive;

    public int NumDailyCompletedOrClaimed => 0;

    public bool HasItemsToCollect() => false;
    public bool HasLongTermItemsToCollect() => false;
    public void Load() { }
    public void SetReadyToSave() { }
    public void OnMatchEnded(Match? match) { }
    public void OnSeasonEnded(FranchiseLeague championship) { }
    public void NotePromotion() { }
    public void OnStorePurchase(string itemId) { }
    public void OnItemDelivered(string itemId) { }
}
