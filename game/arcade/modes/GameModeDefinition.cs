using static ZazovaZido.HockeyConstants;

namespace ZazovaZido;

/// <summary>What a designer settles about an arcade mode: its tiers, who plays and where, its prizes and its look.</summary>
public sealed class GameModeDefinition
{
    /// <summary>A boss placed by hand, at a level counted from 0 within its tier.</summary>
    public sealed record ManualBossLevelEntry(int Tier, int LevelIndex);

    /// <summary>Characters who can be won from a tier on.</summary>
    public sealed record TierPlayers(List<HockeyPlayerData> Players, int TierAvailableFrom);

    /// <summary>The name by which other modes require this one.</summary>
    public required string Name;

    /// <summary>Names the mode's record, and the mode in metrics.</summary>
    public required string SaveFileName;

    /// <summary>Raising these makes saved ladders draw their opponents, or only their rewards, anew.</summary>
    public int OpponentGenerationVersion, RewardGenerationVersion;

    /// <summary>The ladder's levels fill the tiers from the start up to, but without, the end.</summary>
    public int StartTier, EndTier;
    public int StartBossTier;

    /// <summary>Without one, the opponents play equally well after every match.</summary>
    public RivalForm? Form;
    public List<ManualBossLevelEntry> ManualBossLevels = [];

    /// <summary>Terms.</summary>
    public string Title = "", Description = "";
    public TeamList EligibleTeams = new();

    /// <summary>The team that the player's squad is put into.</summary>
    public HockeyTeamData SourcePlayerTeam = new();

    // Who may be in the squad; an empty list allows all.
    public List<ClassType> AllowedPlayerClasses = [];
    public List<OriginType> AllowedTypes = [];
    public List<RarityType> AllowedRarities = [];
    public List<PersonalityType> AllowedPersonalityTypes = [];

    /// <summary>Stadium scenes.</summary>
    public List<string> Locations = [];
    public List<GameModifier> GameModifiers = [];
    public string RequiredGameModeName = "";

    /// <summary>Counted from 1, unlike every other tier here.</summary>
    public int RequiredGameModeTier;
    public List<TierPlayers> RewardTierPlayers = [];

    public Color OutlineColor = Color.White;
    public Color BackgroundColor = Color.Black;
    public Color ForegroundPatternColor = Color.White;
    public Color ForegroundImageColor = Color.White;
    public Color TextBackgroundColor = Color.White;
    public Gradient TextBackgroundGradient = Gradient.White;

    /// <summary>The place behind its ladder, and a glimpse of it for its button.</summary>
    public Sprite? ProgressionBackgroundTexture, Poster;

    public string ModifierDescription =>
        string.Join('\n', GameModifiers.Select(modifier => Localisation.Format(modifier.Term, modifier.Factor)));

    /// <summary>The origins that the mode is limited to; none when it takes all.</summary>
    public IReadOnlyList<OriginType> OriginLimits => AllowedTypes.Contains(OriginType.All) ? [] : AllowedTypes;

    public bool Allows(HockeyPlayerData character) =>
        Admits(AllowedPlayerClasses, character.Class)
        && Admits(OriginLimits, character.ArcadeAttributes.Origin)
        && Admits(AllowedRarities, character.ArcadeAttributes.Rarity)
        && Admits(AllowedPersonalityTypes, character.ArcadeAttributes.Personality);

    /// <summary>The characters who can be won in a tier.</summary>
    public List<HockeyPlayerData> RewardPlayersAt(int tier) =>
        [.. RewardTierPlayers.Where(row => row.TierAvailableFrom <= tier).SelectMany(row => row.Players)];

    public void ApplyMatchGameModifiers(Rulebook rulebook)
    {
        foreach (float factor in Factors(ModifierField.MatchDuration)) rulebook.regulationPeriodDuration *= factor;
    }

    /// <summary>No kind of modifier acts on a whole team.</summary>
    public void ApplyTeamGameModifiers(TeamData team) { }

    /// <summary>Changes the player's ability in place, so that must be the match's own copy.</summary>
    public void ApplyPlayerGameModifiers(PlayerData player)
    {
        foreach (float factor in Factors(ModifierField.HP)) player.HP = Maths.RoundToInt(player.HP * factor);
        foreach (var level in (player.SpecialAbility as ArcadeSpecialAbility)?.GeneralLevels ?? [])
        {
            foreach (float factor in Factors(ModifierField.AbilityCooldown)) level.CooldownDuration *= factor;
        }
    }

    static bool Admits<T>(IReadOnlyList<T> allowed, T value) => allowed.Count == 0 || allowed.Contains(value);

    IEnumerable<float> Factors(ModifierField field) =>
        GameModifiers.Where(modifier => modifier.Modification == field).Select(modifier => modifier.Factor);
}
