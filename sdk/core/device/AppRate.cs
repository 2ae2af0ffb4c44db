using Nimbar.Helpers;
using static Nimbar.Native.Experience.AppRate;

namespace Nimbar.Experience;

/// <summary>The services' own prompt for a rating, set up from <see cref="AppRateData"/> at its first use.</summary>
public static class AppRate
{
    sealed class Setup
    {
        public Setup()
        {
            if (AppRateData.Instance is not { SupportEmail: not null } data) return;
            appRate_setup(data.SupportEmail, data.DismissDisableCount,
                data.SignificantEventCountInitialInstallFirstTime, data.SignificantEventCountInitialInstall,
                data.SignificantEventCountUpdateFirstTime, data.SignificantEventCountUpdate);
        }
    }

    public static bool HasShownAtLeastOnce => After<Setup>.Call(appRate_hasShownAtLeastOnce);

    /// <summary>Counts a good moment; true when it was the one to ask at.</summary>
    public static bool RaiseSignificantEvent() => After<Setup>.Call(appRate_raiseSignificantEvent);

    public static void DismissAppRate() => After<Setup>.Call(appRate_dismissAppRate);
    public static void ShowAppReviewPage() => After<Setup>.Call(appRate_showAppReviewPage);
    public static void ComposeSupportEmail() => After<Setup>.Call(appRate_composeSupportEmail);
}
