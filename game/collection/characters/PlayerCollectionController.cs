using Nimbar.Cloud.CloudSaveData;

namespace ZazovaZido;

/// <summary>The user's characters: their levels as the inventory has them, and the squad of the active game mode.</summary>
public sealed partial class PlayerCollectionController : Singleton<PlayerCollectionController>
{
    /// <summary>Shards are held back until a character is above this level.</summary>
    public const int kMinShardsPlayerLevel = 2;

    public const int GoalieID = 0, NoPlayer = -1;

    public required PlayerList CollectionPlayersReference;
    public required RewardGenerator RewardGenerator;
    public string SaveFileName = "PlayerCollection";
    public string[] StarterPlayerNames = ["Goalie", "Viking", "Roman", "Ninja", "Pirate"];
    public Color[] RarityColours = [];

    /// <summary>Of a token bar: too few for the next level, enough, and at the highest level.</summary>
    public Color[] PlayerSliderColours = [];
    public Curve? AttributesLevelCurve;
    public List<Sprite> CharacterImages = [];

    /// <summary>Whom a menu has chosen to show, and whether for an upgrade rather than for his unlock.</summary>
    public int SelectedPlayerID = NoPlayer;
    public bool SelectedToUpgrade;

    readonly HeldRecord<SaveData> _saveData = new();
    readonly Dictionary<string, Sprite?> _skinPortraits = [];

    /// <summary>Working copies of the definitions. They are replaced when the user's records are reloaded.</summary>
    public List<HockeyPlayerData> CollectionPlayers { get; private set; } = [];
    public PlayerKeyValues PlayerKeyValues => PlayerKeyValues.Current;

    public GameMode? ActiveGameMode { get; private set; }
    public HockeyTeamData? ActiveTeamData { get; private set; }
    public int ActiveGameModeCompatiblePlayerCount { get; private set; }

    public int LastActiveGameModeIndex
    {
        get => Record.LastActiveGameModeIndex;
        set
        {
            Record.LastActiveGameModeIndex = value;
            Save();
        }
    }

    SaveData Record => _saveData.Data;
    IEnumerable<HockeyPlayerData> Skaters => CollectionPlayers.Skip(1);

    /// <summary>False when the user has no record yet; he then has the defaults, which the next save stores.</summary>
    public bool Load(string? filename = null) => _saveData.Load(filename ?? SaveFileName);

    /// <summary>True when the record was stored. If the store holds a newer one, that replaces the changes.</summary>
    public bool Save(string? filename = null) => _saveData.Save(reload: () => Load(filename));

    public HockeyPlayerData? GetCollectionPlayerFromID(int playerID) =>
        CollectionPlayers.Find(character => character.PlayerId == playerID);

    public List<HockeyPlayerData> GetGoalieLessPlayerCollection() => [.. Skaters];

    /// <summary>How many more fitting characters have to be signed before the mode can be played.</summary>
    public int CountMissingCharacters(GameMode gameMode) =>
        Math.Max(0, GameMode.SkatersInASquad - GetGameModeCompatiblePlayers(gameMode).Count);

    public List<HockeyPlayerData> GetGameModeCompatiblePlayers(GameMode gameMode)
    {
        var characters = GetGoalieLessPlayerCollection();
        gameMode.FilterGameModeCharacters(characters, removeLocked: true);
        return characters;
    }

    /// <summary>Equals keep their order.</summary>
    public static void SortPlayerListHighestLevelFirst(List<HockeyPlayerData> players)
    {
        HockeyPlayerData[] sorted = [.. players.OrderByDescending(character => character.ArcadeAttributes.Level)];
        players.Clear();
        players.AddRange(sorted);
    }

    public int GetNumUnlockedPlayers() => GetNumPlayersAboveLevel(0);
    public int GetNumPlayersAboveLevel(int level) => Skaters.Count(character => character.ArcadeAttributes.Level > level);

