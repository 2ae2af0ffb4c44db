namespace ZazovaZido;

/// <summary>The club's own stadium, and what is being built there.</summary>
[Serializable]
public sealed class FranchiseStadium
{
    public string? StadiumName;

    /// <summary>The item that was bought and has not been reported as finished.</summary>
    public string? BuildItemName;

    public void SetBuildItem(string? itemName) => BuildItemName = itemName;
    public string? GetBuildItem() => BuildItemName;
    public bool WasBuildingItem() => !string.IsNullOrEmpty(BuildItemName);

    public bool IsItemComplete() =>
        WasBuildingItem() && EconomyController.Instance?.GetVirtualItem(BuildItemName!) is { IsDelivered: true };

    /// <summary>Without a name it forgets whatever is being built.</summary>
    public void ClearBuildItem(string? itemName)
    {
        if (string.IsNullOrEmpty(itemName) || itemName == BuildItemName) BuildItemName = null;
    }
}
