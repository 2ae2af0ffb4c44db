using System.Runtime.InteropServices;

namespace Blueline.Engine;

/// <summary>A named node of the world with a place, children and components. It lies dormant until it is spawned.</summary>
public sealed partial class SceneObject(string name) : IPart
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    Scene? rootOf;

    public string Name = name;
    public string Tag = "";
    public int Layer;

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;
    public bool ActiveSelf { get; private set; } = true;
    public bool ActiveInHierarchy { get; private set; }
    public bool IsDestroyed { get; private set; }
    public Scene? Scene => Parent is null ? rootOf : Parent.Scene;
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>For loops that run in every frame and leave the lists as they are.</summary>
    internal ReadOnlySpan<SceneObject> ChildSpan => CollectionsMarshal.AsSpan(children);
    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(components);

    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null) return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
        }
    }

    /// <summary>Adds a component or a child; on an active object it is created and enabled inside this call.</summary>
    public T Add<T>(T part) where T : IPart
    {
        if (part is SceneObject child) child.SetParent(this);
        if (part is Component component)
        {
            component.Owner = this;
            components.Add(component);
            component.Refresh();
        }
        return part;
    }

    public void SetActive(bool active)
    {
        if (active == ActiveSelf) return;
        ActiveSelf = active;
        RefreshActivity();
    }

    /// <summary>Hangs this object below another, or makes it a root of its scene.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = false)
    {
        var (position, rotation, scale) = keepWorldPose ? (Position, Rotation, Scale) : default;
        Attach(parent, parent is null ? Scene ?? World.ActiveScene : null);
        if (keepWorldPose)
        {
            Position = position;
            Rotation = rotation;
            LocalScale = scale / (parent?.Scale ?? Vector3.One);
        }
        RefreshActivity();
    }

    /// <summary>Makes this object a root of the scene, with its local pose as its place.</summary>
    public void MoveTo(Scene scene)
    {
        Attach(null, scene);
        RefreshActivity();
    }

    public void KeepAcrossScenes() => MoveTo(World.Current.Scenes.Lasting);

    /// <summary>Destroys this object and all below it at the end of the frame in which the time is up.</summary>
    public void Destroy(float afterSeconds = 0) => World.Current.DestroyLater(this, afterSeconds);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        RefreshActivity();
        DestroyParts();
        Attach(null, null);
    }

    public override string ToString() => Path;

    internal void Forget(Component component) => components.Remove(component);

    /// <summary>All stand in the scene before the first is created, so that it can find the others.</summary>
    internal static void MoveAllTo(Scene scene, SceneObject[] roots)
    {
        foreach (var root in roots) root.Attach(null, scene);
        foreach (var root in roots) root.UpdateFlags(aboveIsActive: true);
        foreach (var root in roots) root.TellComponents();
    }

    void Attach(SceneObject? parent, Scene? scene)
    {
        var former = Parent;
        former?.children.Remove(this);
        rootOf?.RootList.Remove(this);
        Parent = parent;
        rootOf = scene;
        parent?.children.Add(this);
        scene?.RootList.Add(this);
        Moved();
        former?.TellOfChildren();
        parent?.TellOfChildren();
    }

    void TellOfChildren()
    {
        for (int i = 0; i < components.Count; i++)
            if (components[i].ActiveAndEnabled) components[i].Call(static c => c.ChildrenChanged());
    }

    // All flags change before anybody is told, so that a parent's callback already finds its children active.
    void RefreshActivity()
    {
        if (UpdateFlags(Parent?.ActiveInHierarchy ?? rootOf is not null)) TellComponents();
    }

    bool UpdateFlags(bool aboveIsActive)
    {
        bool active = aboveIsActive && ActiveSelf && !IsDestroyed;
        if (active == ActiveInHierarchy) return false;
        ActiveInHierarchy = active;
        foreach (var component in components)
        {
            if (!active) component.StopRoutines();
            component.ActivityChanged(active);
        }
        foreach (var child in children) child.UpdateFlags(active);
        return true;
    }

    // A callback may add, move or destroy its neighbours; where a list changed, it is gone through again.
    void TellComponents()
    {
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            component.Refresh();
            if (i >= components.Count || components[i] != component) i = -1;
        }
        for (int i = 0; i < children.Count; i++)
        {
            var child = children[i];
            child.TellComponents();
            if (i >= children.Count || children[i] != child) i = -1;
        }
    }

    void DestroyParts()
    {
        IsDestroyed = true;
        foreach (var component in components.ToArray()) component.Destroy();
        foreach (var child in children.ToArray()) child.DestroyParts();
    }
}
