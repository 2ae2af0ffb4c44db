using System.Text.Json.Serialization;

namespace ZazovaZido;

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
