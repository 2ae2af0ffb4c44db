namespace ZazovaZido;

/// <summary>One of the free rewards that are taken in order.</summary>
public sealed class FreeRewardRow : FreeRewardWidget
{
    public required SceneObject Collected, WatchVideoLocked;

    /// <summary>The large one is for a pack, as is the note that it opens at once.</summary>
    public required Image RowIcon, RowIconLarge;
    public required SceneObject OpenImmediately;

    int _rowNumber;

    public override FreeRewardConfiguration Configuration => Rewards.GetRewardRowConfiguration(_rowNumber);
    public override string AdPlacementName => PlacementOf(_rowNumber);

    public static string PlacementOf(int row) => $"FreeReward{row}";

    public void Initialise(FreeRewardsPopup popup, int rowNumber)
    {
        _rowNumber = rowNumber;
        Initialise(popup);
    }

    public void ShowCollected() => ShowOnly(Collected);
    public void ShowWatchVideoLocked() => ShowOnly(WatchVideoLocked);

    public override void Refresh()
    {
        bool isPack = Configuration.IsPack;
        RowIcon.Sprite = Describe();
        RowIconLarge.Sprite = RowIcon.Sprite;
        RowIcon.Owner.SetActive(!isPack);
        RowIconLarge.Owner.SetActive(isPack);
        OpenImmediately.SetActive(isPack);
        if (_rowNumber < Rewards.NextRow) ShowCollected();
        else if (_rowNumber > Rewards.NextRow) ShowWatchVideoLocked();
        else ShowAdvertState();
    }
}
