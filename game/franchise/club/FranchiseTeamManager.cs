using Nimbar.Cloud;
using Nimbar.Cloud.CloudSaveData;
using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>Owns the user's club: loads or founds it, and knows its kits, its colours and its packs.</summary>
public sealed partial class FranchiseTeamManager : Singleton<FranchiseTeamManager>
{
    const int DefaultContracts = 2;

    static readonly int[] DefaultThresholds = [55, 65, 75, 85];

    public required HockeyTeamData BaseTeam;
    public required HockeyPlayerData BasePlayer;

    /// <summary>Its first team holds every card's player, beginning with the starting squad.</summary>
    public required HockeyTeamList TeamSource;
    public PlayerSearchList? SearchData;
    public PackSpecification? PackDefinitions;

    /// <summary>Names of key-values; the lists are for Bronze, Silver, Gold and Legendary.</summary>
    public string EconomyPackSizeKey = "";
    public required string[] ContractsKey, ThresholdKey;
    public required string[] KitTextureNames, AwayKitTextureNames;

    /// <summary>The last is never the first colour of a new club.</summary>
    public required Color[] TeamColours;
    public required KitClash.ColorGroup[] ClashGroups;
    public bool DisableTutorials = true;

    Franchise? _franchise;
    EconomyPackSettings? _packSettings;

    /// <summary>The club has just been founded, and its owner hasn't named it yet.</summary>
    public bool NeedsInitialEdit { get; set; }

    /// <summary>The navigator of the front end, while that is loaded.</summary>
    public MenuNavigation? MenuNavigation => MenuNavigation.Instance;

    /// <summary>Don't keep it: a reload makes a new one.</summary>
    public Franchise GetFranchise() => _franchise ?? LoadOrCreateFranchise();

    public Franchise LoadOrCreateFranchise(string? filename = null)
    {
        _franchise = new() { OriginalSource = TeamSource, BasePlayer = BasePlayer };
        Log.Info("Created franchise");
        NeedsInitialEdit = !_franchise.Load(filename);
        if (NeedsInitialEdit) Found(_franchise);
        else Repair(_franchise);
        ObjectiveManager.Instance?.SetReadyToSave();
        return _franchise;
    }

    public string? GetKitTextureName(int kitIndex) => KitTextureNames.ElementAtOrDefault(kitIndex);
    public string? GetAwayKitTextureName(int kitIndex) => AwayKitTextureNames.ElementAtOrDefault(kitIndex);
    public KitClash.ColorGroup GetClashGroup(int colourIndex) => ClashGroups.ElementAtOrDefault(colourIndex);

    public Color GetColour(int colourIndex)
    {
        if (colourIndex < 0 || colourIndex >= TeamColours.Length) return Color.Black;
        if (TeamColours[colourIndex].A < 1)
        {
            Log.Info("Colour is transparent");
            TeamColours[colourIndex] = TeamColours[colourIndex] with { A = 1 };
        }
        return TeamColours[colourIndex];
    }

    public EconomyPackSettings GetEconomyPackSettings() => _packSettings ??= ReadPackSettings();

    protected override void Established() => Listen(DataObjectManager.OnDataObjectsReloaded, OnReloadCloudSaveRequired);

    void OnReloadCloudSaveRequired() => LoadOrCreateFranchise();

    void Found(Franchise club)
    {
        SetInitialTeamInfo(club.TeamInfo);
        club.GenerateStartingSquad();
        club.SetStrategyFromTeamData();
    }

    void Repair(Franchise club)
    {
        Log.Info("Loaded existing franchise.");
        club.GenerateStartingSquad();
        foreach (var card in club.Squad) card.InitializeCard(TeamSource);
        if (club.Strategy?.PowerPlay?.Unlocked is not { Count: > 0 }) club.SetStrategyFromTeamData();
        club.Data.RewardPackSlots ??= new();
        club.Data.Tutorials ??= new();
        foreach (var card in club.Squad.Concat(club.Cards))
        {
            card.FixCard(TeamSource);

            // Older clubs have defenders, for whom the line has no place.
            card.Position = card.Position.InLine();
        }

        // Others on this computer know its owner by it.
        CloudServices.GamerName = club.TeamInfo.TeamName;

        // The ratings may have changed since they were stored.
        club.Squad.RecalculateAverages();
        ObjectiveManager.Instance?.Load();
    }

    void SetInitialTeamInfo(FranchiseTeamInfo info)
    {
        info.KitSelection = Rng.Range(0, KitTextureNames.Length);
        info.PrimaryColourIndex = Rng.Range(0, TeamColours.Length - 1);
        info.SecondaryColourIndex = Rng.Range(0, TeamColours.Length);
        string code = Nimbar.Platform.Localization.CountryCode is { Length: > 0 } device
            ? device
            : Localisation.CurrentCulture.Name;
        info.HomeRegion = code[Math.Max(code.Length - 2, 0)..] switch
        {
            "RU" => FranchiseTeamInfo.Region.Russia,
            "CZ" or "DE" or "GB" or "FR" or "SK" or "SE" => FranchiseTeamInfo.Region.Europe,
            _ => FranchiseTeamInfo.Region.NorthAmerica,
        };
    }

    EconomyPackSettings ReadPackSettings()
    {
        var settings = new EconomyPackSettings();
        int size = EconomyPackSizeKey.Length > 0 ? KeyValues.GetKeyValue(EconomyPackSizeKey, -1) : -1;
        if (size >= 0) settings.PackSize = size;
        else Log.Info($"Can't find key-value for {EconomyPackSizeKey}, defaulting to {settings.PackSize}");

        foreach (var (place, threshold) in DefaultThresholds.Index())
        {
            int rarity = (int)Card.Rarity.Bronze + place;
            settings.StartingContracts[rarity] = KeyValues.GetKeyValue(ContractsKey[place], DefaultContracts);
            settings.RarityThreshold[rarity] = KeyValues.GetKeyValue(ThresholdKey[place], threshold);
        }
        return settings;
    }
}
