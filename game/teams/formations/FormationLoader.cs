using System.Buffers.Binary;
using System.Text;

namespace ZazovaZido;

/// <summary>
/// Reads the formation file that art/formations writes: the tag "FDAT", then chunks of formations and position sets.
/// </summary>
public static class FormationLoader
{
    // A chunk: two letters, its whole length in 16 bits, four unused bytes, a name of 16 bytes, then the spots.
    const int TypeAndLength = 4, NameStart = 8, HeaderLength = 24, SpotLength = 8;
    const int Positions = PlayerConstants.kPlayerPositionCount;
    const int Rows = FormationConstants.GRID_Y_COUNT, Columns = FormationConstants.GRID_X_COUNT;

    public const int EXPECTED_FORMATION_CHUNK_LENGTH = Positions * Rows * Columns * SpotLength + HeaderLength;
    public const int EXPECTED_POSITION_CHUNK_LENGTH = Positions * SpotLength + HeaderLength;

    public static FormationData LoadBinaryFormationData(string resourceName)
    {
        byte[] file = Assets.RequireFile<BinaryAsset>(resourceName).Bytes;
        try { return Parse(file); }
        catch (ContentException fault)
        {
            throw new ContentException($"The file content/assets/{resourceName}.bytes is damaged: {fault.Message}", fault);
        }
    }

    public static float GetFloatFromInt(int value) => value / 100f;

    public static FormationData Parse(ReadOnlySpan<byte> file)
    {
        if (!file.StartsWith("FDAT"u8)) throw new ContentException("Binary data does not have a valid 'FDAT' header.");
        var data = new FormationData();
        for (int offset = 4; offset < file.Length;)
        {
            var chunk = ChunkAt(file, offset);
            if (chunk.StartsWith("FO"u8))
            {
                var formation = ReadFormation(chunk);
                data.formations[formation.formationName] = formation;
            }
            else if (chunk.StartsWith("PO"u8))
            {
                var set = ReadPosition(chunk);
                data.positions[set.positionName] = set;
            }
            else Log.Warning($"Found unknown chunk type in formation data with ID {chunk[0]}{chunk[1]}; skipping.");
            offset += chunk.Length;
        }
        return data;
    }

    static ReadOnlySpan<byte> ChunkAt(ReadOnlySpan<byte> file, int offset)
    {
        var rest = file[offset..];
        int length = rest.Length < TypeAndLength ? int.MaxValue : BinaryPrimitives.ReadUInt16LittleEndian(rest[2..]);
        if (length > rest.Length)
            throw new ContentException($"The formation data's chunk at byte {offset} runs past the end of the file.");
        if (length < TypeAndLength)
            throw new ContentException($"The formation data's chunk at byte {offset} has a length of {length}.");
        return rest[..length];
    }

    static Formation ReadFormation(ReadOnlySpan<byte> chunk)
    {
        RequireLength(chunk, EXPECTED_FORMATION_CHUNK_LENGTH, "Formation");
        var formation = new Formation { formationName = ReadName(chunk) };
        for (int i = 0; i < formation.positions.Length; i++)
            formation.positions[i / (Rows * Columns), i / Columns % Rows, i % Columns] = ReadSpot(chunk, i);
        return formation;
    }

    static Position ReadPosition(ReadOnlySpan<byte> chunk)
    {
        RequireLength(chunk, EXPECTED_POSITION_CHUNK_LENGTH, "Position");
        var set = new Position { positionName = ReadName(chunk) };
        for (int i = 0; i < Positions; i++) set.positions[i] = ReadSpot(chunk, i);
        return set;
    }

    static void RequireLength(ReadOnlySpan<byte> chunk, int least, string kind)
    {
        if (chunk.Length >= least) return;
        throw new ContentException($"{kind} chunk is too small. Expected a chunk of at least length {least}, "
            + $"but chunk data indicates a length of {chunk.Length}.");
    }

    static string ReadName(ReadOnlySpan<byte> chunk)
    {
        var name = chunk[NameStart..HeaderLength];
        return Encoding.UTF8.GetString(name[^1] == 0 ? name[..name.IndexOf((byte)0)] : name);
    }

    /// <summary>Spots are stored in centimetres from the rink's corner.</summary>
    static Vector2 ReadSpot(ReadOnlySpan<byte> chunk, int index)
    {
        var pair = chunk[(HeaderLength + index * SpotLength)..];
        return new(
            GetFloatFromInt(BinaryPrimitives.ReadInt32LittleEndian(pair)) - RinkConstants.kHalfRinkWidth,
            GetFloatFromInt(BinaryPrimitives.ReadInt32LittleEndian(pair[4..])) - RinkConstants.kHalfRinkLength);
    }
}
