/*
 * Packs a corner into 36 bytes: position and normal of 12 each, UV of 8, colour of 4. Reordering
 * or adding fields changes that layout.
 */
namespace Blueline.Engine;

/// <summary>One corner of a mesh, laid out as the graphics card reads it.</summary>
public struct Vertex(Vector3 position, Vector3 normal, Vector2 uv, Color color)
{
    public Vector3 Position = position, Normal = normal;
    public Vector2 Uv = uv;
    uint packedColor = Pack(color.ToVector());

    public Vertex(Vector3 position, Vector2 uv, Color color) : this(position, Vector3.UnitY, uv, color) { }

    public Color Color
    {
        readonly get => Color.From(new Vector4(packedColor & 255, packedColor >> 8 & 255, packedColor >> 16 & 255,
            packedColor >> 24) / 255);
        set => packedColor = Pack(value.ToVector());
    }

    /// <summary>
    /// Scaling changes a normal's length, hence the normalizing.
    /// </summary>
    internal readonly Vertex Transformed(in Matrix4x4 matrix) => this with
    {
        Position = Vector3.Transform(Position, matrix),
        Normal = Vector3.TransformNormal(Normal, matrix).Normalized(),
    };

    /// <summary>Four numbers from 0 to 1 as four bytes.</summary>
    internal static uint Pack(Vector4 fractions)
    {
        // Clamping keeps each number within its own byte. The added half makes the cast round: 0.5
        // becomes 128, and 1 becomes 255.5, cut to 255.
        var bytes = Vector4.Clamp(fractions, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }
}
