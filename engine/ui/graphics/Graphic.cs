namespace Blueline.Engine;

/// <summary>Something that is drawn into the rectangle of its object. A graphic of one's own overrides one method.</summary>
public abstract class Graphic : Component
{
    public Color Color = Color.White;

    /// <summary>When set, the colour runs into this one towards the bottom.</summary>
    public Color? LowerColor;

    /// <summary>In place of the usual shader. It must be blended and two-sided: see <see cref="UiMaterials"/>.</summary>
    public Material? Material;

    /// <summary>The pointer stops here, and goes to the nearest handler at or above.</summary>
    public bool CatchesPointer;

    /// <summary>What the effects were last given, and what they made of it.</summary>
    (UiMesh Plain, UiMesh Modified)? effected;
    bool dirty;

    public UiRect Rect => field ??= Owner.Rect;

    /// <summary>Has the effects run again. A change of the graphic itself, or of its size, does so unasked.</summary>
    public void MarkDirty() => dirty = true;

    /// <summary>Adds its triangles in the space of its box. It is called for every picture, and should not allocate.</summary>
    protected abstract void Build(UiMesh mesh);

    /// <summary>The colour at a height from 0 (bottom) to 1 (top).</summary>
    protected Color ColorAt(float height) =>
        LowerColor is { } lower ? Color.From(Vector4.Lerp(lower.ToVector(), Color.ToVector(), height)) : Color;

    /// <summary>Its triangles after all effects. They last until the scratch mesh is used again.</summary>
    internal UiMesh Shape(UiMesh scratch)
    {
        scratch.Clear();
        scratch.Use(new(Material: Material));
        Build(scratch);
        if (Owner.Get<MeshEffect>() is null) return scratch;

        effected ??= (new(), new());
        var (plain, modified) = effected.Value;
        if (!dirty && plain.SameAs(scratch)) return modified;
        dirty = false;
        plain.CopyFrom(scratch);
        modified.CopyFrom(scratch);
        foreach (var component in Owner.ComponentSpan)
            if (component is MeshEffect { ActiveAndEnabled: true } effect) effect.ModifyMesh(modified);
        return modified;
    }

    internal bool Catches(Vector2 screenPoint)
    {
        if (!ActiveAndEnabled || !Rect.Contains(screenPoint)) return false;
        for (var thing = Owner; thing is not null; thing = thing.Parent)
            foreach (var component in thing.ComponentSpan)
                if (component.Enabled && component is IRaycastFilter filter && !filter.IsRaycastLocationValid(screenPoint))
                    return false;
        return true;
    }
}
