/*
 * Builds the object that holds the dragon breeds and the paths they fly. Each breed is a template
 * with a function that builds its dragon: a tinted model, an animator with two states, and a
 * template for its shadow. The names Flap and Glide tie paths and animation together: Path writes
 * them at the waypoints, and the graph uses them as triggers, states and clips.
 */
namespace Blueline.Content;

/// <summary>The dragons over the castle, from art/stadiums/dragon.py.</summary>
static class DragonsTemplate
{
    const string Flap = "Flap", Glide = "Glide";
    const float ShadowSize = 12, BlendSeconds = 0.4f, Glow = 1.35f;

    static readonly (string Hide, string Wings, float Size)[] Breeds =
        [("#FF4434", "#FFA040", 1.05f), ("#3CD070", "#E0E060", 0.85f), ("#48A8FF", "#C8F0FF", 0.7f)];

    public static SceneObject Build(StadiumLook look) => New("Dragons", new Dragons
    {
        DragonPrefabs = [.. Breeds.Select(breed => new Template(() => Dragon(look, breed.Hide, breed.Wings, breed.Size)))],

        // They rise and sink behind the walls, keep clear of the towers, and stay above the cameras.
        Paths =
        [
            Path(new(-70, 2, 22), new(-34, 19, 22), new(-2, 19, 27), new(12, 18, 8), new(5, 18, -18), new(-30, 20, -24),
                new(-70, 2, -24)),
            Path(new(70, 2, -24), new(32, 24, -22), new(0, 24, -30), new(-12, 23, -8), new(-4, 23, 30), new(32, 24, 26),
                new(70, 2, 24)),
            Path(new(-80, 2, -10), new(-48, 28, 0), new(-14, 29, 22), new(16, 29, 16), new(46, 28, -4), new(44, 26, -58),
                new(60, 2, -90)),
        ],
    });

    /// <summary>A dragon beats its wings wherever it does not lose height.</summary>
    static DragonPath Path(params Vector3[] points)
    {
        // Names the movement for the leg that ends at a point, coming from one neighbour; it is
        // asked for both, so the second answer serves the path flown backwards. In the first path,
        // point 3 (height 18) gets Glide from point 2 (19) and Flap from point 4 (18), as level
        // counts as no loss. An end of the path has no neighbour on one side and gets "".
        string Towards(int point, int from) =>
            from < 0 || from == points.Length ? "" : points[point].Y < points[from].Y ? Glide : Flap;

        var waypoints = points.Select((point, i) => new DragonPathWaypoint(point, Towards(i, i - 1), Towards(i, i + 1)));
        return new() { DragonPathWaypoints = [.. waypoints] };
    }

    static SceneObject Dragon(StadiumLook look, string hide, string wings, float size)
    {
        var graph = new StateGraph { ClipFile = look.File("dragon") }.Triggers(Flap, Glide);
        // A large dragon beats its wings more slowly: 1.26 s for size 1.05, 0.84 s for size 0.7.
        graph.Base.State(Flap).Plays(Flap).Lasts(1.2f * size).Loops().Clears(Glide).To(Glide, Glide).Blend(BlendSeconds);
        // Gliding also ends by itself after its 3 seconds, without a trigger; flapping goes on
        // until Glide is set.
        graph.Base.State(Glide).Plays(Glide).Lasts(3).Loops().Clears(Flap).To(Flap, Flap).Blend(BlendSeconds)
            .To(Flap, Condition.Ended).Blend(BlendSeconds);
        var model = look.Load<Model>("dragon").Instantiate(part =>
            Skin(part switch { "Hide" => Color.Hex(hide), "Wings" => Color.Hex(wings), _ => Color.White }));
        var shadow = look.Picture("dragon_shadow");
        return model.Scaled(size).With(new Animator { Graph = graph }, new Dragon
        {
            ShadowPrefab = new(() => Shadow(shadow, size)),
            InactivityDurationRandomRange = new(0, 4),
            HeadingLerp = new() { Low = 0.03f, Medium = 0.03f, High = 0.03f, VeryHigh = 0.03f },
            Speed = 11,
            WaypointArrivalRadius = 8,
        });
    }

    /// <summary>Dragons are seen from below, which is their shaded side.</summary>
    static Material Skin(Color color) => new Material("Lit").With("_Tint", color.ToVector() * new Vector4(Glow, Glow, Glow, 1));

    static SceneObject Shadow(Texture picture, float size) =>
        New("Dragon shadow", new MeshRenderer(Mesh.Quad, Material.Decal(picture, Color.White)), new DragonShadow())
            .Scaled(ShadowSize * size);
}
