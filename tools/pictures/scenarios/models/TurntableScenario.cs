namespace Blueline.Pictures;

/// <summary>Shows one thing from four sides, or a character at eight moments of a clip.</summary>
public sealed class TurntableScenario : Scenario
{
    public override string About =>
        "<character such as bruiser_2 | template | model file> [clip]: from four sides, or a clip's eight moments";

    public override void Play(Studio studio, string[] arguments)
    {
        if (arguments is []) throw new ArgumentException($"turntable {About}");
        var thing = World.Spawn(Build(arguments[0]));
        var renderers = thing.AllBelow<Renderer>();
        var low = renderers.Select(Measure).Select(box => box.Min).Aggregate(Vector3.Min);
        var high = renderers.Select(Measure).Select(box => box.Max).Aggregate(Vector3.Max);
        float size = MathF.Max(high.Y - low.Y, MathF.Max(high.X - low.X, high.Z - low.Z) * 1.3f);
        var centre = new Vector3(0, (low.Y + high.Y) / 2, 0);
        World.Spawn(Floor(size));

        var cells = new List<Picture>();
        for (int i = 0; i < (arguments.Length > 1 ? 8 : 4); i++)
        {
            if (arguments is [_, var clip]) ClipNamed(clip, out var set).Pose(thing, set, i / 7f);
            var direction = new Vector3(0, 0.3f, 1).Rotated(Rotations.Yaw(arguments.Length > 1 ? 35 : 20 + i * 90));
            studio.Look(centre + direction * size * 2.7f, centre, 28);
            var picture = studio.Photograph();
            cells.Add(picture.Narrowed(Math.Min(picture.Width, picture.Height * (arguments.Length > 1 ? 4 : 3) / 4)));
        }
        studio.Save(Path.GetFileName(string.Join('-', arguments)), Picture.Sheet(cells, 4));
    }

    static Bounds Measure(Renderer renderer) => renderer is SkinnedMeshRenderer skin ? skin.LocalBounds : renderer.WorldBounds;

    static SceneObject Build(string name) =>
        Assets.Load<Template>(name)?.Build()
        ?? Assets.LoadFile<Model>(name)?.Instantiate()
        ?? SampleCharacters.Build(name, new("kit_001", Palette.Blue, Palette.Gold, 17, "BLUELINE", "Sprites/Crests/PBN"));

    static Clip ClipNamed(string name, out ClipSet set)
    {
        foreach (string file in Directory.GetFiles(Path.Combine(Assets.ContentFolder, "assets", "Moves"), "*.glb").Order())
        {
            set = Assets.RequireFile<ClipSet>("Moves/" + Path.GetFileNameWithoutExtension(file));
            if (set.Find(name) is { } clip) return clip;
        }
        throw new ContentException($"No file of content/assets/Moves has a clip \"{name}\".");
    }

    static SceneObject Floor(float size) =>
        New("Floor", new MeshRenderer(Mesh.GroundQuad,
            new Material("Ice") { MainTexture = Assets.RequireFile<Texture>("Textures/Stadium/ice"), Tiled = true }
            .With("_AlbedoTint", Palette.Ice))).Scaled(size * 40);
}
