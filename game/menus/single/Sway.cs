namespace ZazovaZido;

/// <summary>Lets a camera drift gently around the point it looks at.</summary>
public sealed class Sway : Component
{
    public Vector3 From, LookAt;
    public float Metres = 0.35f, Seconds = 16;

    protected override void WhenEnabled() => Step();

    protected override void Step()
    {
        Owner.Position = From + Vector3.UnitX * Metres * Maths.Sin(Time.RealNow / Seconds * 360);
        Owner.LookAt(LookAt);
    }
}
