namespace Blueline.Pictures;

/// <summary>Pose sheets: a row of eight moments for each clip that the model graphs play.</summary>
public sealed class PosesScenario : Scenario
{
    const int Moments = 8, RowsPerSheet = 7;
    const float Spacing = 2.1f, Distance = 10;

    // Small characters can be seen through a long lens and still be near enough for their finest meshes.
    const float Scale = 0.2f;

    static readonly string[] WithPuck =
        ["Carry", "Pass", "WristShot", "SlapShot", "Checked", "Turn180", "Smother", "HoldToChest"];

    public override string About => "<skater|goalie> [yaw] [beginnings of clip names]: pose sheets; use --size 1440x230";

    public override void Play(Studio studio, string[] arguments)
    {
        if (arguments is not [("skater" or "goalie") and var kind, .. var wanted]) throw new ArgumentException($"poses {About}");
        if (float.TryParse(wanted.FirstOrDefault(), out float yaw)) wanted = wanted[1..];
        else yaw = 145;

        var graph = kind == "goalie" ? ModelGraphs.Goalie() : ModelGraphs.Skater();
        var set = graph.Clips!;
        string look = kind == "goalie" ? "goalie_1" : "allrounder_1";
        var characters = Enumerable.Range(0, Moments).Select(i => Stand(look, i, yaw)).ToList();
        var caption = Style.Label("", 56, Palette.Blue, new(0, 1));
        World.Spawn(UiBuilding.Screen("Caption", 0, caption));
        var ice = new Material("Ice").With("_AlbedoTint", Palette.Ice);
        World.Spawn(New("Floor", new MeshRenderer(Mesh.GroundQuad, ice)).Scaled(60));

        var centre = Vector3.UnitY * 1.05f * Scale;
        var screen = World.Current.ScreenSize;
        float halfHeight = (Moments + 0.6f) * Spacing * Scale / 2 * screen.Y / screen.X;
        float fieldOfView = float.RadiansToDegrees(2 * halfHeight / Distance);
        studio.Look(centre + new Vector3(0, 0.22f, -0.975f) * Distance, centre, fieldOfView);

        var names = set.All.Keys.Where(name => wanted is [] || wanted.Any(name.StartsWith)).Order(StringComparer.Ordinal);
        foreach (var (index, sheet) in names.Chunk(RowsPerSheet).Index())
            studio.Save($"poses-{kind}-{index + 1}", Picture.Sheet([.. sheet.Select(Row)], 1));

        Picture Row(string name)
        {
            var clip = set.Find(name) ?? throw new ContentException($"{graph.ClipFile} lacks the clip \"{name}\".");
            foreach (var (i, character) in characters.Index())
            {
                clip.Pose(character, set, i / (float)Moments);
                character.Named("Puck")!.SetActive(WithPuck.Any(name.StartsWith));
            }
            caption.Get<Text>()!.Set($" {name}   {clip.Seconds:0.00} s");
            studio.Frames(1);
            return studio.Photograph();
        }
    }

    static SceneObject Stand(string look, int place, float yaw)
    {
        var character =
            SampleCharacters.Build(look, new("kit_001", Palette.Blue, Palette.Gold, 17, "BLUELINE", "Sprites/Crests/PBN"));
        var puck = new MeshRenderer(Assets.RequireFile<Model>("Models/Stadium/puck").MeshOf("Puck"), new Material("Skin"));
        character.Named("PuckBone")!.With(New("Puck", puck).Turned(-90, 0, 0));
        World.Spawn(character.Scaled(Scale).Turned(0, yaw, 0)).Position =
            Vector3.UnitX * (place - (Moments - 1) / 2f) * Spacing * Scale;
        return character;
    }
}
