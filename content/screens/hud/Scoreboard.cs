using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What is on the screen during play. The score keeps to a corner, because the far goal lies at the top.</summary>
static class Scoreboard
{
    const float Width = 416, Height = 56, CrestSize = 62, ClockWidth = 96, ScoreWidth = 42, PauseSize = 52;

    /// <summary>The score can still be read, and so can a goalie's bar behind it.</summary>
    const float AlphaOverPlayer = 0.4f;

    /// <summary>Just above the prompt to take the puck.</summary>
    const float TipHeight = 108;

    public static SceneObject Build()
    {
        var home = Team(Side.Home, out var homeHalf, out var homeFlags);
        var away = Team(Side.Away, out var awayHalf, out var awayFlags);
        var clock = Clock(out var period, out var time).With(Flag("HUD/Shootout", Violet).Inset(-2, 0).Keep(out var shootout));
        var board = TeamPlate.Pairing("Score", homeHalf, clock, awayHalf);
        var flags = Row(Gap.Tiny, homeFlags, Flags(Flag("HUD/SuddenDeath", Red).Keep(out var suddenDeath)), awayFlags);
        var normal = Column(Gap.Medium, board.High(Height).FadingOverPlayers(AlphaOverPlayer), flags)
            .Place(Anchor.TopLeft, Gap.Huge, -Gap.Medium, Width, Auto).Entering(0, 90);
        var boss = BossHud.Build(Digits(TextSize.Large, out var bossTime));

        var pullGoalie = PushButton(Term("HUD/PullGoalie"), Blue, size: TextSize.Body).Take(out Button pull).Inactive();
        var buttons = Row(Gap.Medium, pullGoalie, PauseButton().Take(out Button pause))
            .Place(Anchor.TopRight, -Gap.Medium, -Gap.Medium, Auto, PauseSize);

        var panel = new MatchHUDInPlay
        {
            HomeTeamHUD = home, AwayTeamHUD = away, Period = period, Times = [time, bossTime],
            NormalMode = normal, BossMode = boss, SuddenDeath = suddenDeath, Shootout = shootout,
            FaceOffTip = Tip("HUD/Faceoff_Tip"), FaceOffTapTip = TapTip(), ShootoutTip = Tip("HUD/Shootout_Tip"),
            PullGoalieButton = pullGoalie, LineChange = LinePanels.Change().Get<MatchHUDLineChange>()!,
        };
        pull.OnClick.Add(panel, panel.OnPullGoalieButton);
        pause.OnClick.Add(panel, panel.OnPauseButton);
        return Box("In play", panel, normal, boss, buttons, panel.FaceOffTip, panel.FaceOffTapTip, panel.ShootoutTip,
            panel.LineChange.Owner).Inactive();
    }

    static MatchHUDInPlay.TeamHUD Team(Side side, out SceneObject half, out SceneObject flags)
    {
        var team = new MatchHUDInPlay.TeamHUD
        {
            UseShortName = true,
            GoaliePulled = Flag("HUD/GoaliePulled", Orange),
            DelayedPenalty = Flag("HUD/DelayedPenalty", Red),
            Powerplay = Powerplay(side, out var shirt, out var time),
            TeamKitImage = shirt,
            TeamPowerplayTimeText = time,
        };
        half = side.Row(Gap.Tiny,
            TeamPlate.Build(side, team, CrestSize).Growing(),
            Headline("", TextSize.Heading).Wide(ScoreWidth).Take(out team.TeamScore));
        flags = Flags(team.Powerplay, team.DelayedPenalty, team.GoaliePulled);
        return team;
    }

    static SceneObject Clock(out Text period, out Text time) =>
        Plate(Night, null, Column(Gap.None, Label("", 15, Gold).Take(out period), Digits(TextSize.Large, out time)))
            .Wide(ClockWidth);

    static SceneObject Digits(float size, out Text time)
    {
        var label = Label("", size).Take(out time);
        time.EvenDigits = true;
        return label;
    }

    static SceneObject Flags(params ReadOnlySpan<IPart> flags) => Column(Gap.Tiny, flags).Aligned(Anchor.Top).Growing();

    static SceneObject Flag(string term, Color color) => Tag(Term(term), color, TextSize.Small).Popping().Inactive();

    static SceneObject Powerplay(Side side, out Image shirt, out Text time)
    {
        const float ShirtSize = 34;
        var words = Column(Gap.None, Label(Term("HUD/Powerplay"), 14, Green), Digits(TextSize.Body, out time));
        return Plate(Green, null,
            Plate(Night).Inset(2),
            side.Row(Gap.Tiny, Slot("Shirt").Sized(ShirtSize, ShirtSize).Take(out shirt), words.Growing())
                .Padded(Gap.Small, Gap.Tiny))
            .Popping().Inactive();
    }

    /// <summary>Lays a box where the pause button lies.</summary>
    public static SceneObject AtPauseButton(SceneObject box) =>
        box.Place(Anchor.TopRight, -Gap.Medium, -Gap.Medium, PauseSize, PauseSize);

    static SceneObject PauseButton()
    {
        var face = Picture("action_button", Blue).CatchingPointer().With(Picture("icon_pause").Inset(11, 13, 11, 10));
        return face.With(new Button { Springy = face.Rect }).Sized(PauseSize, PauseSize);
    }

    static SceneObject Tip(string term) => Panel(term,
        Row(Gap.Small, Picture("faceoff_hint").Sized(44, 44), Label(Term(term)))
            .Padded(Gap.Small, Gap.Tiny, Gap.Medium, Gap.Tiny))
        .Place(Anchor.Bottom, 0, TipHeight, Auto, Auto).Entering(0, -30).Inactive();

    static SceneObject TapTip() => Box("Tap tip", Title(Term("HUD/Faceoff_Now"), 84)).Place(0, 130, Auto, Auto)
        .Popping(1.8f, seconds: 0.1f).Inactive();
}
