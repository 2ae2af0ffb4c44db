namespace ZazovaZido;

/// <summary>Greets a new season, and offers a look at its rewards.</summary>
public sealed class ArcadeSeasonStartPopup : Component
{
    public required GameModeController GameModeController;

    public void OnContinuePressed() => GameModeController.FrontEndNavigation.ClosePopup();

    public void OnGotoRewardsPressed()
    {
        var menu = GameModeController.SeasonProgressMenu!;
        menu.Get<ArcadeSeasonProgress>()!.ForceShowRewards = true;
        GameModeController.FrontEndNavigation.NavigateForward(menu);
    }
}
