using static Blueline.Content.Palette;
using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>A match of two computer teams, with one skater who goes where the pointer sends him.</summary>
static class SkaterTestScene
{
    const float TopSpeed = 12, HardestTurn = 2;

    public static IEnumerable<SceneObject> Build()
    {
        var loader = TestLoaderTemplate.Loader();
        loader.MatchGeneratorPrefab = new(Generator);
        loader.LoadingCanvas = LoadingScreen.Page("Loading", out _).Inactive();
        return [loader.LoadingCanvas, New("Loader", loader, new MatchStarter { Loader = loader })];
    }

    static SceneObject Generator()
    {
        var root = Assets.Require<Template>(MatchContent.Generator).Build();
        var generator = root.Get<MatchGenerator>()!;
        generator.OtherObserverPrefabs.Add(new(Overlay));
        generator.InitialMatchState = StatePaths.Period;
        generator.ReplayEnabled = false;
        return root;
    }

    static SceneObject Overlay()
    {
        var graph = new ValueGraphView
        {
            Curves = [new(SkaterTest.Speed, 0, TopSpeed, Sky), new(SkaterTest.Turn, -HardestTurn, HardestTurn, Orange)],
        };
        var canvas = new DebugCanvas
        {
            scoreText = Line(out var score), periodText = Line(out var period), timeText = Line(out var time),
            stateText = Line(out var state),
        };
        var figures = Panel("Figures", Column(Gap.Small,
                score, Row(Gap.Medium, period, time), state,
                Plate(Night.Faded(0.7f), null, Box("Graph", graph).Inset(Gap.Small)).High(110),
                Row(Gap.Large, Label("speed", TextSize.Small, Sky), Label("turn", TextSize.Small, Orange))).Padded(Gap.Medium))
            .Place(Anchor.BottomRight, -Gap.Medium, Gap.Medium, 380, Auto);

        SceneObject target = Marker(Gold, 1.1f), heading = Marker(Sky, 0.6f), view = New("View");
        var instructor = new PlayerInstructor { target = target, heading = heading };
        view.Add(New("Camera", new Camera { FieldOfView = 45, Priority = 10 }).Turned(35, 0, 0));
        return New("Skater test", target, heading.At(0, 0, 2), view, instructor, canvas,
            Screen("Figures", ScreenOrder.Debug, figures,
                Headline("Click on the ice to send him, and drag to turn him.\nClick on another skater to take that one.",
                    TextSize.Body, Palette.Ice, Anchor.Left).Place(Anchor.BottomLeft, Gap.Large, Gap.Large, Auto, Auto)),
            new SkaterTest
            {
                Canvas = canvas, Instructor = instructor, Graph = graph, View = view, ViewOffset = new(0, 5.4f, -6.4f),
            });
    }

    static Text Line(out SceneObject line)
    {
        line = Label("", TextSize.Body, Palette.Ice).Take(out Text text);
        return text;
    }

    static SceneObject Marker(Color color, float size)
    {
        var look = Material.Decal(Assets.RequireFile<Texture>("Sprites/ring_player"), color);
        return New("Marker", New("Ring", new MeshRenderer(Mesh.GroundQuad, look)).At(0, 0.02f, 0).Scaled(size));
    }
}
