namespace ZazovaZido;

/// <summary>Has what code moved during the frame collide at its new place, whatever is asked first in the physics step.</summary>
public sealed class PhysicsTweaks : Component
{
    protected override void PhysicsStep() => Physics.SyncTransforms();
}
