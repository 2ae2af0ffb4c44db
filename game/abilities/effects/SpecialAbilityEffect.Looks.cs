namespace ZazovaZido;

// What is seen of an effect. All of it is made when the match loads and waits hidden, so that the first use costs no frame.
public abstract partial class SpecialAbilityEffect
{
    FXRenderer? fxRenderer;
    float castingParticlesTotalDuration;
    Routine? castingRoutine;
    SceneObject? visor;
    (Vector3 Position, Quaternion Rotation) visorDown;

    protected SceneObject? CastingParticles { get; private set; }
    protected SceneObject? ActiveParticles { get; private set; }

    /// <summary>The path to a bone that keeps, while the effect is active, the pose that it had at the action.</summary>
    protected virtual string? VisorTransformName => null;
    protected bool HasVisor => VisorTransformName is not null;

    protected override LateOrder LateOrder => LateOrder.BoneOverrides;

    public void SetStickEnabled(bool enabled)
    {
        Player.Stick?.SetActive(enabled);
        fxRenderer?.Rebuild();
    }

    protected static IEnumerator<Wait> SetTemporarilyActive(SceneObject thing, float duration)
    {
        thing.SetActive(true);
        yield return Wait.Seconds(duration);
        thing.SetActive(false);
    }

    /// <summary>A hidden copy of the template for the present quality class; none if there is no template.</summary>
    protected SceneObject? CreateHidden(QualityField<Template> templates, SceneObject parent)
    {
        if (templates.GetValue() is not { } template) return null;
        var thing = World.Spawn(template.Build().Inactive(), parent);
        PropRecorder.Follow(thing, Match);
        return thing;
    }

    /// <summary>
    /// For what is only made in play: a copy that is never shown has its shaders readied while the match loads.
    /// </summary>
    protected SceneObject? KeepForRehearsal(QualityField<Template> templates) =>
        templates.GetValue() is { } template ? World.Spawn(template.Build().Inactive(), Owner) : null;

    protected override void LateStep()
    {
        if (Active) ApplyVisorDownTransformValues();
    }

    protected virtual void OnPlayerSpecialAbilityParticleEffectRequest(Player player, string abilityId)
    {
        if (player == Player && abilityId == Settings.AbilityId) EnableCastingParticles();
    }

    protected virtual void EnableCastingParticles()
    {
        if (CastingParticles is null) return;
        CastingParticles.Position = Owner.Position + Owner.TransformDirection(Settings.CastingParticlesOffset);

        // Asked for again while they still show, they begin anew.
        castingRoutine?.Stop();
        CastingParticles.SetActive(false);
        castingRoutine = Run(SetTemporarilyActive(CastingParticles, castingParticlesTotalDuration));
    }

    protected virtual void EnableActiveParticles()
    {
        ActiveParticles?.Position = Owner.Position;
        ActiveParticles?.SetActive(true);
    }

    void CreateLooks()
    {
        CastingParticles = CreateHidden(Settings.CastingParticlesPrefab, Owner);
        castingParticlesTotalDuration = CastingParticles?.AllBelow<ParticleSystem>().ToArray().GetTotalDuration() ?? 0;
        ActiveParticles = CreateHidden(Settings.ActiveParticlesPrefab, Owner);
        if (HasVisor) visor = Player.Owner.Child(VisorTransformName);
        if (Settings.FXRendererPrefab is not { } overlay) return;
        fxRenderer = World.Spawn(overlay.Build().Inactive(), Owner).Get<FXRenderer>()!;
        fxRenderer.Objects = [Player.Owner];
        PropRecorder.Follow(fxRenderer.Owner, Match);
    }

    void ShowActiveLooks()
    {
        fxRenderer?.Owner.SetActive(true);
        if (visor is not null) visorDown = (visor.LocalPosition, visor.LocalRotation);
        EnableActiveParticles();
    }

    void HideActiveLooks()
    {
        fxRenderer?.Owner.SetActive(false);
        ActiveParticles?.SetActive(false);
    }

    void ApplyVisorDownTransformValues() => visor?.SetLocalPose(visorDown.Position, visorDown.Rotation);
}
