using ZazovaZido;

namespace TollmarkGames.RateAndShare;

/// <summary>The question for a rating. The back key means "not now".</summary>
public sealed class RatePromptMenu : Component
{
    /// <summary>The back key is this popup's before it is a menu's.</summary>
    protected override StepOrder Order => StepOrder.Services;

    public static void OnRateAppPressed()
    {
        OnNotNowPressed();
        RateAndShareManager.Instance?.RateApp();
    }

    public static void OnNotNowPressed() => RateAndShareManager.Instance?.HidePromptForRating();

    protected override void Step()
    {
        if (BackKey.Take()) OnNotNowPressed();
    }
}
