/*
 * Keeps two tables by name: one of four-number vectors, which also holds floats and colours, and
 * one of textures. The kind of a value is not recorded, so the getter decides how a vector is
 * read. Setting a vector leaves a texture of the same name in place.
 */
namespace Blueline.Engine;

/// <summary>What a shader is told, by name: numbers, vectors, colours and textures.</summary>
public class Properties
{
    readonly Dictionary<string, Vector4> values = [];
    readonly Dictionary<string, Texture> textures = [];

    public Dictionary<string, Texture>.ValueCollection Textures => textures.Values;

    public bool Has(string name) => values.ContainsKey(name) || textures.ContainsKey(name);
    public bool TryGet(string name, out Vector4 value) => values.TryGetValue(name, out value);

    public float GetFloat(string name) => GetVector(name).X;
    /// <summary>
    /// A name never set reads as zeros; TryGet tells that from a zero that was set.
    /// </summary>
    public Vector4 GetVector(string name) => values.GetValueOrDefault(name);
    public Color GetColor(string name) => Color.From(GetVector(name));
    public Texture? GetTexture(string name) => textures.GetValueOrDefault(name);

    public void Set(string name, float value) => values[name] = new(value, 0, 0, 0);
    public void Set(string name, Vector3 value) => values[name] = new(value, 0);
    public void Set(string name, Vector4 value) => values[name] = value;
    public void Set(string name, Color value) => values[name] = value.ToVector();

    public void Set(string name, Texture? texture)
    {
        // Null takes the name out, so Has no longer finds a texture there and CopyFrom has none to
        // pass on.
        if (texture is null) textures.Remove(name);
        else textures[name] = texture;
    }

    public void Clear()
    {
        values.Clear();
        textures.Clear();
    }

    /// <summary>Takes over all that the others have, and keeps the rest.</summary>
    public void CopyFrom(Properties other)
    {
        // On a shared name the other's value wins.
        foreach (var (name, value) in other.values) values[name] = value;
        foreach (var (name, texture) in other.textures) textures[name] = texture;
    }
}
