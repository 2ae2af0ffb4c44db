using System.Runtime.Serialization;

namespace Nimbar.Cloud.CloudSaveData;

/// <summary>
/// What one record may hold. Writer and reader keep the same limits, so nothing is ever written that would be read as damage.
/// </summary>
sealed class RecordLimits
{
    public const int MostBytes = 8 << 20, MostElements = 1 << 18, DeepestNesting = 64;

    long elements;
    int depth;

    public static SerializationException Cycle() => new("The record refers to itself.");

    public static void CheckSize(long bytes)
    {
        if (bytes > MostBytes) throw new SerializationException($"The record is larger than {MostBytes} bytes.");
    }

    /// <summary>Zero passes, as the value of a field that was never set.</summary>
    public static void CheckEnum(Enum value)
    {
        var type = value.GetType();
        if (Enum.IsDefined(type, value) || value.Equals(Enum.ToObject(type, 0))) return;
        if (!type.IsDefined(typeof(FlagsAttribute), false)) throw new SerializationException($"{value} is no {type.Name}.");
    }

    /// <summary>Elements of collections count together, because a few stored bytes can stand for a long run of nulls.</summary>
    public void CountElements(long count)
    {
        elements += count;
        if (elements > MostElements) throw new SerializationException($"The record has more than {MostElements} elements.");
    }

    public void Descend()
    {
        depth++;
        if (depth > DeepestNesting) throw new SerializationException("The record is nested too deeply.");
    }

    public void Ascend() => depth--;
}
