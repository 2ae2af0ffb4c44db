using static Blueline.Content.Palette;

namespace Blueline.Content;

/// <summary>A damage zone's looks: amber when it appears, flashing red before it strikes, and then in flames.</summary>
static class ZoneTemplates
{
    const float EdgeWidth = 0.26f, AboveIce = 0.02f, FlameHeight = 2.3f;
    const float FlamesASquareMetre = 0.5f, SparksASquareMetre = 0.25f;
    const float AppearSeconds = 0.25f, FlashSeconds = 0.11f, CoolSeconds = 0.45f, FadeSeconds = 0.25f;
    const int Steps = 40;

    // The zone's colours all follow one number, which rises through these stages.
    const float Unseen = 0, Amber = 1, Dull = 2, Bright = 3, Blazing = 4, Glowing = 5, Gone = 6;

    static readonly Color Ember = Color.Hex("#FF5A14"), Glare = Color.Hex("#FFE96A");

    static readonly Gradient Edge = new((Unseen, Orange.Faded(0)), (Amber, Orange), (Dull, Red), (Bright, Red),
        (Blazing, White), (Glowing, Orange), (Gone, Orange.Faded(0)));

    static readonly Gradient Fill = new((Unseen, Gold.Faded(0)), (Amber, Gold.Faded(0.2f)), (Dull, Red.Faded(0.25f)),
        (Bright, Red.Faded(0.5f)), (Blazing, Glare.Faded(0.95f)), (Glowing, Ember.Faded(0.5f)), (Gone, Ember.Faded(0)));

    static readonly Gradient Stripes = new((Unseen, Orange.Faded(0)), (Amber, Orange.Faded(0.42f)), (Dull, Red.Faded(0.5f)),
        (Bright, Red.Faded(0.8f)), (Blazing, Glare.Faded(0.95f)), (Glowing, Ember.Faded(0.5f)), (Gone, Ember.Faded(0)));

    public static DamageZone Circle(float x, float y, float radius) =>
        Placed(new CircleDamageZone { Radius = radius, StepCount = Steps }, x, y);

    public static DamageZone Ring(float x, float y, float inner, float outer) =>
        Placed(new RingDamageZone { InnerRadius = inner, OuterRadius = outer, StepCount = Steps }, x, y);

    public static DamageZone Rectangle(float x, float y, float width, float depth) =>
        Placed(new RectangleDamageZone { Dimensions = new(width, depth) }, x, y);

    /// <param name="rise">How much nearer to the boss's end its right side lies than its left.</param>
    public static DamageZone Slant(float x, float y, float width, float depth, float rise) =>
        Placed(new ParallelogramDamageZone { Dimensions = new(width, depth), YOffset = rise }, x, y);

    static DamageZone Placed(DamageZone zone, float x, float y)
    {
        zone.EdgeThickness = EdgeWidth;
        zone.Height = FlameHeight;
        zone.ParticleSystems = [Flames(zone.Height), Particles.Sparks(1, 16, Orange, Gold)];
        zone.ParticleDensities = [FlamesASquareMetre, SparksASquareMetre];

        var colours = new DamageZoneColor();
        var stripes = new Material("Hazard") { Blend = Blend.Alpha, TwoSided = true, Order = Material.DecalOrder - 1 };
        var paint = new MeshRenderer { SharedMaterials = [stripes, Material.Decal(null, White)] };
        var voice = new AudioSource
        {
            Clip = Sounds.One("zone_strike"), SpatialBlend = Sounds.OnTheIce, SpeaksForGroup = true,
        };
        New(zone.GetType().Name, zone, voice, new Animator { Graph = Phases(zone, colours, voice) },
                New("Paint", paint, colours).At(0, AboveIce, 0))
            .With([.. zone.ParticleSystems.Select(system => New("Strike", system).Inactive())])
            .At(x, 0, y).Inactive();
        return zone;
    }

    static ParticleSystem Flames(float height)
    {
        var flames = AbilityParticles.Tongues(1, size: height);
        flames.StartLifetime = (0.4f, 0.75f);
        flames.StartSpeed = (0.5f, 2);
        flames.Gravity = -4;
        return flames;
    }

    static StateGraph Phases(DamageZone zone, DamageZoneColor colours, AudioSource voice)
    {
        float stage = Unseen;
        Tween<float> From(float first) => Tweens.Number(colours, "Stage", first, () => stage, Paint);
        void Paint(float reached)
        {
            stage = reached;
            colours.EdgeColor = Edge.Evaluate(stage);
            colours.FillColor = Fill.Evaluate(stage);
            colours.FillDetailColor = Stripes.Evaluate(stage);
        }

        Paint(Unseen);
        var warning = Sounds.One("zone_warning");
        var graph = new StateGraph(MachineRole.Interface);
        graph.Base.State(nameof(DamageZone.State.Reveal)).Animates(From(Unseen).To(Amber, AppearSeconds));
        var flashing = graph.Base.State("Flashing")
            .Animates(From(Bright).To(Dull, FlashSeconds).To(Bright, FlashSeconds)).Loops();
        graph.Base.State(nameof(DamageZone.State.Warning)).Animates(From(Amber).To(Bright, FlashSeconds))
            .Raises(0, () => voice.PlayOnce(warning)).To(flashing, Condition.Ended);
        graph.Base.State(nameof(DamageZone.State.Activate)).Animates(From(Blazing).To(Glowing, CoolSeconds));
        graph.Base.State(nameof(DamageZone.State.Hide)).Animates(From(Glowing).To(Gone, FadeSeconds))
            .Raises(FadeSeconds, zone.Stop);
        return graph;
    }
}