    public int GetOverallPlayerRating() =>
        Skaters.Where(character => !IsLocked(character)).Sum(character => character.GetOverallPlayerRating());

    public Color GetRarityColour(HockeyConstants.RarityType rarity) => RarityColours[(int)rarity];

    public static bool IsLocked(HockeyPlayerData character) => character.ArcadeAttributes.Level <= 0;
    public bool IsMaxed(HockeyPlayerData character) => character.ArcadeAttributes.Level >= PlayerKeyValues.MaxPlayerLevel;

    public static string PortraitName(string uniqueName) => $"PlayerCard_{uniqueName}";

    public Sprite? GetSpriteFromPlayerUniqueName(string name, SkinType skinType = SkinType.None)
    {
        string portrait = PortraitName(name);
        if (skinType == SkinType.None) return CharacterImages.Find(image => image.Name == portrait);

        string path = $"Sprites/{portrait}_{skinType}";
        if (_skinPortraits.TryGetValue(path, out var known)) return known;
        var sprite = Assets.LoadFile<Texture>(path) is null ? null : new Sprite(path);
        _skinPortraits[path] = sprite;
        return sprite;
    }

    public Sprite? GetSpriteFromPlayerID(int playerID, SkinType skinType = SkinType.None) =>
        GetCollectionPlayerFromID(playerID) is { } character
            ? GetSpriteFromPlayerUniqueName(character.UniqueName, skinType)
            : null;

    /// <summary>Makes the mode the active one and builds its team. An empty place of the squad stays empty in the team.</summary>
    public void SetupTeamDataForGameModeSquad(GameMode gameMode)
    {
        ActiveGameMode = gameMode;
        ActiveTeamData = gameMode.SourcePlayerTeam.Copy();
        var compatible = GetGameModeCompatiblePlayers(gameMode);
        ActiveGameModeCompatiblePlayerCount = compatible.Count;

        int[] squad = gameMode.Data.SquadPlayerIDs;
        ChooseForSquad(squad, compatible);
        for (int slot = 0; slot < squad.Length; slot++)
            ActiveTeamData.PlayerData[slot] = GetCollectionPlayerFromID(squad[slot])!;
    }

    public bool HasUsedPlayerInSquad(int playerId) => Record.UsedPlayerIds.Contains(playerId);

    public void SetPlayerUsedInSquad(int playerId)
    {
        if (HasUsedPlayerInSquad(playerId)) return;
        Record.UsedPlayerIds.Add(playerId);
        Save();
    }

    protected override void Established()
    {
        OnReloadCloudSaveRequired();
        Listen(DataObjectManager.OnDataObjectsReloaded, OnReloadCloudSaveRequired);
    }

    void OnReloadCloudSaveRequired()
    {
        CollectionPlayers = [.. CollectionPlayersReference.Players.Select(definition => definition.Copy())];
        AddStarterCharacters();
        for (int index = 1; index < CollectionPlayers.Count; index++) LevelCollectionPlayerAtIndex(index);
        Load();
        SelectedPlayerID = NoPlayer;
        SelectedToUpgrade = false;
    }

    /// <summary>
    /// Fills a first squad with the best. Later only those are replaced who were lost with a damaged save, or to an update.
    /// </summary>
    void ChooseForSquad(int[] squad, List<HockeyPlayerData> compatible)
    {
        bool isFirst = squad[0] == NoPlayer;
        squad[0] = GoalieID;
        SortPlayerListHighestLevelFirst(compatible);
        for (int slot = 1; slot < squad.Length; slot++)
        {
            bool isLost = squad[slot] != NoPlayer && !compatible.Exists(character => character.PlayerId == squad[slot]);
            if (!isFirst && !isLost) continue;
            squad[slot] = compatible.Find(candidate => !squad.Contains(candidate.PlayerId))?.PlayerId ?? NoPlayer;
            if (squad[slot] != NoPlayer) SetPlayerUsedInSquad(squad[slot]);
        }
    }
}
