/*
 * Shows the wait panel while the short-term reward is collected, and otherwise the state of its
 * advert, each time the base class calls Refresh.
 */
namespace ZazovaZido;

/// <summary>The small free reward that comes back every few hours.</summary>
public sealed class FreeRewardShortTerm : FreeRewardWidget
{
    public const string PlacementName = "FreeRewardShortTerm";

    public required SceneObject AvailableIn;
    public required Image Icon;

    public override FreeRewardConfiguration Configuration => Rewards.GetShortTermRewardConfiguration();
    public override string AdPlacementName => PlacementName;

    public void ShowAvailableIn() => ShowOnly(AvailableIn);

    public override void Refresh()
    {
        // During the wait this already describes the next reward, since taking one draws its
        // successor.
        Icon.Sprite = Describe();
        if (Rewards.HasShortTermRewardAvailable) ShowAdvertState();
        else ShowAvailableIn();
    }
}
