using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>Both teams side by side at the end of an intro: a bar for each, with its skaters' cards on it.</summary>
public static class VersusPanels
{
    const int Skaters = 3;
    const float CardWidth = 112, BarWidth = 430, BarHeight = 72;

    public static SceneObject Match() => Build(Box("Versus"), new MatchHUDVersus());

    public static SceneObject Tutorial()
    {
        var versus = new MatchHUDVersusTutorial();
        var hint = Panel("Your team", Row(Gap.Medium,
            Slot("Shirt").Sized(64, 64).Take(out versus.HumanTeamShirtImage),
            Title(Term("HUD/Intro_YourTeam"), TextSize.Heading)).Padded(Gap.Large, Gap.Small));
        return Build(Box("Tutorial versus"), versus)
            .With(hint.Place(Anchor.Top, 0, -Gap.Huge, Auto, Auto).Popping(0, delay: 0.6f));
    }

    public static SceneObject Lineup()
    {
        const float Apart = 1.25f, Aisle = 0.9f;
        SceneObject[] spots =
        [
            .. ((Side[])[Side.Away, Side.Home]).SelectMany(side => Enumerable.Range(0, Skaters)
                .Select(i => New("Spot", Layer.UI).At(side.Sign * (Aisle + Apart * i), 0, 0))),
        ];
        var camera = new Camera { FieldOfView = 27, Priority = 1, LayerMask = 1 << (int)Layer.UI, Background = Navy };
        var stage = New("Stage", [New("Camera", camera).At(0, 0.15f, -10.6f), .. spots]);
        var panel = Box("Lineup");
        var lineup = new MatchHUDIntroTeamLineup
        {
            Animator = new() { Graph = Fades(panel, stage) }, Generator = MenuCharacters.Generator(camera),
            CameraContainer = stage, LineupContainers = spots,
        };
        Build(panel, lineup).With(lineup.Animator, stage, lineup.Generator.Owner);
        lineup.HomePlayerOVRs = [.. lineup.HomeTeamCards.OfType<ArcadeCharacterCard>().Select(RatingOver)];
        lineup.AwayPlayerOVRs = [.. lineup.AwayTeamCards.OfType<ArcadeCharacterCard>().Select(RatingOver)];
        return panel;
    }

    static SceneObject Build(SceneObject panel, MatchHUDVersus versus) => panel.With(versus,
        Row(Gap.Large,
            Team(Side.Home, versus.HomeTeamCards, out versus.HomeTeamBadge, out versus.HomeTeamText,
                out versus.HomeTeamOverallNumber, out versus.HomeTeamShirtImage),
            Box("Against", Title(Term("Generic/Versus"), TextSize.Shout).Popping(3, delay: 0.5f)).Sized(130, 130),
            Team(Side.Away, versus.AwayTeamCards, out versus.AwayTeamBadge, out versus.AwayTeamText,
                out versus.AwayTeamOverallNumber, out versus.AwayTeamShirtImage))
            .Place(Anchor.Bottom, 0, 76, Auto, Auto)).Inactive();

    static SceneObject Team(
        Side side, List<ArcadeCharacterCard?> cards, out TeamBadge? badge, out Text? name, out Text? overall, out Image? shirt)
    {
        var hand = Enumerable.Range(0, Skaters).Select(i => CharacterCard.Build(CardWidth).Popping(0, 0.25f + 0.1f * i)).ToList();
        cards.AddRange(hand.Select(card => card.Get<ArcadeCharacterCard>()));
        badge = new();
        var bar = Panel("Bar",
            Plate(White).Inset(5).Take(out badge.TeamBackground),
            side.Put(Slot("Crest"), -44, 4, 120, 120).Take(out badge.TeamCrest),
            side.Put(Slot("Shirt"), BarWidth - 66, 0, 56, 56).Take(out shirt),
            Column(Gap.None, Headline("").Take(out name), Headline("", TextSize.Small).Take(out overall)).Inset(78, Gap.Small));
        return Column(Gap.Medium, side.Row(Gap.Medium, [.. Enumerable.Reverse(hand)]), bar.Sized(BarWidth, BarHeight))
            .Entering(side.Sign * 600, 0);
    }

    static Text RatingOver(ArcadeCharacterCard card)
    {
        card.Owner.Add(Headline("", TextSize.Small).Place(Anchor.Top, 0, 28, CardWidth, 20).Take(out Text rating));
        return rating;
    }

    /// <summary>The stage is moved out of the panel, so it is switched here too.</summary>
    static StateGraph Fades(SceneObject panel, SceneObject stage)
    {
        const float Seconds = 0.3f;
        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State(MatchHUDIntroTeamLineup.InState).Animates(panel.Fades(0).To(1, Seconds), stage.Shows(true));
        graph.Base.State(MatchHUDIntroTeamLineup.OutState)
            .Animates(panel.Fades(1).To(0, Seconds), stage.Shows(true).Hold(Seconds).To(false));
        return graph;
    }
}
