using static ZazovaZido.HockeyConstants;

namespace ZazovaZido;

/// <summary>What a season looks like, what its objectives ask for and give, and what its two tracks pay.</summary>
public sealed partial class SeasonPassData
{
    /// <summary>The names of the pictures for a screen's corners.</summary>
    public sealed record SeasonAccents(
        string? TopLeft = null, string? TopRight = null, string? BottomLeft = null, string? BottomRight = null);

    public sealed record SeasonColours(Color Backgrounds, Color Outlines, Color BackgroundPatterns,
        Color BackgroundDetails, Color ForegroundDetails, Color FadedBackgrounds, Color TextHighlights);

    public required string Name;
    public string I2SeasonName = "", I2Description = "";

    /// <summary>The description names the stars that the featured character takes, rather than him.</summary>
    public bool UseMilestoneI2Replacement;
    public string? SeasonLogoResource, SceneryResource, PosterResource;
    public SeasonAccents Accents = new();
    public SeasonColours Colours = new(Color.White, Color.White, Color.White, Color.White, Color.White, Color.White, Color.White);

    /// <summary>What objectives may ask the player to play with, or in.</summary>
    public List<int> FeaturedPlayerIds = [];
    public List<string> FeaturedGameModeDefinitions = [], FeaturedLocations = [];
    public List<ClassType> KeywordClass = [];
    public List<OriginType> KeywordOrigin = [];
    public List<PersonalityType> KeywordPersonality = [];
    public List<ArcadeSpecialAbility.AbilityGroup> KeywordAbilityGroup = [];
    public List<Country> KeywordHomeCountry = [];

    /// <summary>How many objectives of each worth a day has, and a term.</summary>
    public int OneStarsPerDay, TwoStarsPerDay, ThreeStarsPerDay;
    public int OneStarsPerTerm, TwoStarsPerTerm, ThreeStarsPerTerm;

    /// <summary>In days. With 0 the season has no terms.</summary>
    public int TermDuration;

    /// <summary>The stars that a reward level needs in all; the first level is 1.</summary>
    public Curve RewardLevelProgression = Curve.Linear((1, 1), (100, 100));
    public SeasonRewardExchange[] NormalRewardExchanges = [];
    public SeasonRewardTrack BasicTrack = new() { NormalValue = 1 }, EliteTrack = new() { NormalValue = 2 };

    public int TotalStarsPerDay => OneStarsPerDay + 2 * TwoStarsPerDay + 3 * ThreeStarsPerDay
        + PerDayOfTerm(OneStarsPerTerm) + PerDayOfTerm(2 * TwoStarsPerTerm) + PerDayOfTerm(3 * ThreeStarsPerTerm);

    /// <summary>The characters of the elite track, who are the faces of the season.</summary>
    public int[] FeaturedRewardPlayerIDs =>
        [.. EliteTrack.MilestonePlayers.Select(milestone => milestone.MilestonePlayerId).Distinct()];

    int PerDayOfTerm(int stars) => TermDuration == 0 ? 0 : stars / TermDuration;
}
