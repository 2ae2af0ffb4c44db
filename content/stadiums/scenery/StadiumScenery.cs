/*
 * Puts together what is seen of a stadium, in one of two ways: Dress hangs it on a stadium built
 * for a match, and Backdrop returns a scene that stands alone. Both go through Building, which
 * joins the rink, the scenery, the gate, the moving life, the light and the scoreboard, and
 * returns the show for the caller to install in its own way. The models of one instance share its
 * materials, which are made once for each name.
 */
namespace Blueline.Content;

/// <summary>What is seen of a stadium, from the models of art/rink.</summary>
public sealed class StadiumScenery(StadiumLook look)
{
    static readonly string[] Mirrored = ["Boards", "GateClosed", "Lamps"];

    readonly StadiumMaterials materials = new(look);

    /// <summary>
    /// A whole stadium with its goals, its crowd and its light, for where no match is played. It has no camera,
    /// so its big screens show adverts.
    /// </summary>
    public static SceneObject Backdrop(StadiumLook look)
    {
        var scenery = new StadiumScenery(look);
        var (building, show) = scenery.Building(bigScreen: ShowMaterials.AdvertScreen);
        show.InstallBackdrop();
        return New("Backdrop", building, RinkGlass.Backdrop(),
            scenery.Goal().At(0, 0, -RinkConstants.kGoalLineOffset),
            scenery.Goal().At(0, 0, RinkConstants.kGoalLineOffset).Turned(0, 180, 0));
    }

    /// <summary>Gives a bare stadium this stadium's looks.</summary>
    internal Stadium Dress(Stadium stadium)
    {
        var (building, show) = Building(BigScreenTemplate.MaterialName);
        stadium.Owner.Add(building);
        stadium.openable = building.Get<Openable>();
        stadium.introAudio = building.Add(SoundTemplates.Intro());
        building.With(look.NearbySounds());
        // The cars are found here because Building has already added the look's Life. For a look
        // without cars the loop does nothing, and a backdrop's cars get no siren.
        foreach (var cars in building.AllBelow<MovingCars>()) TrafficTemplate.AddSiren(cars);
        stadium.camera?.Background = look.Dusk;
        foreach (var end in stadium.teamObjects)
        {
            end.goal.Owner.Add(Goal());
            end.goal.redLight = Lamp(end.goal.Owner, -0.3f, Palette.Red);
            end.goal.greenLight = Lamp(end.goal.Owner, 0.3f, Palette.Green);
        }
        show.Install(stadium);
        return stadium;
    }

    (SceneObject Building, StadiumShow Show) Building(string bigScreen)
    {
        // Comes before this look's own models are loaded, so that the files of the other stadiums
        // are let go first.
        look.ReleaseOthers();
        var building = Instantiate("rink");
        // Only the big screen's material is swapped: a match passes its own name back, a backdrop
        // the name of the advert screen.
        building.Add(look.Load<Model>("scenery")
            .Instantiate(name => materials.Named(name == BigScreenTemplate.MaterialName ? bigScreen : name)));
        var parts = building.AllBelow<Renderer>();
        // Runs before life and scoreboard are added, so it leaves their renderers as they are.
        foreach (var part in parts) part.Reflected = Mirrored.Contains(part.Owner.Name);

        // Searches only the direct children of the rink, by the start of their names; without a
        // match the array is empty.
        SceneObject[] Called(string start) =>
            [.. building.Children.Where(part => part.Name.StartsWith(start, StringComparison.Ordinal))];

        var gate = new Openable { openObjects = Called("GateOpen"), closedObjects = Called("GateClosed") };
        gate.Close();
        if (look.Life is { } life) building.Add(life(look));
        var show = new StadiumShow(look, building);
        var score = new StadiumScoreboard
        {
            Crowd = show.Crowd, Digits = new("Digits"), Faces = [.. look.Plan.Scoreboards.Select(Face)],
        };
        // The scoreboard and the renderer beside it hold the same Digits mesh, so what is written
        // to the one is drawn by the other.
        building.With(gate, look.Light.Build(),
            New("Score", score, new MeshRenderer(score.Digits, Material.Effect(StadiumMaterials.Picture("digits")))));
        return (building, show);
    }

    static StadiumScoreboard.Face Face(StadiumPlan.Face face) => new(face.Middle, Rotations.Yaw(face.Heading), face.Width);

    SceneObject Goal()
    {
        var goal = Instantiate("goal");
        // The model must have a child "Frame" with a renderer, otherwise this throws.
        var frame = goal.Child("Frame")!.Get<Renderer>()!;
        frame.CastsShadow = true;
        frame.Reflected = true;
        return goal;
    }

    /// <summary>Stands behind the glass, low enough to leave the view from above free.</summary>
    GoalLight Lamp(SceneObject goal, float x, Color color)
    {
        var lamp = goal.Add(Instantiate("lamp").At(x, 1.85f, -3.8f).Scaled(0.8f));
        var dome = lamp.Child("Dome")!.Get<MeshRenderer>()!;
        var glow = lamp.Child("Glow")!.Get<MeshRenderer>()!;
        // The red and the green lamp share their materials, so each colour goes into the overrides
        // of its own renderer; set on the material, it would tint the other lamp too. The unlit
        // dome keeps 45% of its colour.
        dome.Overrides().Set("_MainColor", Color.Lerp(color, Palette.Night, 0.55f));
        glow.Overrides().Set("_Tint", color.ToVector() * new Vector4(3, 3, 3, 1));
        glow.Reflected = true;
        glow.LocalBounds = new(Vector3.Zero, new(4));
        var lit = New("Lit dome", new MeshRenderer(dome.Mesh!, new Material("Plain") { Tint = color }.With("_Glow", 2.5f)));
        var light = new GoalLight { offLight = dome.Owner, onLight = lamp.Add(lit), lightGlow = glow.Owner };
        light.TurnOnLight(false);
        return light;
    }

    SceneObject Instantiate(string model) => Assets.RequireFile<Model>("Models/Stadium/" + model).Instantiate(materials.Named);
}
