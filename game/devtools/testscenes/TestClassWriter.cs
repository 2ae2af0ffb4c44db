using System.Text.Json.Serialization;
using System.Text.Json;

namespace ZazovaZido;

/// <summary>Shows what becomes of a record that is written as text and read back.</summary>
public sealed partial class TestClassWriter : Component
{
    [JsonSourceGenerationOptions(IncludeFields = true, WriteIndented = true)]
    [JsonSerializable(typeof(TestClass))]
    sealed partial class TestClassJson : JsonSerializerContext;

    public required TestClass Record;
    public required Text Written;

    protected override void Started()
    {
        Record.go_id = Record.go?.Path ?? "";
        var copy = JsonSerializer.Deserialize(Write(Record), TestClassJson.Default.TestClass)!;
        Written.Value = Write(copy);
    }

    static string Write(TestClass record) => JsonSerializer.Serialize(record, TestClassJson.Default.TestClass);
}

/// <summary>A record with a field of every kind that a script may want to keep.</summary>
public sealed class TestClass
{
    public string myString = "";

    /// <summary>Is not written; <see cref="go_id"/> says which it was.</summary>
    [JsonIgnore]
    public SceneObject? go;
    public string go_id = "";
    public Vector3 somePosition;
    public Color color;
    public int[] myArray = [2, 43, 12];
}
