using static ZazovaZido.SeasonPassData;

namespace ZazovaZido;

/// <summary>Dresses a screen in a season's colours, pictures and words, and presents its featured characters.</summary>
public sealed partial class ArcadeSeasonTheme : Component
{
    public bool InitialiseOnEnable = true;
    public Text? SeasonTitle, SeasonDescription, SeasonFeaturedCharacter;

    /// <summary>The images that take each of the season's colours.</summary>
    public readonly List<Image> BackgroundsColour = [], OutlinesColour = [], BackgroundPatternsColour = [],
        BackgroundDetailsColour = [], ForegroundDetailsColour = [], FadedBackgroundsColour = [], TextHighlightsColour = [];

    public Image? SeasonIcon, TopLeftAccent, TopRightAccent, BottomLeftAccent, BottomRightAccent;

    /// <summary>The season's place: all of it for a whole screen, or its middle for a button or a popup.</summary>
    public Image? Scenery, Poster;

    /// <summary>Without one it follows the running season.</summary>
    public SeasonPassData? OverrideSeasonData;

    SeasonPassData? _seasonData;
    SeasonColours? _defaultColours;

    /// <summary>Does nothing while the season is the one that it painted last.</summary>
    public void ColoriseAndPopulateElements()
    {
        var defaults = EnsureDefaultColours();
        var seasons = SeasonPassController.Instance;
        var season = seasons is null ? null : OverrideSeasonData ?? seasons.CurrentSeasonPass;
        if (season == _seasonData) return;
        _seasonData = season;

        Paint(season?.Colours ?? defaults);
        ShowPictures(season is null ? null : seasons!.GetThemeSprites(season));
        PresentCharacters();
        Localize();
    }

    public void Localize() => SeasonTitle?.Value = _seasonData is null ? "" : Localisation.Get(_seasonData.I2SeasonName);

    public SeasonColours EnsureDefaultColours() => _defaultColours ??= new(
        GetImageColour(BackgroundsColour), GetImageColour(OutlinesColour), GetImageColour(BackgroundPatternsColour),
        GetImageColour(BackgroundDetailsColour), GetImageColour(ForegroundDetailsColour),
        GetImageColour(FadedBackgroundsColour), GetImageColour(TextHighlightsColour));

    public static Color GetImageColour(List<Image> images) => images is [var first, ..] ? first.Color : Color.White;

    public static void SetImageColour(List<Image> images, Color colour)
    {
        foreach (var image in images) image.Color = colour;
    }

    public static void SetAccentSprite(Image? accent, Sprite? sprite)
    {
        accent?.Sprite = sprite;
        accent?.Owner.SetActive(sprite is not null);
    }

    protected override void Created() => Listen(Localisation.OnLanguageChanged, Localize);

    protected override void WhenEnabled()
    {
        if (InitialiseOnEnable) ColoriseAndPopulateElements();
    }

    /// <summary>Characters in the round come anew with each showing, from the first, and in the club's present kit.</summary>
    protected override void WhenDisabled()
    {
        if (MenuPlayerGenerator is not null || CycleFeaturedPlayers) _seasonData = null;
    }

    void Paint(SeasonColours colours)
    {
        SetImageColour(BackgroundsColour, colours.Backgrounds);
        SetImageColour(OutlinesColour, colours.Outlines);
        SetImageColour(BackgroundPatternsColour, colours.BackgroundPatterns);
        SetImageColour(BackgroundDetailsColour, colours.BackgroundDetails);
        SetImageColour(ForegroundDetailsColour, colours.ForegroundDetails);
        SetImageColour(FadedBackgroundsColour, colours.FadedBackgrounds);
        SetImageColour(TextHighlightsColour, colours.TextHighlights);
    }

    void ShowPictures(SeasonPassController.SeasonThemeSprites? sprites)
    {
        SetAccentSprite(SeasonIcon, sprites?.SeasonIcon);
        SetAccentSprite(TopLeftAccent, sprites?.TopLeftAccent);
        SetAccentSprite(TopRightAccent, sprites?.TopRightAccent);
        SetAccentSprite(BottomLeftAccent, sprites?.BottomLeftAccent);
        SetAccentSprite(BottomRightAccent, sprites?.BottomRightAccent);

        // These two are large, so only a screen that shows one loads it.
        if (Scenery is not null) SetAccentSprite(Scenery, SeasonPassController.LoadSprite(_seasonData?.SceneryResource));
        if (Poster is not null) SetAccentSprite(Poster, SeasonPassController.LoadSprite(_seasonData?.PosterResource));
    }
}
