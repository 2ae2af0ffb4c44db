using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A banner for each type of message, named after it.</summary>
static class MessageBanners
{
    static StopPlayInfo.Reason[] Reasons => Enum.GetValues<StopPlayInfo.Reason>();
    static string[] Causes => [.. Reasons.Select(reason => $"HUD/Stop_{reason}")];
    static string[] Explanations => [.. Reasons.Select(reason => $"HUD/Why_{reason}")];

    public static SceneObject Build()
    {
        var plain = Line("Plain").Take(out Text text).Add(new MatchHUDMessageHandlerPlain { Text = text });
        return Box("Messages", new MatchHUDMessenger { DefaultHandler = plain },
            Goal(),
            Whistle("StopPlay", "HUD/Message_Team", Blue,
                new MatchHUDMessageHandlerStopPlay { PenaltyCauses = Causes, Explanations = Explanations }),
            Whistle("Penalty", "HUD/Message_Penalty", Red, new MatchHUDMessageHandlerPenalty
            {
                PenaltyCauses = Causes, Explanations = Explanations,
                MinorPenalty = "HUD/Penalty_Minor", MajorPenalty = "HUD/Penalty_Major",
            }),
            Line("Faceoff").With(new MatchHUDMessageHandlerSimple()),
            plain.Owner).Inactive();
    }

    static SceneObject Line(string type) =>
        Panel(type, Title("", 34).Inset(16, 0, 16, 0)).Place(Anchor.Top, 0, -104, 280, 56).Popping().Inactive();

    // It keeps to the top, because it may still be there at the faceoff.
    static SceneObject Whistle(string type, string teamTerm, Color color, MatchHUDMessageHandler handler) =>
        Panel(type, handler, new LocalisationParams(),
            Row(Gap.Medium,
                Slot("Shirt").Sized(84, 84).Take(out handler.TeamShirt),
                Column(Gap.Tiny,
                    Title(Term("HUD/Message_Cause"), TextSize.Heading),
                    Tag(Term(teamTerm), color),
                    Label(Term("HUD/Message_Explanation"), TextSize.Small, Palette.Ice)).Growing())
                .Padded(Gap.Medium, Gap.Small, Gap.Medium, Gap.Small))
        .Place(Anchor.TopRight, -90, -18, 510, Auto).Entering(0, 140).Inactive();

    static SceneObject Goal()
    {
        // High enough to leave free the net under it, and the scorer's face in his close-up.
        var shout = Box("Shout", Box("Pulse", new Pulse { Seconds = 0.6f }, Title(Term("HUD/Message_GoalType"), 124)))
            .Place(Anchor.Top, 0, -16, 1000, 112).Rotated(4).With(new Entrance { FromScale = 3.5f, Seconds = 0.4f });
        var credits = Panel("Credits",
            Plate(White).Inset(5, 45, 5, 5).Take(out Image background),
            Headline(Term("HUD/Message_Team"), 32, align: Anchor.Left).Inset(124, 45, 100, 5),
            Headline(Term("HUD/Message_GoalTime"), 24, align: Anchor.Right).Inset(540, 45, 20, 5),
            Row(14, Label(Term("HUD/Message_Scorer"), 28, Gold), Label(Term("HUD/Message_Assists"), 20, Palette.Ice))
                .Aligned(Anchor.Left).Inset(124, 5, 16, 50),
            Slot("Crest").Place(Anchor.Left, -34, 6, 150, 150).Popping(0, delay: 0.5f).Take(out Image crest),
            CharacterCard.Build(130).Place(Anchor.Right, 138, 34, 130, 169).Rotated(-6).Popping(0, delay: 0.7f)
                .Take(out ArcadeCharacterCard card));
        return Box("Goal", shout, credits.Place(Anchor.Bottom, -60, 50, 640, 96).Entering(-700, 0, delay: 0.3f),
            new LocalisationParams(),
            new MatchHUDMessageHandlerGoal
            {
                Goal = "HUD/Goal", ShortHandedGoal = "HUD/Goal_ShortHanded", PowerplayGoal = "HUD/Goal_Powerplay",
                Scorer = "HUD/Goal_Scorer", OneAssist = "HUD/Goal_OneAssist", TwoAssist = "HUD/Goal_TwoAssists",
                Badge = new() { TeamBackground = background, TeamCrest = crest }, Card = card,
            }).Inactive();
    }
}
