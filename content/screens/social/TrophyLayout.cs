using Nimbar.Social;
using Nimbar.Social.Services;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The achievements and the score list, over whatever is on the screen.</summary>
static class TrophyLayout
{
    const int PlaceCount = 7;
    const float Width = 1120, ListWidth = 340, MedalSize = 104, BarHeight = 12, CloseWidth = 260;
    static readonly Vector2 TileSize = new(230, 204);
    static readonly Color Unlit = Color.Lerp(Navy, Steel, 0.4f);

    /// <summary>Opens the screen whenever the local service asks for it.</summary>
    public static void Register() => ScoresService.OnLocalScreenWanted.Add(typeof(TrophyLayout), () =>
    {
        if (World.Find<TrophyScreen>() is null && SocialServices.PrimaryScoresService is { } scores) World.Spawn(Build(scores));
    });

    static SceneObject Build(ScoresService scores)
    {
        List<TrophyScreen.Medal> medals = [];
        var achievements = Column(Gap.Small,
            Row(Gap.Small,
                Heading(Term("Trophies/Achievements")).Growing(),
                Headline("", color: Gold).Take(out Text tally)),
            Grid(TileSize, Gap.Small, [.. SocialInterface.Achievements.Select((name, turn) => Tile(name, turn, medals))]));
        var list = Column(Gap.Small,
            Heading(Term("Trophies/Rating")),
            RatingList.Build(PlaceCount).Growing());
        var page = Column(Gap.Medium,
            Title(Term("Trophies/Title")),
            Row(Gap.Large, achievements.Growing(), list.Wide(ListWidth)),
            PushButton(Term("Trophies/Close"), Gold).Wide(CloseWidth).Take(out Button close))
            .Padded(Gap.Large, Gap.Large, Gap.Large, -TextSize.Title / 2);

        return Screen("Trophies", ScreenOrder.Platform, new FocusScope(), Veil(),
            Panel("Panel", page).Place(0, -Gap.Medium, Width, Auto).Popping(0.85f),
            new TrophyScreen
            {
                Scores = scores, Medals = [.. medals], Tally = tally, Close = close,
            });
    }

    static SceneObject Heading(Wording words) => Headline(words, color: Palette.Ice, align: Anchor.Left);

    static SceneObject Tile(string name, int turn, List<TrophyScreen.Medal> medals)
    {
        var earned = Plate(Blue.Faded(0.75f), Blue.Faded(0.2f), Face(name, White, White, Palette.Ice));
        var locked = Plate(Night.Faded(0.55f), null, Face(name, Unlit, Steel, Steel),
            Bar(Sky, out var progress).Place(Anchor.Bottom, 0, Gap.Small, TileSize.X - 2 * Gap.Huge, BarHeight));
        medals.Add(new(name, earned, locked, progress));
        return Box(name, earned, locked).Popping(delay: 0.05f * turn);
    }

    static SceneObject Face(string name, Color medal, Color title, Color task) => Column(Gap.Tiny,
        Picture($"Medals/{name}", medal).Sized(MedalSize, MedalSize),
        Headline(Term($"Achievement/{name}"), TextSize.Body, title),
        Label(Term($"AchievementTask/{name}"), TextSize.Small, task).Wrapping())
        .Padded(Gap.Small).Aligned(Anchor.Top);
}
