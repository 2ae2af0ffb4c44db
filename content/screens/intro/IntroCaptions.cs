using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What the intro writes under its pictures: the stadium, the visitors, and single players.</summary>
public static class IntroCaptions
{
    const float AboveTheEdge = 56;

    public static SceneObject Arena() => Caption("Arena",
        Column(Gap.None, Label(Term("HUD/Intro_Welcome"), color: Sky), Title("", 48).Take(out Text name))
            .Padded(Gap.Huge, Gap.Small),
        new MatchHUDIntroArena { ArenaNameText = name });

    public static SceneObject Opposition() => Caption("Opposition",
        Plate(White).Inset(5).Take(out Image background),
        Row(Gap.Large,
            Box("Room for the shirt").Sized(100, 90),
            Column(Gap.Tiny,
                Headline("", TextSize.Heading).Take(out Text name),
                Plate(White).High(5).Take(out Image stripe),
                Headline("", TextSize.Body).Take(out Text overall)),
            Picture("star").Sized(52, 52).Take(out Image star)).Padded(Gap.Large, Gap.Small),
        Slot("Shirt").Place(Anchor.Left, -24, 14, 160, 160).Rotated(8).Popping(0, delay: 0.2f).Take(out Image shirt),
        Tag(Term("HUD/Intro_Visitors"), Navy, TextSize.Body).Place(Anchor.Top, 30, 34, Auto, Auto),
        new MatchHUDIntroOpposition
        {
            AwayTeamName = name, AwayTeamOverall = overall, AwayTeamShirt = shirt,
            Background = background, Pattern = stripe, Image = star,
        });

    public static SceneObject Star() => Box("Star",
        CharacterCard.Build(250).Take(out ArcadeCharacterCard card),
        Tag("", Red, TextSize.Large).Place(Anchor.Bottom, 0, -56, 230, Auto).Popping(0, delay: 0.25f).Take(out Text ability),
        new MatchHUDIntroCharacterCard { CharacterCard = card, SpecialAbilityName = ability })
        .Place(Anchor.Left, 150, 10, 250, 325).Rotated(5).Entering(-420, 0).Inactive();

    public static SceneObject PlayerDetails() => Caption("Player details",
        Row(Gap.Large,
            Box("Room for the card").Sized(120, 90),
            Column(Gap.None,
                Label("", color: Sky).Take(out Text team),
                Title("", 48).Take(out Text name),
                Label("", color: Palette.Ice).Take(out Text overall)),
            Slot("Shirt").Sized(90, 90).Take(out Image shirt)).Padded(Gap.Large, Gap.Small),
        Box("Card", CharacterCard.Build(140).Take(out ArcadeCharacterCard card)).Place(Anchor.Left, 0, 24, 140, 182).Rotated(5),
        new MatchHUDIntroPlayerDetails
        {
            TeamName = team, PlayerName = name, PlayerOverallRatingNumber = overall, TeamShirtImage = shirt, Card = card,
        });

    public static SceneObject Welcome()
    {
        var teams = new VersusTutorialWelcome();
        return Caption("Welcome",
            Row(Gap.Large,
                Slot("Shirt").Sized(110, 110).Take(out Image shirt),
                Column(Gap.None,
                    Title(Term("HUD/Intro_WelcomeRookie"), 48),
                    Label(Term("HUD/Intro_YourColours"), TextSize.Large, Palette.Ice))).Padded(Gap.Large, Gap.Small),
            Hand(Anchor.Left, Blue, teams.TeamBlueCards), Hand(Anchor.Right, Red, teams.TeamRedCards),
            new MatchHUDVersusTutorialWelcome { HumanTeamShirtImage = shirt }, teams);
    }

    /// <summary>Three cards on a plate of their team's colour, beside the caption.</summary>
    static SceneObject Hand(Vector2 side, Color color, List<ArcadeCharacterCard> cards)
    {
        const float CardWidth = 86, Width = 3 * CardWidth + 4 * Gap.Small;
        var row = Row(Gap.Small,
            [.. Enumerable.Range(0, 3).Select(i => CharacterCard.Build(CardWidth).Popping(0, 0.4f + 0.1f * i))]);
        cards.AddRange(row.AllBelow<ArcadeCharacterCard>(includeInactive: true));
        return Plate(color, Color.Lerp(color, Night, 0.4f), row)
            .Place(side, (side == Anchor.Left ? -1 : 1) * (Width + Gap.Medium), 0, Width, 126);
    }

    static SceneObject Caption(string name, params ReadOnlySpan<IPart> parts) =>
        Panel(name, parts).Place(Anchor.Bottom, 0, AboveTheEdge, Auto, Auto).Entering(0, -200).Inactive();
}
