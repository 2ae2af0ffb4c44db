namespace Blueline.Engine;

public sealed partial class SceneObject
{
    /// <summary>The first component of a type on this object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    /// <summary>The nearest one at or above this object, active or not.</summary>
    public T? Above<T>() where T : class => Get<T>() ?? Parent?.Above<T>();

    /// <summary>
    /// The first one at or below this object, depth first. Only a child's own flag hides it: a hidden object can be searched.
    /// </summary>
    public T? Below<T>(bool includeInactive = false) where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if ((includeInactive || child.ActiveSelf) && child.Below<T>(includeInactive) is { } found) return found;
        return null;
    }

    public List<T> AllBelow<T>(bool includeInactive = false) where T : class =>
        [.. Subtree(includeInactive).SelectMany(part => part.components.OfType<T>())];

    /// <summary>This object and all below it, depth first.</summary>
    public IEnumerable<SceneObject> Subtree(bool includeInactive = true) =>
        children.Where(child => includeInactive || child.ActiveSelf)
            .SelectMany(child => child.Subtree(includeInactive)).Prepend(this);

    /// <summary>Follows a path of children, "a/b/c"; a plain name is a direct child.</summary>
    public SceneObject? Child(ReadOnlySpan<char> path)
    {
        int slash = path.IndexOf('/');
        var first = slash < 0 ? path : path[..slash];
        foreach (var child in children)
            if (first.SequenceEqual(child.Name) && (slash < 0 ? child : child.Child(path[(slash + 1)..])) is { } found)
                return found;
        return null;
    }

    /// <summary>The first object of that name at or below this one, depth first.</summary>
    public SceneObject? Named(string wanted)
    {
        if (Name == wanted) return this;
        foreach (var child in children)
            if (child.Named(wanted) is { } found) return found;
        return null;
    }

    public bool IsAtOrBelow(SceneObject other) => this == other || Parent?.IsAtOrBelow(other) == true;
}
