namespace ZazovaZido;

/// <summary>The meshes that were combined for a match, which are released together when it is over.</summary>
public static class MeshPool
{
    sealed class Registry : List<Mesh>;

    public static Mesh CreatePooledMesh(string name)
    {
        var mesh = new Mesh(name);
        World.Shared<Registry>().Add(mesh);
        return mesh;
    }

    /// <summary>It does no harm that some have been released already.</summary>
    public static void DestroyPooledMeshes()
    {
        var meshes = World.Shared<Registry>();
        foreach (var mesh in meshes) mesh.Release();
        meshes.Clear();
    }
}
