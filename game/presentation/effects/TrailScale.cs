namespace ZazovaZido;

/// <summary>Makes the trail on its object grow and shrink with the object.</summary>
public sealed class TrailScale : Component
{
    Trail? trail;

    protected override void Created() => trail = Owner.Get<Trail>();
    protected override void Step() => trail?.WidthMultiplier = Owner.Scale.Y;
}
