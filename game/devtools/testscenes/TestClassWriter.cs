using System.Text.Json;
using System.Text.Json.Serialization;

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
