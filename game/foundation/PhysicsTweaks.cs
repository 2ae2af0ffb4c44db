namespace ZazovaZido;

/// <summary>
/// Takes all colliders along to where code has moved their objects, before each step of physics. A match does without: there
/// a collider follows when something comes near it, which spares a fifth of the work and gives the same collisions.
/// </summary>
public sealed class PhysicsTweaks : Component
{
    protected override void PhysicsStep() => Physics.SyncTransforms();
}
