namespace Blueline.Engine;

/// <summary>Rewrites the triangles of the graphic on its object. What it makes is kept until something changes.</summary>
public abstract class MeshEffect : Component
{
    /// <summary>The mesh is in the space of the box, and holds what the graphic and earlier effects have made.</summary>
    public abstract void ModifyMesh(UiMesh mesh);

    /// <summary>Call it after changing a setting of the effect.</summary>
    public void MarkDirty() => Owner?.Get<Graphic>()?.MarkDirty();

    protected internal override void WhenEnabled() => MarkDirty();
    protected internal override void WhenDisabled() => MarkDirty();
}
