namespace Blueline.Content;

/// <summary>The scene for a single match outside the game modes: the chosen teams stand at centre ice, behind the form.</summary>
public static class SingleMatchScene
{
    /// <summary>
    /// Goalie, centre and wings of the right-hand team: how far across and back each stands, and turns inwards.
    /// </summary>
    static readonly (float X, float Z, float Turn)[] Spots =
        [(4.25f, 0.55f, 32), (1.2f, -0.5f, 16), (2.2f, 0.4f, 20), (3.05f, -0.2f, 26)];

    public static IEnumerable<SceneObject> Build()
    {
        var loader = TestLoaderTemplate.Loader();
        Looks.ReadAhead(
            [.. TeamContent.Teams.teams.SelectMany(team => team.PlayerData).Select(player => player.Appearance.PlayerType)]);
        loader.MainCanvas = SingleMatchForm.Build(out var cards, out var players, out var length, out var stadium, out var play);
        loader.LoadingCanvas = LoadingScreen.Page("Loading", out _).Inactive();
        var camera = new Camera { FieldOfView = 34 };
        var page = new FrontPage
        {
            Loader = loader, Cards = cards, Players = players, Length = length, Stadium = stadium, BuildBackdrop = Backdrop,
            LineUps = [LineUp(Side.Home, camera), LineUp(Side.Away, camera)], HumanDifficulties = ["Assisted", "Standard"],
        };
        play.OnClick.Add(page, page.Play);
        var stage = New("Stage", page.LineUps[0].Owner, page.LineUps[1].Owner,
            New("Camera", camera, new Sway { From = new(0, 1.6f, -9.2f), LookAt = new(0, 0.72f, 0) }));
        return [stage, loader.MainCanvas, loader.LoadingCanvas, Style.Sparkles(), New("Front", loader, page)];
    }

    static SceneObject Backdrop(string scene)
    {
        var look = StadiumLook.All.Single(look => look.Scene == scene);
        return StadiumScenery.Backdrop(look).With(Dusk(Color.Lerp(look.Dusk, Palette.Navy, 0.7f)));
    }

    /// <summary>A veil behind the teams that thickens upwards, so that they stand out from the busy stands.</summary>
    static SceneObject Dusk(Color color)
    {
        var mesh = new Mesh("Dusk");
        foreach (var (height, alpha) in ((float, float)[])[(0, 0), (0.5f, 0.15f), (1.2f, 0.36f), (12, 0.42f)])
        {
            int left = mesh.Add(new(new(-40, height, 0), default, color.Faded(alpha)));
            int right = mesh.Add(new(new(40, height, 0), default, color.Faded(alpha)));
            if (left == 0) continue;
            mesh.AddTriangle(left - 2, left, right);
            mesh.AddTriangle(left - 2, right, right - 2);
        }
        return New("Dusk", new MeshRenderer(mesh, new Material("Plain") { Blend = Blend.Alpha, TwoSided = true })).At(0, 0, 3);
    }

    static LineUp LineUp(Side side, Camera camera)
    {
        var generator = MenuCharacters.Generator(camera);
        foreach (var characters in generator.Owner.AllBelow<PlayerGenerator>())
        {
            characters.Stencil = false;
            characters.Finish += CoarsenClothes;
        }
        SceneObject[] spots =
            [.. Spots.Select(spot => New("Spot").At(side.Sign * spot.X, 0, spot.Z).Turned(0, 180 + side.Sign * spot.Turn, 0))];
        return New("Line-up", [.. spots, generator.Owner]).Add(new LineUp { Generator = generator });
    }

    /// <summary>Eight players in full detail are too much for a software renderer: there, only their faces keep it.</summary>
    static void CoarsenClothes(BuiltCharacter character)
    {
        foreach (var part in character.Renderers)
            if (part.SharedMaterial.Shader is "Kit" or "Pad") Generators.CoarsenFrom(part, distance: 0);
    }
}
