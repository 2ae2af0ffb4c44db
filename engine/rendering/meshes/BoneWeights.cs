namespace Blueline.Engine;

/// <summary>The four bones that move a vertex and their shares, a byte each.</summary>
public readonly record struct BoneWeights(uint Bones, uint Shares)
{
    /// <summary>The same shares for a mesh in which bone i has the number <paramref name="numbers"/>[i].</summary>
    public BoneWeights Renumbered(ReadOnlySpan<byte> numbers)
    {
        uint bones = 0;
        for (int i = 0; i < 4; i++) bones |= (uint)numbers[ByteOf(Bones, i)] << 8 * i;
        return this with { Bones = bones };
    }

    /// <summary>Only the first so many bones, which share out what the others had.</summary>
    internal BoneWeights First(int count)
    {
        var kept = Vector4.Zero;
        for (int i = 0; i < count; i++) kept[i] = ByteOf(Shares, i);
        return this with { Shares = Vertex.Pack(kept / Vector4.Sum(kept)) };
    }

    internal Matrix4x4 Blend(ReadOnlySpan<Matrix4x4> matrices)
    {
        Matrix4x4 sum = default;
        for (int i = 0; i < 4; i++) sum += matrices[ByteOf(Bones, i)] * (ByteOf(Shares, i) / 255f);
        return sum;
    }

    static byte ByteOf(uint bytes, int index) => (byte)(bytes >> 8 * index);
}
