namespace Blueline.Engine;

/// <summary>
/// All clips of a skeleton as a picture for a vertex shader: a row for each frame, and in it six pixels for each bone. They hold
/// the three rows of its matrix, each as high bytes and then low bytes.
/// </summary>
sealed class PoseSheet
{
    /// <summary>The rows of one clip.</summary>
    public readonly record struct Stretch(int FirstRow, int Rows, float Seconds)
    {
        public int RowAt(float phase) => FirstRow + Maths.RoundToInt(phase * Math.Max(Rows - 1, 0));
    }

    /// <summary>No number of a matrix lies farther from 0; Spectator.glsl knows the same.</summary>
    const float Reach = 8;
    const int FramesASecond = 30, PixelsABone = 6;

    readonly Dictionary<string, Stretch> stretches = [];
    readonly List<byte> pixels = [];

    public PoseSheet(SceneObject character, SkinnedMeshRenderer skin, ClipSet clips)
    {
        Matrix4x4.Invert(character.Matrix, out var toCharacter);
        int height = 0;
        foreach (var (name, clip) in clips.All)
        {
            int rows = Maths.RoundToInt(clip.Seconds * FramesASecond) + 1;
            stretches[name] = new(height, rows, clip.Seconds);
            height += rows;
            for (int row = 0; row < rows; row++)
            {
                clip.Pose(character, clips, row / (rows - 1f));
                for (int bone = 0; bone < skin.Bones.Length; bone++) Write(skin.BoneMatrix(bone) * toCharacter);
            }
        }
        Texture = new("Poses", skin.Bones.Length * PixelsABone, height, pixels.CopyTo) { Mipmaps = false };
    }

    public Texture Texture { get; }

    public Stretch this[string clip] =>
        stretches.TryGetValue(clip, out var stretch) ? stretch : throw new ContentException($"There is no clip \"{clip}\".");

    void Write(in Matrix4x4 matrix)
    {
        var rows = Matrix4x4.Transpose(matrix);
        foreach (var row in (ReadOnlySpan<Vector4>)[rows.X, rows.Y, rows.Z])
        {
            var whole = Vector4.Round((row / (2 * Reach) + new Vector4(0.5f)) * ushort.MaxValue);
            for (int i = 0; i < 4; i++) pixels.Add((byte)((int)whole[i] >> 8));
            for (int i = 0; i < 4; i++) pixels.Add((byte)(int)whole[i]);
        }
    }
}
