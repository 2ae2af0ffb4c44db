using System.Runtime.InteropServices;

namespace Blueline.Content;

/// <summary>What is seen of a stadium, from the models of art/rink.</summary>
public sealed class StadiumScenery(StadiumLook look)
{
    const int SeatsARow = 8;

    static readonly string[] Mirrored = ["Boards", "GateClosed", "Lamps"];

    readonly StadiumMaterials materials = new(look);

    /// <summary>One entry of seats.bytes. The rows of a block are drawn, or left out, together.</summary>
    readonly record struct SeatRow(float Block, InstancedRenderer.Instance Row);

    /// <summary>
    /// A whole stadium with its goals, its crowd and its light, for where no match is played. It has no camera.
    /// </summary>
    public static SceneObject Backdrop(StadiumLook look)
    {
        var scenery = new StadiumScenery(look);
        return New("Backdrop", scenery.Building(), RinkGlass.Backdrop(),
            scenery.Goal().At(0, 0, -RinkConstants.kGoalLineOffset),
            scenery.Goal().At(0, 0, RinkConstants.kGoalLineOffset).Turned(0, 180, 0));
    }

    /// <summary>Gives a bare stadium this stadium's looks.</summary>
    internal Stadium Dress(Stadium stadium)
    {
        var building = stadium.Owner.Add(Building());
        stadium.ice = building.Get<Ice>();
        stadium.crowd = building.Get<Crowd>();
        stadium.openable = building.Get<Openable>();
        stadium.stadiumRecoloring = building.Get<StadiumRecoloring>();
        stadium.introAudio = building.Add(SoundTemplates.Intro());
        stadium.camera?.Background = look.Dusk;
        foreach (var end in stadium.teamObjects)
        {
            end.goal.Owner.Add(Goal());
            end.goal.redLight = Lamp(end.goal.Owner, -0.3f, Palette.Red);
            end.goal.greenLight = Lamp(end.goal.Owner, 0.3f, Palette.Green);
        }
        return stadium;
    }

    SceneObject Building()
    {
        var building = Instantiate("rink");
        building.Add(look.Load<Model>("scenery").Instantiate(materials.Named));
        var parts = building.AllBelow<Renderer>();
        foreach (var part in parts) part.Reflected = Mirrored.Contains(part.Owner.Name);

        Renderer[] Made(params string[] of) => [.. parts.Where(part => of.Contains(part.SharedMaterial.Name))];
        SceneObject[] Called(string start) =>
            [.. building.Children.Where(part => part.Name.StartsWith(start, StringComparison.Ordinal))];

        var gate = new Openable { openObjects = Called("GateOpen"), closedObjects = Called("GateClosed") };
        gate.Close();
        var crowd = new Crowd
        {
            CrowdMaterial = materials.Named("Crowd"),
            CameraFlashParticleSystems = [CameraFlashes()],
            AudioSystem = building.Add(SoundTemplates.Crowd()).Get<CrowdAudio>()!,
        };
        var score = new StadiumScoreboard
        {
            Crowd = crowd, Digits = new("Digits"), Faces = [.. look.Plan.Scoreboards.Select(Face)],
        };
        return building.With(gate, crowd, Spectators(), New("Flashes", crowd.CameraFlashParticleSystems[0]),
            new Ice { IceRenderers = Made("Ice"), CleanTint = look.Ice, DirtyTint = look.Ice, CleanScratches = 0.1f },
            new StadiumRecoloring { PrimaryRecolorRenderers = Made("Rail", "Boards"), Signs = Made("Ribbon", "Banners") },
            New("Score", score, new MeshRenderer(score.Digits, Material.Effect(StadiumMaterials.Picture("digits")))),
            look.Light.Build());
    }

    static StadiumScoreboard.Face Face(StadiumPlan.Face face) => new(face.Middle, Rotations.Yaw(face.Heading), face.Width);

    SceneObject Goal()
    {
        var goal = Instantiate("goal");
        var frame = goal.Child("Frame")!.Get<Renderer>()!;
        frame.CastsShadow = frame.Reflected = true;
        return goal;
    }

    /// <summary>Stands behind the glass, low enough to leave the view from above free.</summary>
    GoalLight Lamp(SceneObject goal, float x, Color color)
    {
        var lamp = goal.Add(Instantiate("lamp").At(x, 1.85f, -3.8f).Scaled(0.8f));
        var dome = lamp.Child("Dome")!.Get<MeshRenderer>()!;
        var glow = lamp.Child("Glow")!.Get<MeshRenderer>()!;
        dome.Overrides().Set("_MainColor", Color.Lerp(color, Palette.Night, 0.55f));
        glow.Overrides().Set("_Tint", color.ToVector() * 3);
        glow.Reflected = true;
        glow.LocalBounds = new(Vector3.Zero, new(4));
        var lit = New("Lit dome", new MeshRenderer(dome.Mesh!, new Material("Plain") { Tint = color }.With("_Glow", 2.5f)));
        var light = new GoalLight { offLight = dome.Owner, onLight = lamp.Add(lit), lightGlow = glow.Owner };
        light.TurnOnLight(false);
        return light;
    }

    SeatRow[] Seats()
    {
        var (name, bytes) = look.Load<BinaryAsset>("seats");
        var rows = MemoryMarshal.Cast<byte, SeatRow>(bytes.AsSpan());
        if (rows.IsEmpty || MemoryMarshal.AsBytes(rows).Length != bytes.Length)
            throw new ContentException($"The file content/assets/{name}.bytes is damaged: it is cut short.");
        return [.. rows];
    }

    ParticleSystem CameraFlashes()
    {
        var places = new Mesh("Photographers");
        foreach (var seats in Seats()) places.Add(new(seats.Row.Position + new Vector3(0, 1.7f, 0), default, Color.White));
        return new()
        {
            Loop = true, MaxParticles = 16, Emitter = Emitter.Surface(places),
            StartLifetime = (0.14f, 0.2f), StartSize = (1.2f, 1.9f), StartSpeed = (0, 0), StartAngle = (-20, 20),
            SharedMaterial = Material.Effect(StadiumMaterials.Picture("flash"), Blend.Additive).With("_Glow", 1.5f),
        };
    }

    /// <summary>Quads without a size: the shader reads the seat from x and unfolds each towards the camera.</summary>
    static Mesh RowOfPeople()
    {
        var mesh = new Mesh("Row");
        for (int seat = 0; seat < SeatsARow; seat++)
            mesh.AddQuad(new(seat, 0, 0), default, default, Color.White, new(0, 0, 1, 1));
        return mesh;
    }

    SceneObject Instantiate(string model) => Assets.RequireFile<Model>("Models/Stadium/" + model).Instantiate(materials.Named);

    SceneObject Spectators()
    {
        var mesh = RowOfPeople();
        var reach = new Vector3(2.8f, 1, 2.8f);
        return New("Spectators", [.. Seats().GroupBy(seats => seats.Block, seats => seats.Row).Select(block =>
        {
            var places = block.Select(row => row.Position + Vector3.UnitY);
            var bounds = Bounds.Between(places.Aggregate(Vector3.Min) - reach, places.Aggregate(Vector3.Max) + reach);
            return New("Block", new InstancedRenderer(mesh, materials.Named("Crowd"), [.. block]) { LocalBounds = bounds });
        })]);
    }
}
