namespace Blueline.Content;

/// <summary>The title screen: the chosen teams stand at centre ice, behind the form.</summary>
public static class FrontScene
{
    /// <summary>Where goalie, centre and wings of the right-hand team stand, across and into the picture, and how far they turn inwards.</summary>
    static readonly (float X, float Z, float Turn)[] Spots = [(4.75f, 0.5f, 32), (1.5f, -0.5f, 16), (2.65f, 0.45f, 18), (3.55f, -0.1f, 26)];

    public static IEnumerable<SceneObject> Build()
    {
        var loader = TestLoaderTemplate.Loader();
        loader.MainCanvas = FrontForm.Build(out var cards, out var players, out var length, out var stadium, out var play);
        loader.LoadingCanvas = FrontForm.Loading().Inactive();
        var page = new FrontPage
        {
            Loader = loader, Cards = cards, Players = players, Length = length, Stadium = stadium, Backdrop = New("Hall"),
            LineUps = [LineUp(Side.Home), LineUp(Side.Away)], HumanDifficulties = ["Assisted", "Standard"],
        };
        play.OnClick.Add(page, page.Play);
        var camera = New("Camera", new Camera { FieldOfView = 32, Priority = 1 }, new Sway { From = new(0, 1.5f, -10), LookAt = new(0, 0.72f, 0) });
        return [page.Backdrop, .. page.LineUps.Select(team => team.Owner), camera, loader.MainCanvas, loader.LoadingCanvas, New("Front", loader, page)];
    }

    static LineUp LineUp(Side side) =>
        New("Line-up", [.. Spots.Select(spot => New("Spot").At(side.Sign * spot.X, 0, spot.Z).Turned(0, 180 + side.Sign * spot.Turn, 0))])
            .Add(new LineUp { BuildFigure = Standing });

    static SceneObject Standing(PlayerData player, KitData kit)
    {
        bool goalie = player.position == PlayerPosition.GoalieOrExtra;
        var graph = new StateGraph(MachineRole.Model) { ClipFile = goalie ? "Moves/goalie" : "Moves/skater", RootBone = "Bip001" };
        // Each breathes at a pace of his own.
        graph.Base.State("Idle").Plays("Skate.Idle").Lasts(1.9f + player.ShirtNumber % 7 * 0.1f).Loops();
        return PlayerTemplates.Figure(player, kit).With(new Animator { Graph = graph });
    }
}
