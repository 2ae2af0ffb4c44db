using TollmarkTitleSafe;
using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>
/// The lettering and widgets of the title screen. They keep to the top and the bottom, and leave the middle to the teams.
/// </summary>
static class SingleMatchForm
{
    const float Floor = 40, CardHeight = 196;

    public static SceneObject Build(out TeamCard[] cards, out Chooser players, out Chooser length, out Chooser stadium,
        out Button play)
    {
        var form = Box("Form",
            Card(Side.Home).Take(out TeamCard home),
            Card(Side.Away).Take(out TeamCard away),
            Panel("Match", Column(Gap.Tiny, Line("Front/Players", out players), Line("Front/Length", out length),
                Line("Front/Stadium", out stadium)))
                .Place(Anchor.Bottom, 0, Floor + 82, 376, 114).Entering(0, -200, delay: 0.1f),
            Box("Play", Box("Pulse", PushButton(Term("Front/Play"), Gold, size: 50).Take(out play)).Pulsing(0.015f))
                .Place(Anchor.Bottom, 0, Floor + 3, 344, 66).Entering(0, -200, delay: 0.2f));
        cards = [home, away];
        Widget.LinkInRing(form.AllBelow<Widget>());
        play.ToLeft = home.Team;
        play.ToRight = away.Team;
        return Screen("Front page", ScreenOrder.Menus, new FocusScope { Default = play },
            Wash(Night.Faded(0), Night).Across(0, Floor, CardHeight),
            Wash(Night).With(new Cover()).Across(0, 0, Floor),
            Picture("logo").Place(Anchor.Top, 0, -12, 500, 172).Entering(0, 200),
            Box("Versus", Title(Term("Generic/Versus"), 84)).Place(0, 10, 200, 90).Popping(3, delay: 0.3f),
            Box("Safe area", new TitleSafeConstraint(), form.Place(Anchor.Bottom, 0, 0, 1220, 300), Hints()));
    }

    static SceneObject Card(Side side)
    {
        var team = new Chooser();
        var badge = new TeamBadge();
        var sparkles = new ParticlePlayer { OverrideScale = true, Scale = new(0.7f) };
        var card = Panel("Team",
            MenuLine("Team", team,
                Plate(White).Inset(3).Take(out badge.TeamBackground),
                Headline("", 19).Inset(40, 42, 40, 6).Take(out Text city),
                Headline("", 38).Inset(40, 6, 40, 26).Take(out Text nickname),
                Arrows(34)).Place(Anchor.Top, 0, -8, 384, 70),
            Slot("Crest").Popping(0.3f).Place(new Vector2(side.Outer.X, 0), -side.Sign * 4, 8, 108, 108)
                .Take(out badge.TeamCrest).Take(out Animator crestEntrance).With(sparkles),
            side.Put(Column(2, Rating("Front/Attack", Orange, out var attack), Rating("Front/Defence", Sky, out var defence),
                Rating("Front/Goalie", Green, out var goalie)), 118, -17, 270, 70),
            side.Put(Line("Front/Level", out var difficulty), 114, -74, 278, 32),
            Tag(Term("Front/You"), Green, 20).Place(side.Outer with { Y = 1 }, -side.Sign * 22, 18, 74, 30).Keep(out var human),
            Tag(Term("Front/Computer"), Steel, 20).Place(side.Outer with { Y = 1 }, -side.Sign * 22, 18, 74, 30)
                .Keep(out var computer));
        return card.With(new TeamCard
        {
            Team = team, Difficulty = difficulty, Badge = badge, City = city, Nickname = nickname, CrestEntrance = crestEntrance,
            Attack = attack, Defence = defence, Goalie = goalie, HumanTag = human, ComputerTag = computer,
            CrestSparkles = sparkles,
        }).Place(side.Outer with { Y = 0 }, 0, Floor, 400, CardHeight).Entering(side.Sign * 500, 0);
    }

    static SceneObject Rating(string term, Color color, out Image fill) => Box(term,
        Label(Term(term), 17, Palette.Ice, Anchor.Left).Inset(8, 0, 180, 0), Bar(color, out fill).Inset(90, 2, 2, 2))
            .Sized(270, 20);

    static SceneObject Line(string term, out Chooser chooser)
    {
        var value = Box("Value", Label("", 20).Inset(24, 0, 24, 0).Take(out Text label), Arrows(22)).Inset(84, 0, 4, 0);
        chooser = new() { Label = label, Halves = value.Rect };
        return MenuLine(term, chooser, Label(Term(term), 17, Sky, Anchor.Left).Inset(12, 0, 0, 0), value).Sized(362, 31);
    }

    static SceneObject Arrows(float size) => Box("Arrows",
        Picture("chevron").Place(Anchor.Left, size * 0.15f, 0, size, size).Mirrored(),
        Picture("chevron").Place(Anchor.Right, -size * 0.15f, 0, size, size));

    static SceneObject Hints()
    {
        var keys = Hint([ArrowKey(90), ArrowKey(-90)], [ArrowKey(180), ArrowKey(0)], KeyCap(Term("Keys/Enter"), 22));
        var pad = Hint([Pad("pad_dpad")], [Pad("pad_stick")], Pad("pad_south"));
        return Box("Hints", new ShownForDevice { Keys = keys, Pad = pad }, keys, pad).Across(0, 6, 24);

        static SceneObject Pad(string sprite) => Picture(sprite).Sized(24, 24);
        static SceneObject ArrowKey(float degrees) =>
            KeyCap("", 22).With(Picture("chevron", Navy).Place(0, 1, 13, 13).Rotated(degrees));
    }

    static SceneObject Hint(SceneObject[] choose, SceneObject[] change, SceneObject play) => Row(Gap.Large,
        Explained(choose, "Front/HintChoose"), Explained(change, "Front/HintChange"), Explained([play], "Front/HintPlay"));

    static SceneObject Explained(SceneObject[] keys, string term) =>
        Row(Gap.Small, Row(Gap.Tiny, keys), Label(Term(term), TextSize.Small, Palette.Ice));
}
