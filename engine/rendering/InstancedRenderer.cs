namespace Blueline.Engine;

/// <summary>Draws many copies of a mesh in one go. Its local bounds are set to hold them all.</summary>
public sealed class InstancedRenderer : MeshRenderer
{
    /// <summary>One copy: its local place, its turn about y in degrees, and four numbers that are the shader's to read.</summary>
    public readonly record struct Instance(Vector3 Position, float Heading, Vector4 Data);

    public InstancedRenderer(Mesh mesh, Material material, Instance[] instances) : base(mesh, material) => Instances = instances;

    public int Version { get; private set; }

    /// <summary>Assign a new array to move them; after writing other data into it, call <see cref="Changed"/>.</summary>
    public Instance[] Instances
    {
        get;
        set
        {
            field = value;
            Changed();
            if (value.Length == 0) return;
            var reach = new Vector3(Mesh!.Bounds.Center.Length() + Mesh.Bounds.Extents.Length());
            var places = value.Select(instance => instance.Position);
            LocalBounds = Bounds.Between(places.Aggregate(Vector3.Min) - reach, places.Aggregate(Vector3.Max) + reach);
        }
    }

    public void Changed() => Version++;
}
