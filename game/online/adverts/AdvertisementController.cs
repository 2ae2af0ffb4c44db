namespace ZazovaZido;

/// <summary>Will show adverts at their placements. No scene holds one yet, and it knows no placement.</summary>
public sealed class AdvertisementController : Singleton<AdvertisementController>
{
    public bool IsAdShowing => false;

    public void EvaluateAdAvailable(string placement, float progress) { }
    public bool ShouldShowAd(string placement, float progress, bool allowConsentPrompt) => false;
    public bool ShowAd(string placement, string location, bool allowConsentPrompt) => false;
}
