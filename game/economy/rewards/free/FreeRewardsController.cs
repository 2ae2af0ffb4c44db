using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;
using Nimbar.Networking;

namespace ZazovaZido;

/// <summary>
/// Keeps what the club may have for adverts: rows that are taken in order, and one small reward. Each of the two comes back
/// when a currency of its own has regenerated.
/// </summary>
public sealed partial class FreeRewardsController : Singleton<FreeRewardsController>
{
    /// <summary>The rewards of which a row offers one.</summary>
    public sealed record FreeRewardConfigurationSet(List<FreeRewardConfiguration> Configuration);

    /// <summary>The names of the class and of its fields are a format.</summary>
    [Serializable]
    public sealed class ProgressData : IDataObject
    {
        /// <summary>The last row that has been taken, if any.</summary>
        public int? CurrentCompletedRow;

        /// <summary>Which reward of its set each row offers.</summary>
        public int[]? RandomEntryIndices;
        public int DaysSinceInstallWhenPopupLastShown;
        public Pack.PackType CurrentPackType = Pack.PackType.Club;
        public bool ShortTermRewardFirstTimeInitialised, ShortTermRewardCollected;
        public string? ShortTermRewardName;
        public int DailySpecialPackPopupLastShown = -1;

        public void InitialiseToDefaults(object? parentObject) { }
    }

    public const string kFilename = "FreeRewards";

    /// <summary>One set for each row.</summary>
    public required List<FreeRewardConfigurationSet> Configurations;
    public required FreeRewardConfiguration ShortTermFreeContractsConfiguration, ShortTermFreeTrainingConfiguration;

    readonly HeldRecord<ProgressData> _progress = new();

    /// <summary>These two stand at 1 while all is there to be taken.</summary>
    public static Currency RowsCurrency => EconomyController.Instance!.GetFreeRewardsAvailableCurrency()!;
    public static Currency ShortTermCurrency => EconomyController.Instance!.GetShortTermFreeRewardsAvailableCurrency()!;

    public ProgressData Progress => _progress.Data;
    public int RewardRowCount => Configurations.Count;
    public Pack.PackType PackType => Progress.CurrentPackType;

    /// <summary>The row whose turn it is; after the last, their number.</summary>
    public int NextRow => Progress.CurrentCompletedRow + 1 ?? 0;
    public bool HasRewardsAvailable => NextRow < RewardRowCount;
    public bool HasAllRewardsAvailable => Progress.CurrentCompletedRow is null;
    public bool HasShortTermRewardAvailable => !Progress.ShortTermRewardCollected;

    public static bool IsAdAvailable(string placement)
    {
        if (AdvertisementController.Instance is not { } adverts) return false;
        adverts.EvaluateAdAvailable(placement, progress: 0);
        return adverts.ShouldShowAd(placement, progress: 0, allowConsentPrompt: true) && Reachability.IsReachable;
    }

    public bool HasCurrencyRewardAvailable(Currency currency) =>
        HasShortTermCurrencyRewardAvailable(currency) || HasLongTermCurrencyRewardAvailable(currency);

    public bool HasShortTermCurrencyRewardAvailable(Currency currency) =>
        HasShortTermRewardAvailable && GetShortTermRewardConfiguration().Payment?.Currency == currency;

    public bool HasLongTermCurrencyRewardAvailable(Currency currency) =>
        Enumerable.Range(0, RewardRowCount).Skip(NextRow)
            .Any(row => GetRewardRowConfiguration(row).Payment?.Currency == currency);

    public FreeRewardConfiguration GetRewardRowConfiguration(int row) =>
        Configurations[row].Configuration[Progress.RandomEntryIndices![row]];

    public FreeRewardConfiguration GetShortTermRewardConfiguration()
    {
        string? name = Progress.ShortTermRewardName;
        if (name == ShortTermFreeTrainingConfiguration.EconomyName) return ShortTermFreeTrainingConfiguration;
        if (name == ShortTermFreeContractsConfiguration.EconomyName) return ShortTermFreeContractsConfiguration;
        Log.Error("Unable to match short term config name");
        return ShortTermFreeTrainingConfiguration;
    }

    /// <summary>Says what is to be paid, or null when all rows are taken. The first row starts the wait for new ones.</summary>
    public FreeRewardConfiguration? TakeNextRow()
    {
        if (!HasRewardsAvailable) return null;
        if (HasAllRewardsAvailable) RowsCurrency.DeductCurrency(1);
        int row = NextRow;
        Progress.CurrentCompletedRow = row;
        return GetRewardRowConfiguration(row);
    }

    /// <summary>Says what is to be paid, and draws the reward that comes after the wait.</summary>
    public FreeRewardConfiguration TakeShortTermReward()
    {
        var taken = GetShortTermRewardConfiguration();
        Progress.ShortTermRewardCollected = true;
        ShortTermCurrency.DeductCurrency(1);
        ResetShortTermProgress();
        return taken;
    }

    /// <summary>What the record lacks is drawn, also when it comes from another device or user.</summary>
    public void Load()
    {
        _progress.Load(kFilename);
        if (!HasEntryForEveryRow()) ResetProgress();
        if (Progress.ShortTermRewardFirstTimeInitialised) return;
        ResetShortTermProgress();
        Progress.ShortTermRewardFirstTimeInitialised = true;
        Save();
    }

    /// <summary>True when the record was stored. If the store holds a newer one, that replaces the changes.</summary>
    public bool Save() => _progress.Save(reload: Load);

    protected override void Established() => Listen(DataObjectManager.OnDataObjectsReloaded, Load);
    protected override void Started() => Load();

    protected override void Step()
    {
        if (!HasAllRewardsAvailable && RowsCurrency.Balance == 1)
        {
            ResetProgress();
            Progress.CurrentCompletedRow = null;
        }
        if (Progress.ShortTermRewardCollected && ShortTermCurrency.Balance == 1) Progress.ShortTermRewardCollected = false;
    }

    bool HasEntryForEveryRow() => Progress.RandomEntryIndices is { } entries && entries.Length >= RewardRowCount
        && Configurations.Zip(entries, (set, entry) => entry < set.Configuration.Count).All(fits => fits);
}
