using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>Makes the pieces of a screen that change with the season, and hands each to the screen's theme.</summary>
public sealed class SeasonLook
{
    /// <summary>Every theme has so many featured characters.</summary>
    public const int FeaturedCount = 4;

    /// <summary>It covers the widest screen as it is.</summary>
    static readonly Vector2 ScenerySize = new(2300, 970);

    /// <summary>To be put on the screen's own object.</summary>
    public ArcadeSeasonTheme Theme { get; } = new();

    public SceneObject Emblem() => Slot("Emblem").Take(out Theme.SeasonIcon);
    public SceneObject Name(float size) => Title("", size).Take(out Theme.SeasonTitle);
    public SceneObject Description(float size) => Headline("", size).Wrapping().Rich().Take(out Theme.SeasonDescription);
    public SceneObject FeaturedName(float size) => Headline("", size).Take(out Theme.SeasonFeaturedCharacter);

    /// <summary>A solid picture over the whole screen. Nothing behind it is drawn.</summary>
    public SceneObject Scenery(float brightness = 1)
    {
        Theme.Scenery = Dimmed(brightness);
        return Vista(Theme.Scenery, ScenerySize);
    }

    /// <summary>The middle of the scenery, with round corners, for a box of about 8 by 5.</summary>
    public SceneObject Poster(float brightness = 1) => Box("Poster", Dimmed(brightness)).Take(out Theme.Poster);

    public SceneObject Background(SceneObject piece) => Tinted(piece, Theme.BackgroundsColour);
    public SceneObject Outline(SceneObject piece) => Tinted(piece, Theme.OutlinesColour);
    public SceneObject Pattern(SceneObject piece) => Tinted(piece, Theme.BackgroundPatternsColour);
    public SceneObject Detail(SceneObject piece) => Tinted(piece, Theme.BackgroundDetailsColour);
    public SceneObject Foreground(SceneObject piece) => Tinted(piece, Theme.ForegroundDetailsColour);
    public SceneObject Highlight(SceneObject piece) => Tinted(piece, Theme.TextHighlightsColour);

    /// <summary>The season's darkest colour, which lets some of what is behind it through.</summary>
    public SceneObject Shade(float alpha) =>
        Tinted(Plate(Night), Theme.FadedBackgroundsColour).With(new CanvasGroup { Alpha = alpha });

    /// <summary>The ornaments of the four corners, reaching so far beyond them.</summary>
    public SceneObject Corners(float size, float beyond) => Box("Corners",
        Slot("Accent").Place(Anchor.TopLeft, -beyond, beyond, size, size).Take(out Theme.TopLeftAccent),
        Slot("Accent").Place(Anchor.TopRight, beyond, beyond, size, size).Take(out Theme.TopRightAccent),
        Slot("Accent").Place(Anchor.BottomLeft, -beyond, -beyond, size, size).Take(out Theme.BottomLeftAccent),
        Slot("Accent").Place(Anchor.BottomRight, beyond, -beyond, size, size).Take(out Theme.BottomRightAccent));

    /// <summary>The featured characters' cards, held like a hand.</summary>
    public SceneObject Cards(float width)
    {
        const float FanDegrees = 5, Droop = 5;
        var hand = Box("Cards").Sized(width * FeaturedCount, width * 1.4f);
        for (int place = 0; place < FeaturedCount; place++)
        {
            float aside = place - (FeaturedCount - 1) / 2f;
            var card = hand.Add(CharacterCard.Build(width).Rotated(-aside * FanDegrees).Popping(0.3f, 0.1f + place * 0.06f));
            card.Rect.Position = new(aside * width, -aside * aside * Droop);
        }
        Theme.FeaturedCharacterCards = [.. hand.AllBelow<ArcadeCharacterCard>()];
        return hand;
    }

    /// <summary>Shows the featured characters in the round: side by side on several spots, or in turns on one.</summary>
    /// <param name="metres">How much of their height the box takes in.</param>
    public SceneObject Stage(float metres, params Vector3[] places)
    {
        const float Distance = 6.4f, BelowTheSkates = 0.22f;
        var camera = new Camera { FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(metres / 2 / Distance)) };
        var aim = new Vector3(0, metres / 2 - BelowTheSkates, 0);
        New("Camera", camera).At(0, aim.Y + 0.2f, -Distance).LookAt(aim);

        SceneObject[] spots = [.. places.Select(place => New("Spot").At(place))];
        Theme.MenuPlayerGenerator = MenuCharacters.Generator(camera);
        Theme.CycleFeaturedPlayers = spots.Length == 1;
        if (Theme.CycleFeaturedPlayers) Theme.PlayerContainer = spots[0];
        else Theme.PlayerContainers = spots;
        return Box("Stage", Theme.MenuPlayerGenerator.Owner, MenuCharacters.View(camera, [camera.Owner, .. spots]));
    }

    /// <summary>Shows whose turn it is.</summary>
    public SceneObject Dots()
    {
        const float Size = 11;
        Theme.PlayerToggleGroup = new() { Selectable = false, AllowSwitchOff = true };
        return Row(Gap.Small, [Theme.PlayerToggleGroup, .. Enumerable.Range(0, FeaturedCount).Select(_ => Dot())]);

        SceneObject Dot()
        {
            var lit = Highlight(Picture("disc")).Inactive();
            var toggle = new Toggle { OnMark = lit, Selectable = false };
            return Picture("disc", Night.Faded(0.7f)).Sized(Size, Size).With(toggle, lit);
        }
    }

    /// <summary>A clock, some words, and the time that is left.</summary>
    public static SceneObject Countdown(string term, out Text time, float size = TextSize.Body) => Row(Gap.Small,
        Picture("Seasons/clock").Sized(size + 2, size + 2),
        Headline(Term(term), size, Palette.Ice),
        Headline("", size, Gold).Take(out time));

    static Image Dimmed(float brightness) => new() { Color = Color.Lerp(Night, White, brightness) };

    static SceneObject Tinted(SceneObject piece, List<Image> images)
    {
        images.Add(piece.Get<Image>()!);
        return piece;
    }
}
