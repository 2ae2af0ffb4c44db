namespace ZazovaZido;

/// <summary>Is told of every blow against the glass: lets it wobble, and hands the damage on to its panes.</summary>
public sealed class GlassWobble : Component
{
    public MeshRenderer[] Renderers = [];

    /// <summary>They wobble with the panes and never break.</summary>
    public MeshRenderer[] PillarRenderers = [];
    public GlassMesh? GlassMesh;

    /// <summary>Metres round an impact in which the glass wobbles.</summary>
    public float EffectRadius;

    /// <summary>The glass is held fast up to the first height, and swings fully from the second.</summary>
    public float StartHeight = 2, MaximumIntensityHeight = 8;

    /// <summary>Real seconds.</summary>
    public float TimeToFade = 2;
    public float MaximumIntensity = 1;

    /// <summary>The impulse, which for a puck is its speed against the glass, that breaks an undamaged pane.</summary>
    public float ShatterImpulse = 1;

    Properties[] looks = [];
    Vector3 impactPoint, impactDirection;
    float? impactTime;
    bool newImpact;

    public Match? Match
    {
        get;
        set
        {
            StopListening();
            field = value;
            if (value is null) return;
            Listen(value.OnSpecialAbilityStart, OnSpecialAbilityStart);
            Listen(value.OnSpecialAbilityAction, OnSpecialAbilityAction);
            Listen(value.SpecialAbilityManager.OnInterrupted, _ => Unfreeze());
            Listen(value.Puck.OnBounceOffGlass, (point, impulse) => Wobble(point, -impulse));
        }
    }

    /// <summary>A ring that grows at a speed for a duration, and weakens as it goes.</summary>
    public void SetShockwave(Vector3 point, Vector3 normal, float impulse, float speed, float duration, Player? shatteringPlayer)
    {
        Wobble(point, normal);
        GlassMesh?.DamageQuadsShockwave(point, impulse / ShatterImpulse, speed, duration, shatteringPlayer);
    }

    public void SetInstantImpact(Vector3 point, Vector3 normal, float impulse, float radius, Player? shatteringPlayer)
    {
        Wobble(point, normal);
        GlassMesh?.DamageQuadsInstant(point, impulse / ShatterImpulse, radius, shatteringPlayer);
    }

    public void ResetGlass() => GlassMesh?.ReactivateAndResetAllQuadsAndColliders();

    public void OnSpecialAbilityStart(SpecialAbilityStartInfo ability) => Freeze();
    public void OnSpecialAbilityAction(SpecialAbilityActionInfo ability) => Unfreeze();

    public void Freeze()
    {
        Enabled = false;
        GlassMesh?.Freeze();
    }

    public void Unfreeze()
    {
        Enabled = true;
        GlassMesh?.Unfreeze();
    }

    protected override void Created()
    {
        looks = [.. Renderers.Concat(PillarRenderers).Select(renderer => renderer.Overrides())];
        foreach (var look in looks)
        {
            look.Set("_EffectRadius", EffectRadius);
            look.Set("_StartHeight", StartHeight);
            look.Set("_MaxHeight", MaximumIntensityHeight);
        }
        ShowImpact();
        ShowIntensity(0);
        GlassMesh?.SetFilters(Renderers);
        GlassMesh?.GenerateColliders();
    }

    // A pane must know before the puck arrives whether it will hold: only then can it let the puck through.
    protected override void PhysicsStep()
    {
        if (Match.Exists()) GlassMesh?.UpdateColliders(Match.Puck.GetVelocity() / ShatterImpulse);
    }

    protected override void Step()
    {
        if (impactTime is not { } time) return;
        if (newImpact) ShowImpact();
        newImpact = false;

        float left = Maths.Clamp01(1 - (Time.RealNow - time) / TimeToFade);
        ShowIntensity(left * MaximumIntensity);
        if (left == 0) impactTime = null;
    }

    void Wobble(Vector3 point, Vector3 direction)
    {
        impactPoint = point;
        impactDirection = direction;
        impactTime = Time.RealNow;
        newImpact = true;
    }

    void ShowImpact()
    {
        foreach (var look in looks)
        {
            look.Set("_ImpactPoint", impactPoint);
            look.Set("_ImpactDirection", impactDirection);
        }
    }

    void ShowIntensity(float intensity)
    {
        foreach (var look in looks) look.Set("_Intensity", intensity);
    }
}
