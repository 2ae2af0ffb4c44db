using static ZazovaZido.HockeyConstants;

namespace ZazovaZido;

/// <summary>One arcade mode as a player has it: its definition, his saved ladder, and the pairing of his next match.</summary>
public sealed partial class GameMode
{
    public const int kNumberOfPossibleRewards = 4, kNumberOfPossibleBossRewards = 5;
    public const int SkatersInASquad = kTeamPlayerCount - 1;

    /// <summary>Stands for the present tier where a tier is asked for.</summary>
    public const int PresentTier = -1;

    public readonly string SaveFileName;
    public ArcadeFixture Fixture;

    readonly GameModeTierData _tierData;
    readonly HeldRecord<SaveData> _saveData = new();

    public GameMode(GameModeDefinition definition, GameModeTierData tierData)
    {
        Definition = definition;
        _tierData = tierData;
        SaveFileName = definition.SaveFileName;
        Data.Tier = StartTier;
        Fixture = GenerateFixture(ArcadeFixture.HumanTeamID, awayID: 1, humanIsHome: true);
    }

    /// <summary>Loading replaces it.</summary>
    public SaveData Data => _saveData.Data;
    public GameModeDefinition Definition { get; }
    public bool HasFullSquad => !Data.SquadPlayerIDs.Contains(PlayerCollectionController.NoPlayer);
    public string GameModeDefinitionName => Definition.Name;
    public string MetricsName => Definition.SaveFileName;
    public string Title => Localisation.Get(Definition.Title);
    public string Description => Localisation.Get(Definition.Description);
    public TeamList EligibleTeams => Definition.EligibleTeams;
    public HockeyTeamData SourcePlayerTeam => Definition.SourcePlayerTeam;
    public List<ClassType> AllowedPlayerClasses => Definition.AllowedPlayerClasses;
    public List<OriginType> AllowedTypes => Definition.AllowedTypes;
    public List<RarityType> AllowedRarities => Definition.AllowedRarities;
    public List<PersonalityType> AllowedPersonalityTypes => Definition.AllowedPersonalityTypes;
    public int OpponentGenerationVersion => Definition.OpponentGenerationVersion;
    public int RewardGenerationVersion => Definition.RewardGenerationVersion;
    public int StartTier => Definition.StartTier;
    public int EndTier => Definition.EndTier;
    public int StartBossTier => Definition.StartBossTier;
    public List<GameModeDefinition.ManualBossLevelEntry> ManualBossLevels => Definition.ManualBossLevels;
    public string RequiredGameModeName => Definition.RequiredGameModeName;
    public int RequiredGameModeTier => Definition.RequiredGameModeTier;
    public List<string> Locations => Definition.Locations;
    public List<GameModeDefinition.TierPlayers> RewardTierPlayerIds => Definition.RewardTierPlayers;
    public Color OutlineColor => Definition.OutlineColor;
    public Color BackgroundColor => Definition.BackgroundColor;

    public Action<Rulebook> MatchGameModeModifiers => Definition.ApplyMatchGameModifiers;
    public Action<TeamData> TeamGameModeModifiers => Definition.ApplyTeamGameModifiers;
    public Action<PlayerData> PlayerGameModeModifiers => Definition.ApplyPlayerGameModifiers;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    /// <summary>False when the user has no record yet; he then has the defaults, which the next save stores.</summary>
    public bool Load(string? filename = null)
    {
        bool exists = _saveData.Load(filename ?? SaveFileName);
        if (Data.LevelCompleted.Count == 0) Data.Tier = StartTier;
        else if (IsReshaped) FitToLadder();
        Data.Tier = Math.Max(Data.Tier, StartTier);
        return exists;
    }

    /// <summary>True when the record was stored. If the store holds a newer one, that replaces the changes.</summary>
    public bool Save(string? filename = null) => _saveData.Save(reload: () => Load(filename));

    public void OnReloadCloudSaveRequired() => Load();

    /// <summary>Takes out of a list all who may not play in this mode.</summary>
    public void FilterGameModeCharacters(List<HockeyPlayerData> characters, bool removeLocked) =>
        characters.RemoveAll(character => !Definition.Allows(character) || removeLocked && character.ArcadeAttributes.Level <= 0);

    /// <summary>The keywords that the mode asks of a character, each followed by a space.</summary>
    public string GetAllowedPlayerAttributesString()
    {
        Enum[] keywords = [.. AllowedPlayerClasses, .. Definition.OriginLimits, .. AllowedRarities, .. AllowedPersonalityTypes];
        return string.Concat(keywords.Select(keyword => Localisation.Get(CharacterKeywords.TermOf(keyword)) + " "));
    }

    /// <summary>Says how many characters the player has yet to sign before he can play here; null for none.</summary>
    public string? DescribeMissingCharacters()
    {
        int missing = Collection.CountMissingCharacters(this);
        string keywords = GetAllowedPlayerAttributesString().TrimEnd();
        return missing == 0 ? null : Localisation.Format("ArcadeModeSelect/UnlocksWithCharacter", missing, keywords);
    }

    public HockeyTeamData TeamOf(OpponentInfo opponent) =>
        EligibleTeams.FindTeamById(opponent.TeamID) as HockeyTeamData
        ?? throw new ContentException($"The mode {GameModeDefinitionName} has lost its team {opponent.TeamID}.");
}
