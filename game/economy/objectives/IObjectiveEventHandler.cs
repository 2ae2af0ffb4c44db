namespace ZazovaZido;

/// <summary>Hears of what an objective may count. The manager hands each event down to every objective.</summary>
public interface IObjectiveEventHandler
{
    void OnMatchEnded(Match match);
    void OnSeasonEnded(FranchiseLeague championship);
    void OnTeamChanged(Franchise franchise);
    void OnStorePurchase(string itemId);
    void OnItemDelivered(string itemId);
    void OnObjectiveCompleted(Objective objective);
}
