namespace Blueline.Engine;

/// <summary>Promises that its box is painted solid, so that the scene need not be drawn behind it.</summary>
public sealed class Cover : Component
{
    /// <summary>How far in from its edges that holds, in canvas units.</summary>
    public float Inset;

    /// <summary>None unless the box stands upright.</summary>
    internal Rect? OnScreen
    {
        get
        {
            var rect = Owner.Rect;
            var inside = new Margins(Inset, Inset, Inset, Inset).Inside(rect.Bounds);
            bool counts = rect.ToScreen is { M12: 0, M21: 0 } && inside is { Width: > 0, Height: > 0 };
            return counts ? inside.Transformed(rect.ToScreen) : null;
        }
    }
}
