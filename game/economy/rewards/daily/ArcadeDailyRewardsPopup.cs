namespace ZazovaZido;

/// <summary>Shows what the rewards of the day are, but not how much, and offers the advert that earns them.</summary>
public sealed class ArcadeDailyRewardsPopup : Component
{
    public required DailyRewardsController DailyRewardsController;
    public required List<SceneObject> RewardContainers;
    public required Button WatchAdButton;

    /// <summary>By the type of reward.</summary>
    public required Template[] RewardPrefabs;

    readonly List<ArcadeRewardInfo> _widgets = [];

    public void OnWatchAdPressed()
    {
        WatchAdButton.Interactable = false;
        DailyRewardsController.ShowAd();
    }

    public void OnClosePressed() => DailyRewardsController.ClosePopup();

    protected override void WhenEnabled()
    {
        WatchAdButton.Interactable = true;
        foreach (var (reward, place) in DailyRewardsController.Data.Rewards.Zip(RewardContainers)) PopulateInfo(place, reward);
    }

    protected override void WhenDisabled()
    {
        foreach (var widget in _widgets) widget.Owner.DestroyNow();
        _widgets.Clear();
    }

    void PopulateInfo(SceneObject place, GameMode.Reward reward)
    {
        var widget = ArcadeRewardInfo.Create(RewardPrefabs, reward, place);
        widget.Amount = "";
        _widgets.Add(widget);
    }
}
