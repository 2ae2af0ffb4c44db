/*
 * Writes a tree of objects as nested calls. New makes a dormant object and With adds its parts in
 * the order written; each other word changes one property and hands back the same object, so calls
 * can be chained.
 */
namespace Blueline.Engine;

/// <summary>The words in which templates are written: <c>New("Lamp", new Light(), New("Glow").At(0, 1, 0))</c>.</summary>
public static class Building
{
    public static SceneObject New(string name, params ReadOnlySpan<IPart> parts) => new SceneObject(name).With(parts);

    /// <summary>
    /// The enum's number becomes the layer, whichever enum it comes from; one that does not fit an
    /// int throws.
    /// </summary>
    public static SceneObject New(string name, Enum layer, params ReadOnlySpan<IPart> parts) =>
        new SceneObject(name) { Layer = Convert.ToInt32(layer) }.With(parts);

    extension(SceneObject thing)
    {
        public SceneObject With(params ReadOnlySpan<IPart> parts)
        {
            foreach (var part in parts) thing.Add(part);
            return thing;
        }

        public SceneObject At(float x, float y, float z) => thing.At(new Vector3(x, y, z));
        public SceneObject At(Vector3 place) { thing.LocalPosition = place; return thing; }
        public SceneObject Turned(float x, float y, float z) { thing.LocalRotation = Rotations.Euler(x, y, z); return thing; }
        public SceneObject Scaled(float x, float y, float z) { thing.LocalScale = new(x, y, z); return thing; }
        public SceneObject Scaled(float scale) => thing.Scaled(scale, scale, scale);
        public SceneObject Tagged(string tag) { thing.Tag = tag; return thing; }
        // Said before spawning, it keeps the components from being created until the object is
        // switched on.
        public SceneObject Inactive() { thing.SetActive(false); return thing; }
    }
}

/// <summary>What a template can put into an object: a component or a child.</summary>
public interface IPart;
