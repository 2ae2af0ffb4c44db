namespace ZazovaZido;

/// <summary>Keeps an effect just above where the puck is drawn, however it tumbles: the ice would cut a lower one.</summary>
public sealed class PuckFollower : Component
{
    public float Lift;

    Body body = null!;

    protected override void Created() => body = Owner.Above<Body>()!;

    protected override void LateStep() => Owner.Position = body.Owner.Position + body.DrawnAhead + Vector3.UnitY * Lift;
}
