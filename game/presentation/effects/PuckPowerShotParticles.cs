namespace ZazovaZido;

/// <summary>Sets the puck on fire while a charged shot is unstoppable; an ability brings its own effect.</summary>
public sealed class PuckPowerShotParticles : Component
{
    public required Template PowerShotParticlesPrefab;

    SceneObject flames = null!;

    /// <summary>Also in a replay.</summary>
    public bool Burns => flames.ActiveSelf;

    protected override void Created()
    {
        flames = World.Spawn(PowerShotParticlesPrefab.Build().Inactive(), Owner);
        Owner.Add(new GameObjectActiveStateRecorder { Recorded = flames });
    }

    protected override void Started() => Listen(Owner.Get<Puck>()!.Shot.OnUnstoppableStateChange, OnUnstoppableStateChange);

    void OnUnstoppableStateChange(bool state, bool fromSpecialAbility) => flames.SetActive(state && !fromSpecialAbility);
}
