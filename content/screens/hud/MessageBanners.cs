using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A banner for each type of message, named after it.</summary>
static class MessageBanners
{
    const float AboveFaceoffPrompts = 170;

    const float WhistleWidth = 510, CreditsWidth = 700, CrestSize = 150, CardWidth = 130;

    static StopPlayInfo.Reason[] Reasons => Enum.GetValues<StopPlayInfo.Reason>();
    static string[] Causes => [.. Reasons.Select(reason => $"HUD/Stop_{reason}")];
    static string[] Explanations => [.. Reasons.Select(reason => $"HUD/Why_{reason}")];

    public static SceneObject Build()
    {
        var plain = Line("Plain").Take(out Text text).Add(new MatchHUDMessageHandlerPlain { Text = text });
        return Box("Messages", new MatchHUDMessenger { DefaultHandler = plain },
            Goal(),
            Whistle(MessageTypes.StopPlay, "HUD/Message_Team", Blue,
                new MatchHUDMessageHandlerStopPlay { PenaltyCauses = Causes, Explanations = Explanations }),
            Whistle(MessageTypes.Penalty, "HUD/Message_Penalty", Red, new MatchHUDMessageHandlerPenalty
            {
                PenaltyCauses = Causes, Explanations = Explanations,
                MinorPenalty = "HUD/Penalty_Minor", MajorPenalty = "HUD/Penalty_Major",
            }),
            Line(MessageTypes.Faceoff).With(new MatchHUDMessageHandlerSimple()),
            plain.Owner).Inactive();
    }

    static SceneObject Line(string type) =>
        Panel(type, Title("", TextSize.Heading).Inset(Gap.Large, Gap.Small))
            .Place(Anchor.Bottom, 0, AboveFaceoffPrompts, Auto, Auto).Popping().Inactive();

    // It keeps to the top, because it may still be there at the faceoff.
    static SceneObject Whistle(string type, string teamTerm, Color color, MatchHUDMessageHandler handler) =>
        Panel(type, handler, new LocalisationParams(),
            Row(Gap.Medium,
                Slot("Shirt").Sized(84, 84).Take(out handler.TeamShirt),
                Column(Gap.Tiny,
                    Title(Term("HUD/Message_Cause"), TextSize.Heading),
                    Tag(Term(teamTerm), color).Keep(out handler.TeamTag),
                    Label(Term("HUD/Message_Explanation"), TextSize.Small, Palette.Ice)).Growing())
                .Padded(Gap.Medium, Gap.Small, Gap.Medium, Gap.Small))
        .Place(Anchor.TopRight, -2 * Gap.Huge - Gap.Small, -Gap.Medium, WhistleWidth, Auto).Entering(0, 140).Inactive()
        .Keep(out handler.AtTop);

    static SceneObject Goal()
    {
        // High enough to leave free the net under it and the scorer's face in his close-up, and short enough for the score.
        var shout = Box("Shout", Title(Term("HUD/Goal_Shout"), TextSize.Shout).Pulsing(seconds: 0.6f))
            .Place(Anchor.Top, Gap.Small, -Gap.Medium, Auto, Auto).Rotated(4).Popping(3.5f, seconds: 0.4f);
        var team = Plate(White).Take(out Image background).With(BesideCrest(
            Headline(Term("HUD/Message_Team"), 32), Spacer(), Headline(Term("HUD/Message_GoalTime"), TextSize.Body)));
        var players = BesideCrest(
            Label(Term("HUD/Goal_Own"), TextSize.Large, Gold).Keep(out var ownGoal),
            Label(Term("HUD/Message_Scorer"), TextSize.Large, Gold),
            Label(Term("HUD/Message_Assists"), color: Palette.Ice),
            Spacer(),
            Label(Term("HUD/Message_GoalType"), TextSize.Small, Sky));
        var credits = Panel("Credits",
            Column(Gap.None, team, players).Padded(PanelRim),
            Slot("Crest").Place(Anchor.Left, -CrestSize / 4, 0, CrestSize, CrestSize).Popping(0, delay: 0.5f)
                .Take(out Image crest),
            Box("Card", CharacterCard.Build(CardWidth).Rotated(-6).Popping(0, delay: 0.7f))
                .Place(Anchor.Right, CardWidth + Gap.Small, Gap.Huge, CardWidth, CardWidth).Take(out ArcadeCharacterCard card));
        credits.Place(Anchor.Bottom, -CardWidth / 2, Gap.Huge, CreditsWidth, Auto).Entering(-700, 0, delay: 0.3f);
        return Box(MessageTypes.Goal, shout, credits,
            new LocalisationParams(),
            new MatchHUDMessageHandlerGoal
            {
                Goal = "HUD/Goal", ShortHandedGoal = "HUD/Goal_ShortHanded", PowerplayGoal = "HUD/Goal_Powerplay",
                Scorer = "HUD/Goal_Scorer", OneAssist = "HUD/Goal_OneAssist", TwoAssist = "HUD/Goal_TwoAssists",
                Badge = new() { TeamBackground = background, TeamCrest = crest }, Card = card,
                OwnGoalNote = ownGoal, AtTop = shout,
            }).Inactive();
    }

    static SceneObject BesideCrest(params ReadOnlySpan<IPart> words) =>
        Row(Gap.Small, words).Padded(CrestSize * 3 / 4 + Gap.Tiny, Gap.Small, Gap.Medium, Gap.Small);
}
