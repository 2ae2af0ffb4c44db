using Nimbar.Economy;
using Nimbar.Helpers;
using Nimbar.Types;
using static Nimbar.Native.Analytics.Beaconry;

namespace Nimbar.Analytics;

/// <summary>The front of the analytics, which learn the names in <see cref="BeaconryData"/> at their first use.</summary>
public static class Beaconry
{
    public enum GameplayEndMode { Success, Fail, Quit }
    public enum AdvertType { Interstitial, Rewarded }
    public enum MessageUrgencyLevel { None, Low, Medium, High, Critical }
    public enum ImmediateSendUrgencyLevel { OnlyCritical, HighAndAbove, MediumAndAbove, All }

    /// <summary>A way through several steps, from which players may drop out.</summary>
    public sealed class Funnel : IDisposable
    {
        // The library may know a funnel by the address of its name.
        readonly NativeUTF8String name;
        bool hasEnded;

        internal Funnel(string funnelName)
        {
            name = new(funnelName);
            nmBeaconry_logFunnelStart(name);
        }

        public void LogStep(string stepName, int stepIndex, string? metaData) =>
            nmBeaconry_logFunnelStep(name, stepName, stepIndex, metaData);

        public void LogEnd()
        {
            if (hasEnded) return;
            hasEnded = true;
            using (name) nmBeaconry_logFunnelEnd(name);
        }

        public void Dispose() => LogEnd();
    }

    /// <summary>Some figures of the player's progress at one moment.</summary>
    public sealed class Snapshot : IDisposable
    {
        bool hasEnded;

        internal Snapshot(int userProgress) => nmBeaconry_snapshotUserDataStart(userProgress);

        public void SetData(string dataName, float value) => nmBeaconry_snapshotUserDataValue(dataName, value);

        public void End()
        {
            if (hasEnded) return;
            hasEnded = true;
            nmBeaconry_snapshotUserDataEnd();
        }

        public void Dispose() => End();
    }

    sealed class Setup
    {
        public Setup()
        {
            if (BeaconryData.Instance is not { } data) return;
            var goals = data.UsageGoals;
            var lights = data.DashboardLights;
            var funnels = data.Funnels;
            var entries = data.SnapshotEntries;
            nmBeaconry_setupUsageGoals([.. goals.Select(goal => goal.Name)], [.. goals.Select(goal => goal.Index)]);
            nmBeaconry_setupDashboardLights([.. lights.Select(light => light.Name)],
                [.. lights.Select(light => light.Index)], [.. lights.Select(light => (int)light.Page)]);
            nmBeaconry_setupFunnels([.. funnels.Select(funnel => funnel.Name)],
                [.. funnels.Select(funnel => funnel.Index)], [.. funnels.Select(funnel => (int)funnel.Page)]);
            nmBeaconry_setupSnapshotEntries([.. entries.Select(entry => entry.Name)], [.. entries.Select(entry => entry.Index)]);
        }
    }

    /// <summary>Off until the player has agreed.</summary>
    public static bool Enabled
    {
        get => After<Setup>.Call(nmBeaconry_getEnabled);
        set => After<Setup>.Call(() => nmBeaconry_setEnabled(value));
    }

    public static TimeSpan DataSendInterval
    {
        set => After<Setup>.Call(() => nmBeaconry_setDataSendInterval((int)value.TotalSeconds));
    }

    public static ImmediateSendUrgencyLevel ImmediateUrgencyLevel
    {
        set => After<Setup>.Call(() => nmBeaconry_setImmediateSendUrgencyLevel((int)value));
    }

    public static void LogCoreGameplayStart(string gameModeName, string difficultyName) =>
        After<Setup>.Call(() => nmBeaconry_logCoreGameplayStart(gameModeName, difficultyName));

    public static void LogCoreGameplayEnd(int resultValue1, int resultValue2, GameplayEndMode endMode) =>
        After<Setup>.Call(() => nmBeaconry_logCoreGameplayEnd(resultValue1, resultValue2, (int)endMode));

    public static void LogOwnAdViewed(string locationName, string advertName) =>
        After<Setup>.Call(() => nmBeaconry_logOwnAdViewed(locationName, advertName));

    /// <summary>The library has no report of its own for a selection.</summary>
    public static void LogOwnAdSelected(string locationName, string advertName) => LogOwnAdViewed(locationName, advertName);

    public static void LogMonetisationAdvertViewed(AdvertType advertType, string locationName, Currency? currency) =>
        After<Setup>.Call(() =>
            nmBeaconry_logMonetisationAdvertViewed((int)advertType, locationName, currency?.ID, BalanceOf(currency)));

    public static void LogMonetisationAdvertUnavailable(AdvertType advertType, string locationName, Currency? currency) =>
        After<Setup>.Call(() =>
            nmBeaconry_logMonetisationAdvertUnavailable((int)advertType, locationName, currency?.ID, BalanceOf(currency)));

    public static void LogUsageGoal(string usageGoalName) => After<Setup>.Call(() => nmBeaconry_logUsageGoal(usageGoalName));

    public static void LogDashboardLight(string dashboardLightName) =>
        After<Setup>.Call(() => nmBeaconry_logDashboardLight(dashboardLightName));

    public static Funnel LogFunnelStart(string funnelName) => After<Setup>.Call(() => new Funnel(funnelName));
    public static Snapshot SnapshotUserDataStart(int userProgress) => After<Setup>.Call(() => new Snapshot(userProgress));

    public static void LogClientSideOfferViewed(int offerID, string location) =>
        After<Setup>.Call(() => nmBeaconry_logClientSideOfferViewed(offerID, location));

    public static void LogClientSideOfferAccepted(int offerID, string location) =>
        After<Setup>.Call(() => nmBeaconry_logClientSideOfferAccepted(offerID, location));

    static int BalanceOf(Currency? currency) => unchecked((int)(currency?.Balance ?? 0));
}
