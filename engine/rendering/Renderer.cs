namespace Blueline.Engine;

/// <summary>Something that is drawn while it is enabled: a mesh with a material for each of its parts.</summary>
public abstract class Renderer : Component
{
    /// <summary>The magnification of a field of view of 48°, at which the distances of levels of detail are given.</summary>
    public const float UsualZoom = 2.246f;

    Material? ownCopy;
    Properties?[] overrides = [];

    /// <summary>A change to one of these shows on every renderer that uses it.</summary>
    public Material[] SharedMaterials = [];

    /// <summary>
    /// Drawn only this far from the camera, for levels of detail. Distances count as at a field of view of 48°: a longer lens
    /// brings things nearer.
    /// </summary>
    public float MinDistance, MaxDistance = float.PositiveInfinity;

    /// <summary>The group that gave it those distances, if any.</summary>
    public LodGroup? LodGroup;

    /// <summary>In the plain picture, these take the place of those two distances.</summary>
    public (float Min, float Max)? PlainDistances;

    /// <summary>How far beyond its bounds its shadow may lie, so that this is drawn while it is out of sight itself.</summary>
    public float ShadowReach = 1.5f;

    /// <summary>Is mirrored in the ice.</summary>
    public bool Reflected;

    /// <summary>Draws the mirror image, in place of its own materials.</summary>
    public Material? Reflection;

    /// <summary>Gets a dark line around it in the high class.</summary>
    public bool Outlined;

    public readonly List<ExtraDraw> ExtraDraws = [];

    /// <summary>Materials that it will get later, in place of its own or besides; a rehearsal draws it with these too.</summary>
    public IReadOnlyList<(Material Material, bool Instead)> Foreseen { get; private set; } = [];

    /// <summary>It throws a shadow on the ice by a material in an extra slot, after those of its parts.</summary>
    public Material? ShadowMaterial => SharedMaterials is [_, .., { IsGroundShadow: true } last] ? last : null;

    public bool CastsShadow
    {
        get => ShadowMaterial is not null;
        set
        {
            if (value == CastsShadow) return;
            SharedMaterials = value ? [.. SharedMaterials, Material.GroundShadow()] : SharedMaterials[..^1];
        }
    }

    public Material SharedMaterial
    {
        get => SharedMaterials[0];
        set => SharedMaterials = [value, .. SharedMaterials.Skip(1)];
    }

    /// <summary>This renderer's own copy of its first material, made when it is first asked for.</summary>
    public Material Material
    {
        get
        {
            if (ownCopy != SharedMaterial) Material = SharedMaterial.Copy();
            return SharedMaterial;
        }
        set => SharedMaterial = ownCopy = value;
    }

    /// <summary>From the mesh to the world.</summary>
    public virtual Matrix4x4 Placement => Owner.Matrix;
    public abstract Bounds WorldBounds { get; }

    /// <summary>What is to be drawn for a camera; none when there is nothing.</summary>
    public abstract Mesh? MeshFor(Camera camera);

    public void Foresee(Material material, bool instead)
    {
        Foreseen = [.. Foreseen, (material, instead)];
        ExtraDraws.EnsureCapacity(Foreseen.Count);
    }

    /// <summary>Properties of this renderer alone, which hold over those of the material in a slot.</summary>
    public Properties Overrides(int slot = 0)
    {
        if (slot >= overrides.Length) Array.Resize(ref overrides, slot + 1);
        return overrides[slot] ??= new();
    }

    /// <summary>The same properties may serve several renderers, on all of which a change then shows.</summary>
    public void SetOverrides(Properties? properties, int slot = 0)
    {
        if (slot >= overrides.Length) Array.Resize(ref overrides, slot + 1);
        overrides[slot] = properties;
    }

    public Properties? OverridesIfAny(int slot) => slot < overrides.Length ? overrides[slot] : null;
}
