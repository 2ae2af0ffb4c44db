namespace Blueline.Engine;

/// <summary>Dormant copies of the objects of a model. All their components must be <see cref="ICopiable"/>.</summary>
public static class Copying
{
    extension(SceneObject original)
    {
        public SceneObject CopyWithChildren() => Copy([.. original.Subtree()]);
        public SceneObject CopyWithoutChildren() => Copy([original]);
    }

    /// <param name="originals">Parents before their children.</param>
    static SceneObject Copy(SceneObject[] originals)
    {
        var copies = originals.ToDictionary(original => original, Bare);
        foreach (var original in originals.Skip(1)) copies[original.Parent!].Add(copies[original]);
        foreach (var original in originals)
            foreach (var component in original.Components)
            {
                if (component is not ICopiable copiable) throw new ContentException($"The {component} can't be copied.");
                copies[original].Add(copiable.Copy(thing => copies.GetValueOrDefault(thing, thing)));
            }
        return copies[originals[0]];
    }

    static SceneObject Bare(SceneObject original)
    {
        var copy = new SceneObject(original.Name) { Tag = original.Tag, Layer = original.Layer };
        copy.SetLocalPose(original.LocalPosition, original.LocalRotation);
        copy.LocalScale = original.LocalScale;
        copy.SetActive(original.ActiveSelf);
        return copy;
    }
}
