using Nimbar.Cloud.CloudSaveData;

namespace ZazovaZido;

/// <summary>Keeps the player's way through the seasons, and follows the calendar.</summary>
public sealed partial class SeasonPassController : Singleton<SeasonPassController>
{
    public sealed record SeasonThemeSprites(
        Sprite? SeasonIcon, Sprite? TopLeftAccent, Sprite? TopRightAccent, Sprite? BottomLeftAccent, Sprite? BottomRightAccent);

    public const string kDefaultSaveDataName = "seasonprogress";

    public SeasonPassCollection? SeasonCollection;

    /// <summary>The record has been saved or loaded. Loading replaces it, so nobody may keep a part of it across this.</summary>
    public readonly Event OnDataChange = new();
    public readonly SeasonChangeEvent OnSeasonChange = new();

    readonly HeldRecord<SeasonPassSaveData> _record = new();
    readonly Dictionary<SeasonPassData, SeasonThemeSprites> ThemeSprites = [];

    public SeasonPassSaveData Data => _record.Data;
    public SeasonPassEntry? CurrentSeasonPassEntry => SeasonCollection?.CurrentSeasonPassEntry;
    public SeasonPassEntry? NextSeasonPassEntry => SeasonCollection?.NextSeasonPassEntry;
    public SeasonPassEntry? LastSeasonPassEntry => SeasonCollection?.LastSeasonPassEntry;
    public SeasonPassData? CurrentSeasonPass => CurrentSeasonPassEntry?.SeasonPass;

    /// <summary>Null only between seasons: it is made when it is first asked for.</summary>
    public SeasonProgressSaveData? CurrentSeasonProgressData
    {
        get
        {
            var entry = CurrentSeasonPassEntry;
            if (Data.EnsureSeason(entry)) Save();
            return Data[entry];
        }
    }

    /// <summary>False when the user has no record yet; he then has the defaults, which the next save stores.</summary>
    public bool Load(string? filename = null)
    {
        bool wasStored = _record.Load(filename ?? kDefaultSaveDataName);
        if (SeasonCollection is not null) Data.FitTo(SeasonCollection);
        if (string.IsNullOrEmpty(Data.PreviousSeasonID)) Data.TurnToUnpaidSeason(SeasonCollection);
        if (Data.EnsureSeason(CurrentSeasonPassEntry) && wasStored) Save(filename);
        Announce();
        return wasStored;
    }

    /// <summary>True when the record was stored. If the store holds a newer one, that replaces the changes.</summary>
    public bool Save(string? filename = null)
    {
        bool isStored = _record.Save(reload: () => Load(filename));
        Announce();
        return isStored;
    }

    /// <summary>Adds to the stars of the season that the record stands in, and saves.</summary>
    public void AddRewardStars(long stars) =>
        ChangeForGood(() => Data[SeasonCollection?[Data.CurrentSeasonID] ?? CurrentSeasonPassEntry]?.AddStars(stars));

    public void Clear()
    {
        Data.Collection.Clear();
        Save();
    }

    /// <summary>This record never waits for a signal before it is saved.</summary>
    public void SetReadyToSave() { }

    public SeasonThemeSprites GetThemeSprites(SeasonPassData season)
    {
        if (ThemeSprites.TryGetValue(season, out var sprites)) return sprites;
        var accents = season.Accents;
        ThemeSprites[season] = new(LoadSprite(season.SeasonLogoResource), LoadSprite(accents.TopLeft),
            LoadSprite(accents.TopRight), LoadSprite(accents.BottomLeft), LoadSprite(accents.BottomRight));
        return ThemeSprites[season];
    }

    public static Sprite? LoadSprite(string? name) => string.IsNullOrEmpty(name) ? null : new($"Sprites/{name}");

    protected override void Established()
    {
        Listen(DataObjectManager.OnDataObjectsReloaded, () => Load());
        Listen(SeasonLevelBonusCurrency.OnBalanceChange, OnLevelBonusChange);
        Load();
    }

    protected override void Step()
    {
        CheckForSeasonChange();
        CheckForPassPurchase();
        CheckForBonusLevelPurchases();
    }

    void CheckForSeasonChange()
    {
        // A match counts for the season in which it began.
        if (MatchLoader.Instance is { IsResultDue: true }) return;

        var current = CurrentSeasonPassEntry;
        if (current?.SafeID != Data.CurrentSeasonID) ChangeSeason(current);
    }

    void ChangeSeason(SeasonPassEntry? current)
    {
        var previous = SeasonCollection?[Data.CurrentSeasonID];
        string? id = current?.SafeID;
        ChangeForGood(() =>
        {
            if (Data.CurrentSeasonID == id) return;
            if (!string.IsNullOrEmpty(Data.CurrentSeasonID)) Data.PreviousSeasonID = Data.CurrentSeasonID;
            Data.CurrentSeasonID = id;

            // A device whose clock is ahead may have ended the running season, which must not be wound up here.
            if (Data.PreviousSeasonID == id) Data.TurnToUnpaidSeason(SeasonCollection);
        });
        OnSeasonChange.Raise(previous, current);
    }

    /// <summary>Saves a change that must not be lost: when a newer record replaces it, it is made in that one too.</summary>
    void ChangeForGood(Action change)
    {
        const int Tries = 2;
        Data.EnsureSeason(CurrentSeasonPassEntry);
        change();
        for (int tried = 0; tried < Tries; tried++)
        {
            var changed = Data;
            Save();
            if (Data == changed) return;
            change();
        }
        Announce();
    }

    void Announce()
    {
        EnergyController.Instance!.IsExpanded = Data[CurrentSeasonPassEntry] is { EliteTrackUnlocked: true };
        OnDataChange.Raise();
    }
}

/// <summary>Tells of the season that ran until now and of the one that runs from now on; either may be none.</summary>
public sealed class SeasonChangeEvent : Event<SeasonPassEntry?, SeasonPassEntry?>;
