/*
 * Assigning CurrentLighting applies a profile: the ice's brightness, the light's intensity and a
 * set of materials for each kind of renderer. A profile's materials are built when it is first
 * applied and kept in the profile, so later switches only hand them out again. Created must run
 * first, because it stores the renderers' own materials in FullLighting, and the faded transparent
 * ones are copied from those.
 */
namespace ZazovaZido;

/// <summary>Switches the stadium between the light of play and the darkness of a show.</summary>
public sealed class StadiumRealtimeLighting : Component
{
    /// <summary>How bright things are. The factors of materials count as they stand when the profile is first used.</summary>
    public sealed class LightingProfile
    {
        public float IceBrightness = 1, RealtimeLightIntensity = 1;
        public float TransparencyAlphaMultiply = 1, BoardsDiffuseMultiply = 1, GoalNetDiffuseMultiply = 1, GlassAlpha = 1;

        /// <summary>One for each renderer of their kind; the full profile holds the renderers' own.</summary>
        internal Material[]? TransparencyMaterials, BoardMaterials, GlassMaterials, GoalNetMaterials;
    }

    const string Tint = "_Tint", Alpha = "_Alpha";

    public Light? RealtimeLight;
    public Ice? Ice;
    public Renderer[] TransparentRenderers = [], BoardRenderers = [], GlassRenderers = [], GoalNetRenderers = [];

    /// <summary>Without its template a kind keeps its materials in every profile.</summary>
    public Material? ReplacementBoardMaterial, ReplacementGlassMaterial, ReplacementGoalNetMaterial;

    public LightingProfile FullLighting = new(), IntroLighting = new(), GoalLighting = new();

    public LightingProfile CurrentLighting
    {
        get => field ?? FullLighting;
        set
        {
            field = value;
            Apply(value);
        }
    }

    protected override void Created()
    {
        // Filling all four sets beforehand means that applying FullLighting gives the renderers
        // their own materials back instead of building replacements. Its material factors
        // therefore have no effect; only its ice brightness and light intensity do.
        FullLighting.TransparencyMaterials = OwnMaterials(TransparentRenderers);
        FullLighting.BoardMaterials = OwnMaterials(BoardRenderers);
        FullLighting.GlassMaterials = OwnMaterials(GlassRenderers);
        FullLighting.GoalNetMaterials = OwnMaterials(GoalNetRenderers);
        CurrentLighting = FullLighting;
    }

    static Material[] OwnMaterials(Renderer[] renderers) => Array.ConvertAll(renderers, renderer => renderer.Material);

    static Material Faded(Material own, float factor)
    {
        var copy = own.Copy();
        // An own alpha of 0.8 with a factor of 0.5 gives 0.4. A material without the tint property
        // is copied unchanged.
        if (copy.Has(Tint)) copy.Tint = own.Tint with { A = own.Tint.A * factor };
        return copy;
    }

    static Material[] Replacements(Renderer[] renderers, Material template, string property, float value) =>
        Array.ConvertAll(renderers, renderer =>
        {
            var copy = template.Copy();
            // The template is shared by the whole kind, so each copy takes over the picture of its
            // own renderer; otherwise all boards would look alike.
            copy.MainTexture = renderer.SharedMaterial.MainTexture;
            // All four components get the same value, so a factor of 0.5 for the tint sets its
            // alpha to 0.5 too.
            if (copy.Has(property)) copy.Set(property, new Vector4(value));
            return copy;
        });

    static void Give(Renderer[] renderers, Material[] materials)
    {
        // Renderer and material are paired by index, and only the first material slot is
        // exchanged. The renderer arrays must keep their order and length once a profile has been
        // built: a longer one would run past the end of the materials.
        for (int i = 0; i < renderers.Length; i++) renderers[i].SharedMaterials[0] = materials[i];
    }

    static void Replace(Renderer[] renderers, Material? template, ref Material[]? cache, string property, float value)
    {
        if (template is null) return;
        // The cache is passed by reference so that the new array lands in the profile itself and
        // is found there next time.
        cache ??= Replacements(renderers, template, property, value);
        Give(renderers, cache);
    }

    void Apply(LightingProfile profile)
    {
        Ice?.TintMultiplier = profile.IceBrightness;
        // This is null until Created has run; a profile applied earlier leaves the transparent
        // renderers as they are.
        if (FullLighting.TransparencyMaterials is { } own)
        {
            profile.TransparencyMaterials ??= FadedTransparencies(own, profile.TransparencyAlphaMultiply);
            Give(TransparentRenderers, profile.TransparencyMaterials);
        }
        Replace(BoardRenderers, ReplacementBoardMaterial, ref profile.BoardMaterials, Tint, profile.BoardsDiffuseMultiply);
        RealtimeLight?.Intensity = profile.RealtimeLightIntensity;
        Replace(GlassRenderers, ReplacementGlassMaterial, ref profile.GlassMaterials, Alpha, profile.GlassAlpha);
        Replace(GoalNetRenderers, ReplacementGoalNetMaterial, ref profile.GoalNetMaterials, Tint, profile.GoalNetDiffuseMultiply);
    }

    static Material[] FadedTransparencies(Material[] own, float factor) => Array.ConvertAll(own, one => Faded(one, factor));
}
