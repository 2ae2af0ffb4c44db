namespace Blueline.Engine;

/// <summary>
/// On the content of a scroll view: children that are out of view are neither laid out nor drawn. They stay active, so
/// that they keep their room and keys reach them. It looks anew in each frame, and needs no word of jumps or new children.
/// </summary>
public sealed class ScrollOcclusion : Component
{
    /// <summary>How far a child may reach beyond its box, in canvas units.</summary>
    public float Overhang = 24;

    internal bool Hides(UiRect child, Rect view)
    {
        var reach = Rect.Between(child.Bounds.Min - new Vector2(Overhang), child.Bounds.Max + new Vector2(Overhang));
        return Enabled && !view.Overlaps(reach.Transformed(child.ToScreen));
    }
}
