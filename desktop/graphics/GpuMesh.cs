namespace Blueline.Desktop;

/// <summary>A mesh in the memory of the graphics card, brought up to date when it is drawn.</summary>
sealed unsafe class GpuMesh
{
    readonly uint array = Gl.New(Gl.GenVertexArrays), vertices = Gl.New(Gl.GenBuffers), indices = Gl.New(Gl.GenBuffers);
    readonly uint weights = Gl.New(Gl.GenBuffers), instances = Gl.New(Gl.GenBuffers);
    Mesh? uploaded;
    int version, instancesVersion;

    ~GpuMesh()
    {
        Gl.Discard(Gl.DeleteVertexArrays, array);
        foreach (uint buffer in (uint[])[vertices, indices, weights, instances]) Gl.Discard(Gl.DeleteBuffers, buffer);
    }

    public void Draw(Mesh mesh, int start, int count, InstancedRenderer? copies = null)
    {
        Gl.BindVertexArray(array);
        if (uploaded != mesh || version != mesh.Version) Upload(mesh);
        if (copies is not null && copies.Version != instancesVersion) Upload(copies);
        Gl.DrawElementsInstanced(Gl.Triangles, count, Gl.UnsignedInt, start * sizeof(int), copies?.Instances.Length ?? 1);
    }

    static void Fill<T>(uint use, uint buffer, ReadOnlySpan<T> items, uint usage = Gl.StaticDraw) where T : unmanaged
    {
        Gl.BindBuffer(use, buffer);
        fixed (T* first = items) Gl.BufferData(use, items.Length * sizeof(T), first, usage);
    }

    // The places are those that Common.glsl declares.
    static void Attribute(uint place, int count, uint type, int stride, int offset, bool normalized = false, uint divisor = 0)
    {
        Gl.EnableVertexAttribArray(place);
        Gl.VertexAttribPointer(place, count, type, (byte)(normalized ? 1 : 0), stride, offset);
        Gl.VertexAttribDivisor(place, divisor);
    }

    void Upload(Mesh mesh)
    {
        uint usage = uploaded is null ? Gl.StaticDraw : Gl.StreamDraw;
        uploaded = mesh;
        version = mesh.Version;
        Fill(Gl.IndexBuffer, indices, mesh.Indices, usage);
        Fill<Vertex>(Gl.VertexBuffer, vertices, mesh.Vertices, usage);
        Attribute(0, 3, Gl.Float, sizeof(Vertex), 0);
        Attribute(1, 3, Gl.Float, sizeof(Vertex), 12);
        Attribute(2, 2, Gl.Float, sizeof(Vertex), 24);
        Attribute(3, 4, Gl.Byte, sizeof(Vertex), 32, normalized: true);
        if (mesh.Weights is []) return;
        Fill(Gl.VertexBuffer, weights, mesh.Weights);
        Attribute(4, 4, Gl.Byte, sizeof(BoneWeights), 0);
        Attribute(5, 4, Gl.Byte, sizeof(BoneWeights), 4, normalized: true);
    }

    void Upload(InstancedRenderer copies)
    {
        instancesVersion = copies.Version;
        Fill(Gl.VertexBuffer, instances, copies.Instances);
        Attribute(6, 4, Gl.Float, sizeof(InstancedRenderer.Instance), 0, divisor: 1);
        Attribute(7, 4, Gl.Float, sizeof(InstancedRenderer.Instance), 16, divisor: 1);
    }
}
