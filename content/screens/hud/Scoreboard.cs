using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What is on the screen during play. The score keeps to a corner, because the far goal lies at the top.</summary>
static class Scoreboard
{
    public static SceneObject Build()
    {
        var board = Panel("Score",
            Half(Side.Home, out var home), Half(Side.Away, out var away),
            Plate(Night).Sized(96, 46),
            Label("", 15, Gold).Place(0, 13, 90, 16).Take(out Text period),
            Label("", 29).Place(0, -7, 90, 30).Take(out Text time),
            Flag("HUD/SuddenDeath", Red).Keep(out var suddenDeath),
            Tag(Term("HUD/Shootout"), Violet).Sized(108, 46).Popping().Inactive().Keep(out var shootout));
        time.EvenDigits = true;

        var panel = new MatchHUDInPlay
        {
            HomeTeamHUD = home, AwayTeamHUD = away, Period = period, Times = [time], SuddenDeath = suddenDeath,
            Shootout = shootout, FaceOffTip = Tip(), FaceOffTapTip = TapTip(),
            PullGoalieButton = Box("Pull goalie").Place(Anchor.TopRight, -84, -18, 170, 48),
        };
        panel.PullGoalieButton.With(PushButton(Term("HUD/PullGoalie"), Blue, panel.OnPullGoalieButton, 22)).Inactive();
        return Box("In play", panel,
            board.Place(Anchor.TopLeft, 22, -18, 452, 56).Entering(0, 90),
            PauseButton(panel.OnPauseButton).Place(Anchor.TopRight, -18, -16, 52, 52),
            panel.PullGoalieButton, panel.FaceOffTip, panel.FaceOffTapTip).Inactive();
    }

    static SceneObject Half(Side side, out MatchHUDInPlay.TeamHUD team)
    {
        var half = Box("Team",
            side.Put(Plate(White), 5, 0, 122, 46).Take(out Image background),
            side.Put(Slot("Crest"), -9, 0, 66, 66).Take(out Image crest),
            side.Put(Headline("", 27), 58, 0, 64, 40).Take(out Text name),
            side.Put(Headline("", 42), 130, 1, 46, 46).Take(out Text score),
            side.Put(Column(2,
                Tag(Term("HUD/GoaliePulled"), Orange, 16).Sized(130, 26).Inactive().Keep(out var pulled),
                Tag(Term("HUD/DelayedPenalty"), Red, 16).Sized(130, 26).Inactive().Keep(out var delayed),
                Tag("", Green, 16).Sized(130, 26).Inactive().Keep(out var powerplay).Take(out Text powerplayTime))
                    .Aligned(Anchor.Top),
                0, -80, 130, 84));
        team = new()
        {
            TeamBackground = background, TeamCrest = crest, TeamName = name, TeamScore = score, UseShortName = true,
            GoaliePulled = pulled, DelayedPenalty = delayed, Powerplay = powerplay, TeamPowerplayTimeText = powerplayTime,
        };
        return half;
    }

    static SceneObject Flag(string term, Color color) => Tag(Term(term), color).Place(0, -46, 164, 28).Popping().Inactive();

    static SceneObject PauseButton(Action clicked)
    {
        var face = Picture("action_button", Blue).Take(out Image image).With(Picture("icon_pause").Inset(11, 13, 11, 10));
        image.CatchesPointer = true;
        face.Add(new Button { Springy = face.Rect }).OnClick.Add(face, clicked);
        return face;
    }

    static SceneObject Tip() => Panel("Faceoff tip",
        Picture("faceoff_hint").Place(Anchor.Left, -16, 0, 60, 60),
        Label(Term("HUD/Faceoff_Tip"), 21).Inset(52, 0, 14, 0)).Place(Anchor.Top, 0, -104, 440, 44).Entering(0, 30).Inactive();

    static SceneObject TapTip() => Box("Tap tip", Title(Term("HUD/Faceoff_Now"), 84)).Place(0, 130, 400, 100)
        .With(new Entrance { FromScale = 1.8f, Seconds = 0.1f }).Inactive();
}
