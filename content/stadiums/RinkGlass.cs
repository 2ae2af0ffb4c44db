namespace Blueline.Content;

/// <summary>The breakable glass on the boards, from art/rink/glass.py; it is the same in every stadium.</summary>
public static class RinkGlass
{
    const string Pillars = "Pillars";

    /// <summary>Over the paint in the ice, and under all that glows or flies.</summary>
    const int Order = -5;

    public static Material Material() =>
        new("Glass") { Name = StadiumMaterials.Glass, Blend = Blend.Alpha, TwoSided = true, Order = Order };

    /// <summary>Only to be looked at, for where no match is played.</summary>
    public static SceneObject Backdrop()
    {
        var material = Material();
        return Assets.RequireFile<Model>("Models/Stadium/glass").Instantiate(_ => material);
    }

    internal static GlassWobble Build()
    {
        var glass = Backdrop();
        var parts = glass.AllBelow<MeshRenderer>().ToLookup(part => part.Owner.Name == Pillars);

        // Not in the material, which the lighting exchanges and the gate's unbreakable panes share.
        var cracks = Assets.RequireFile<Texture>("Textures/Stadium/cracks");
        foreach (var panes in parts[false]) panes.Overrides().Set("_Cracks", cracks);

        var mesh = new GlassMesh { GlassShatter = Shatter(glass), GlassColliderTemplate = new(Collider) };
        return glass.With(mesh).Add(new GlassWobble
        {
            Renderers = [.. parts[false]],
            PillarRenderers = [.. parts[true]],
            GlassMesh = mesh,
            ShatterImpulse = 20,
            EffectRadius = 7,
            StartHeight = RinkColliders.BoardsTop,
            MaximumIntensityHeight = RinkColliders.GlassTop,
            TimeToFade = 1.4f,
        });
    }

    static SceneObject Collider()
    {
        var box = Surface.Boards.Of(new BoxCollider());
        return New("Pane", Layer.CollisionRink, box, new GlassCollider { Box = box }).Tagged("Rink");
    }

    static GlassShatter Shatter(SceneObject glass)
    {
        var broken = Assets.RequireFile<Model>("Models/Stadium/shards");
        var shards = new Material("Shard") { Blend = Blend.Alpha, TwoSided = true };
        var glitter = Hits.Glass();
        var shatter = new GlassShatter
        {
            PreShatteredMeshes = [broken.MeshOf("Broken1"), broken.MeshOf("Broken2"), broken.MeshOf("Broken3")],
            Exploder = new() { Material = shards, OutwardSpeed = (0.8f, 4), BackwardSpeed = (-3.5f, 3.5f), Lifetime = 4 },
            MeshLayer = (int)Layer.TransparentFX,
            Crash = new() { Variants = Sounds.Takes("glass_shatter"), SpatialBlend = Sounds.OnTheIce },
            Glitter = glitter.Get<ParticleSystem>(),
        };
        glass.With(shatter, glitter, New("Crash", shatter.Crash));
        return shatter;
    }
}
