namespace Blueline.Content;

/// <summary>The puck. Its origin is the middle of its lower face, and its local z points up when it lies flat.</summary>
static class PuckTemplate
{
    const float Radius = RinkConstants.kPuckRadius, Height = RinkConstants.kPuckHeight, Mass = 0.17f;

    public static Mesh Mesh => Assets.RequireFile<Model>("Models/Stadium/puck").MeshOf("Puck");

    public static SceneObject Build()
    {
        var puck = new Puck
        {
            EnhancedHighlightAndShadow = Spot("Highlight", "puck_highlight", Color.White, 0.72f),
            EnhancedShadow = Spot("Shadow", "puck_shadow", Color.White with { A = 0.6f }, 0.4f),
            RealisticShadow = Spot("Plain shadow", "puck_shadow", Color.White with { A = 0.45f }, 0.28f),
        };
        puck.Shot = new PuckShot { Puck = puck };
        puck.recorder = new() { AdditionalBehaviours = [puck, puck.Shot] };

        var root = New("Puck", Physique(Puck.Tag)).With(puck, puck.Shot, puck.recorder,
            Hits(), new AudioSource { SpatialBlend = Sounds.OnTheIce, PitchSpread = Sounds.PitchSpread },
            New("Rubber", new MeshRenderer(Mesh, new Material("Skin")) { Reflected = true }),
            puck.EnhancedHighlightAndShadow.Owner, puck.EnhancedShadow.Owner, puck.RealisticShadow.Owner).Turned(-90, 0, 0);
        Wakes.AddTo(root);
        return root.With(Effects.PuckImpacts(Mass));
    }

    /// <summary>The body and the colliders of any puck.</summary>
    public static IPart[] Physique(string tag) =>
    [
        new Body { Mass = Mass },
        New("Sphere", Layer.CollisionPuckSphere,
            Surface.Puck.Of(new SphereCollider { Radius = Radius, Center = new(0, 0, Radius) })).Tagged(tag),
        New("Box", Layer.CollisionPuckBox,
            new BoxCollider { Size = new(2 * Radius, 2 * Radius, Height), Center = new(0, 0, Height / 2) }),
    ];

    static ObjectHighlighter Spot(string name, string picture, Color tint, float size)
    {
        var spot = new ObjectHighlighter { tint = tint };
        var look = Material.Decal(StadiumMaterials.Picture(picture), tint);
        New(name, new MeshRenderer(Mesh.GroundQuad, look), spot).Scaled(size);
        return spot;
    }

    static PuckAudio Hits() => new()
    {
        HitFrame = Hit("hit_frame", 1, 30),
        HitBoards = Hit("hit_boards", 1, 35),
        HitGlass = Hit("hit_glass", 1, 30),
        HitIce = Hit("hit_ice", 1, 9),
        Taken = Sounds.Takes("stick_receive"),
    };

    /// <summary>From silent to full between two changes of speed, in metres a second.</summary>
    static PuckAudio.HitAudio Hit(string sound, float softest, float hardest) =>
        new(Sounds.Takes(sound), softest * Mass, hardest * Mass);
}
