namespace Blueline.Content;

/// <summary>What is seen of the white lamps that light the ice.</summary>
static class Floodlights
{
    public const string HaloMaterial = "Halos";

    const int MostFlares = 6;
    const float HaloRadius = 1.7f, LampKelvin = 6200;

    /// <summary>One mesh for all lamps, which also gleams in the ice.</summary>
    public static SceneObject Halos(StadiumPlan plan)
    {
        var mesh = new Mesh("Halos");
        foreach (var lamp in plan.Floodlights) mesh.AddQuad(lamp, default, default, Color.White, new(-1, 1, 2, -2));
        foreach (ref var corner in mesh.Vertices) corner.Normal = new(0, HaloRadius, 0);
        var material = new Material("Glow")
        {
            Name = HaloMaterial, Tint = Color.FromTemperature(LampKelvin), Blend = Blend.Additive, TwoSided = true,
        };
        var bounds = mesh.Bounds with { Extents = mesh.Bounds.Extents + new Vector3(HaloRadius) };
        return New("Floodlights", new MeshRenderer(mesh, material) { Reflected = true, LocalBounds = bounds });
    }

    /// <summary>A few of the lamps have a streak and a star as well.</summary>
    public static SceneObject Flares(StadiumPlan plan)
    {
        var streaks = Layer(plan, "flare", strength: 0.4f);
        var stars = Layer(plan, "sparkle", strength: 0.7f);
        return New("Flares", streaks, stars, new LightFlareCollectionFaceCamera
        {
            BaseLayerList = [.. streaks.Children],
            SparkleLayerList = [.. stars.Children],
            BaseLayerSettings = new() { widthScale = 2, zRotation = 0, minimumSize = 1.5f, maximumSize = 5 },
            SparkleLayerSettings = new() { minimumSize = 1, maximumSize = 7, angleConeMaxSize = 8 },
        });
    }

    /// <summary>The wide glare of the flared lamps when the camera looks straight into one.</summary>
    public static SceneObject Dazzle(LightFlareCollectionFaceCamera flares) => New("Dazzle",
        new MeshRenderer { SharedMaterials = [Glare("flare", strength: 0.35f)] },
        new FancySpotLights { spotLightsParent = flares.BaseLayerList.FirstOrDefault()?.Parent });

    static Material Glare(string picture, float strength) =>
        ShowMaterials.Light("Flare", picture).With("_Color", Palette.Ice).With("_Strength", strength);

    /// <summary>Each stands a little nearer to the middle than its lamp.</summary>
    static SceneObject Layer(StadiumPlan plan, string picture, float strength)
    {
        var material = Glare(picture, strength);
        return New(picture, [.. LightShow.Spread(plan.Floodlights, MostFlares).Select(lamp =>
            New("Flare", new MeshRenderer(Mesh.Quad, material)).At(lamp - lamp.Normalized()))]);
    }
}
