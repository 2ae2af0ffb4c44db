namespace Blueline.Content;

/// <summary>What every skater carries for his ability, whichever it is.</summary>
static class AbilityTemplates
{
    /// <summary>The component on its own object, with the ring that shows the human who is ready.</summary>
    public static PlayerSpecialAbility ForSkater()
    {
        var ring = Assets.RequireFile<Texture>("Sprites/ring_mate");
        var ability = new PlayerSpecialAbility
        {
            ShotPuckParticlesPrefab = new(() => New("Shot particles", new SpecialAbilityShotPuckParticles())),
            SkeletonScalerPrefab = new(Scaler),
            SpecialAbilityGroupTextures = [ring, ring, ring],
            SpecialAbilityTriggerableTint = Palette.Gold,
            SpecialAbilityNotTriggerableTint = Palette.Gold.Faded(0.35f),
        };
        New("Special Ability", ability,
            New("Ready", new ObjectHighlighter { yPlane = 0.015f }, new MeshRenderer(Mesh.GroundQuad, Material.Decal(ring, Color.White)))
                .Scaled(3).Inactive());
        return ability;
    }

    /// <summary>Holds an effect for every quality class.</summary>
    public static QualityFieldGameObject Always(Func<SceneObject> build) => new() { Low = new(build) };

    /// <summary>An effect that is told whether it may be rich, as it may on a graphics card.</summary>
    public static QualityFieldGameObject ByQuality(Func<bool, SceneObject> build) =>
        new() { Low = new(() => build(false)), High = new(() => build(true)) };

    static SceneObject Scaler() => New("Scaler", new SpecialAbilitySkeletonScaler
    {
        ScaledSize = 1.5f,
        ScaleChangeDuration = 0.45f,
        ScaleChangeCurve = Curve.Smooth((0, 0), (0.55f, 1.25f), (0.8f, 0.92f), (1, 1)),
    });
}
