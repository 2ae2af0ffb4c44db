namespace Blueline.Engine;

/// <summary>Lets a box breathe, to draw the eye.</summary>
public sealed class Pulse : Component
{
    public float Amount = 0.04f, Seconds = 1.2f;

    protected internal override void Step() => Owner.Rect.Scale = new(1 + Amount * Maths.Sin(Time.RealNow / Seconds * 360));
}
