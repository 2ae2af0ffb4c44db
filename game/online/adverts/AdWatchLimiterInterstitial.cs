/*
 * Answers whether an interstitial may be shown now by collecting objections, where an empty list
 * means yes. ShouldShowAd wraps EvaluateInterstitialConditions in debug output. That method first
 * refreshes the two pauses from KeyValues, then gathers what speaks against the player and against
 * the watch history read from ClientSideMetricsController. The answer is not stored, so each call
 * judges afresh.
 */
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Decides whether an advert may interrupt the player: not a newcomer, not a buyer, and not often.</summary>
public sealed class AdWatchLimiterInterstitial : Component
{
    const int kSecondsPerMinute = 60;

    public bool IapDisablesInterstitial = true, RemoteSettingsDisableInterstitials = true;
    public float MinProgressBeforeEnabling = 14;

    /// <summary>Of time in the game.</summary>
    public int MinMinutesBetweenInterstitials = 3, MinMinutesBetweenRewardedAndInterstitial = 5;
    public bool ApplyMinCoreLoopsBetweenInterstitials;
    public int MinCoreLoopsBetweenInterstitials;

    /// <summary>What a rewarded advert counts towards the day's target.</summary>
    public float RelativeValueOfRewarded = 1.5f;
    public int TargetImpressionsPerDay = 3;
    public bool DebugOutputEnabled;

    public bool ShouldShowAd(float progressMeasure)
    {
        Remark($"Evaluating Whether to show Interstitial (GT:{ClientSideMetricsController.Instance?.GameUsageTime()})");
        bool isDue = EvaluateInterstitialConditions(progressMeasure);
        if (isDue) Remark("Should show interstitial");
        return isDue;
    }

    public bool EvaluateInterstitialConditions(float progressMeasure)
    {
        // The tuned values overwrite the fields, so from then on the fallback is the last tuned
        // value and not the one first configured.
        MinMinutesBetweenInterstitials = TunedMinutes("minSecsInterstitals", MinMinutesBetweenInterstitials);
        MinMinutesBetweenRewardedAndInterstitial =
            TunedMinutes("minSecsRewardNInterstitals", MinMinutesBetweenRewardedAndInterstitial);

        // The objections are gathered to the end instead of stopping at the first, so that the
        // debug output can name each reason.
        List<string> objections = [.. ObjectionsOfThePlayer(progressMeasure)];
        if (ClientSideMetricsController.Expected is { } usage) objections.AddRange(ObjectionsOfHistory(usage));
        else Remark("No Interstitials: Client side metrics instance is NULL");
        foreach (string objection in objections) Remark("No Interstitials: " + objection);
        return objections.Count == 0;
    }

    /// <summary>
    /// Key-values hold seconds, the fields minutes. The whole-number division drops the remainder:
    /// 200 seconds give 3 minutes, and 59 give 0.
    /// </summary>
    static int TunedMinutes(string key, int minutes) =>
        KeyValues.GetKeyValue(key, minutes * kSecondsPerMinute) / kSecondsPerMinute;

    IEnumerable<string> ObjectionsOfThePlayer(float progress)
    {
        if (IapDisablesInterstitial && InAppPurchase.HasCompletedAnyPurchase) yield return "User bought IAP";
        // The default of 1 leaves interstitials enabled when the key is missing; a value other
        // than 1 turns them off.
        if (RemoteSettingsDisableInterstitials && KeyValues.GetKeyValue("showInterstitialAdsGoogle", 1) != 1)
            yield return "Not enabled for platform via Economy values";
        if (progress < MinProgressBeforeEnabling) yield return $"User not make enough progress. Progress={progress}";
    }

    IEnumerable<string> ObjectionsOfHistory(ClientSideMetricsController usage)
    {
        int rewarded = usage.RewardedAdWatchesInLast24Hours(), interstitials = usage.InterstitialAdWatchesInLast24Hours();
        int coreLoops = usage.CoreLoopsTotal() - usage.InterstitialAdCoreLoopsLastWatched();
        Remark($"Rewarded Watched last 24 hours: {rewarded}");
        Remark($"Interstitials Watched last 24 hours: {interstitials}");
        Remark($"Core Loops since at Last Interstitial Watch: {coreLoops}");

        if (ApplyMinCoreLoopsBetweenInterstitials && coreLoops < MinCoreLoopsBetweenInterstitials)
            yield return "Not enough Core Loops between interstitials";
        // A pause of exactly the minimum still objects: with 3 minutes, 180 seconds of game time
        // are too few and 181 are enough.
        if (MinutesSince(usage.InterstitialAdGameTimeLastWatched()) <= MinMinutesBetweenInterstitials)
            yield return "Not enought time between interstitials";
        if (MinutesSince(usage.RewardedAdGameTimeLastWatched()) <= MinMinutesBetweenRewardedAndInterstitial)
            yield return "Not enought time between rewarded and interstitials";
        // With the defaults, one rewarded and one interstitial make 1.5 + 1 = 2.5, which is below
        // 3. Two rewarded alone make 3 and already object.
        if (RelativeValueOfRewarded * rewarded + interstitials >= TargetImpressionsPerDay)
        {
            yield return "Watched sufficient ads in last 24 hours. "
                + $"Rewarded Impressions={rewarded} Interstitial Impression={interstitials}";
        }

        double MinutesSince(double gameTime) => (usage.GameUsageTime() - gameTime) / kSecondsPerMinute;
    }

    void Remark(string text)
    {
        if (DebugOutputEnabled) Log.Info(text);
    }
}
