namespace Blueline.Content;

/// <summary>What every skater carries for his ability, whichever it is.</summary>
static class AbilityTemplates
{
    /// <summary>The component on its own object, with the ring that shows the human who is ready.</summary>
    public static PlayerSpecialAbility ForSkater()
    {
        Texture[] rings = [Ring("shooter"), Ring("defender"), Ring("mover")];
        var ability = new PlayerSpecialAbility
        {
            ShotPuckParticlesPrefab = new(() => New("Shot particles", new SpecialAbilityShotPuckParticles())),
            SkeletonScalerPrefab = new(Scaler),
            SpecialAbilityGroupTextures = rings,
            SpecialAbilityTriggerableTint = Palette.Violet,
            SpecialAbilityNotTriggerableTint = Palette.Violet.Faded(0.3f),
        };
        var ring = new MeshRenderer(Mesh.GroundQuad, Material.Decal(rings[0], Color.White));
        New("Special Ability", ability,
            New("Ready", new ObjectHighlighter { yPlane = 0.015f }, ring).Scaled(2.9f).Inactive(), Auras.Charged());
        return ability;
    }

    /// <summary>Holds an effect for every quality class.</summary>
    public static QualityFieldGameObject Always(Func<SceneObject> build) => new() { Low = new(build) };

    /// <summary>An effect that is told whether it may be rich, as it may on a graphics card.</summary>
    public static QualityFieldGameObject ByQuality(Func<bool, SceneObject> build) =>
        new() { Low = new(() => build(false)), High = new(() => build(true)) };

    static Texture Ring(string group) => Assets.RequireFile<Texture>($"Textures/Effects/ready_{group}");

    static SceneObject Scaler() => New("Scaler", new SpecialAbilitySkeletonScaler
    {
        ScaledSize = 1.5f,
        ScaleChangeDuration = 0.45f,
        ScaleChangeCurve = Curve.Smooth((0, 0), (0.55f, 1.25f), (0.8f, 0.92f), (1, 1)),
    });
}
