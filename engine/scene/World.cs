namespace Blueline.Engine;

/// <summary>One run of the program. There is one world at a time: making a new one leaves the old one behind.</summary>
public sealed partial class World
{
    readonly Dictionary<Type, object> shared = [];
    readonly List<(SceneObject Thing, float Due)> doomed = [];
    readonly Animators animators = new();
    long serial;

    internal readonly ComponentLists Components = new();
    internal readonly Routines Routines = new();
    internal readonly RepeatingCalls Repeating = new();

    public readonly Scenes Scenes = new();
    public readonly Event<Log.Line> OnLogged = new();

    /// <summary>True when the player leaves the window, false when he is back. Quitting comes without it.</summary>
    public readonly Event<bool> OnApplicationPaused = new();
    public readonly Event OnQuitting = new();
    public readonly Event OnRendered = new();

    /// <summary>
    /// The window is minimised or without the focus, or the computer has just woken up; a change is announced.
    /// </summary>
    public bool ApplicationPaused
    {
        get;
        set
        {
            if (field == value || HasQuit) return;
            field = value;
            OnApplicationPaused.Raise(value);
        }
    }

    public World(int seed = 0)
    {
        Current = this;
        Seed = seed;
        Time.Reset();
        Rng.Seed(seed);
    }

    public static World Current { get; private set; } = new();
    public static Scene ActiveScene => Current.Scenes.Active;

    public int Seed { get; }

    /// <summary>For tests: an exception in a component or a logged error ends the run.</summary>
    public bool Strict { get; set; }

    /// <summary>The folder for what is kept between runs; without one nothing is written.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Where the services find their tables; without one they read the game's own content.</summary>
    public string? ServicesFolder { get; init; }

    /// <summary>The size of the picture in pixels.</summary>
    public Vector2 ScreenSize { get; set; } = new(1280, 720);

    /// <summary>
    /// For a match. A step of the menus may be costly or load something, and is to be seen before the next.
    /// </summary>
    public bool StepsEvenly { get; set; }

    /// <summary>Draws the frame; a world without a window has none.</summary>
    public Action? Draw { get; set; }

    /// <summary>
    /// Is asked when the player closes the window. False holds it open, and the reason stands on the screen.
    /// </summary>
    public Func<bool>? MayClose { get; set; }

    public bool HasQuit { get; private set; }

    /// <summary>The one instance of something that lasts as long as the program.</summary>
    public static T Shared<T>() where T : class, new()
    {
        if (!Current.shared.TryGetValue(typeof(T), out var instance))
        {
            instance = new T();
            Current.shared[typeof(T)] = instance;
        }
        return (T)instance;
    }

    /// <summary>Puts a built object into the world; if it is active, it is created and enabled inside this call.</summary>
    public static SceneObject Spawn(SceneObject thing, SceneObject? parent = null)
    {
        thing.SetParent(parent);
        return thing;
    }

    /// <summary>
    /// The live list of all active and enabled components of a class, in order of enabling. It is free; don't change it.
    /// </summary>
    public static List<T> Running<T>() where T : Component => Current.Components.Running<T>();

    /// <summary>Readies all that exists, active or not, so that its first use holds up no frame. For loading screens.</summary>
    public static void Rehearse()
    {
        var all = FindAll<Component>(includeInactive: true);
        Current.Components.MakeRoomFor(all.FindAll(component => !component.ActiveAndEnabled));
        foreach (var component in all) component.Rehearse();
        GraphicsDevice.Current.RehearsalWanted = true;
    }

    /// <summary>A window takes several frames for its part, in which the loading screen moves. Without one it is over at once.</summary>
    public static bool IsRehearsing => GraphicsDevice.Current.RehearsalWanted && Current.Draw is not null;

    /// <summary>Has other threads decode the pictures of all that exists, which a later rehearsal would have to wait for.</summary>
    public static void DecodePictures()
    {
        if (GraphicsDevice.Current.Textures is not { } memory) return;
        GraphicsDevice.Current.RehearsalAhead = true;
        foreach (var renderer in FindAll<Renderer>(includeInactive: true))
            foreach (var material in renderer.SharedMaterials)
                foreach (var texture in material.Textures) memory.Prepare(texture);
        foreach (var image in FindAll<Image>(includeInactive: true))
            if (image.Sprite is { } sprite) memory.Prepare(sprite.Texture);
    }

    /// <summary>Searches the active objects of all scenes.</summary>
    public static T? Find<T>() where T : class
    {
        foreach (var root in Current.Scenes.Roots)
            if (root.ActiveSelf && root.Below<T>() is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool includeInactive = false) where T : class =>
        [.. Current.Scenes.Roots.Where(root => includeInactive || root.ActiveSelf)
            .SelectMany(root => root.AllBelow<T>(includeInactive))];

    public static List<SceneObject> FindTagged(string tag) =>
        [.. Current.Scenes.Roots.Where(root => root.ActiveSelf)
            .SelectMany(root => root.Subtree(includeInactive: false)).Where(thing => thing.Tag == tag)];

    /// <summary>Ends the program after this frame.</summary>
    public void Quit()
    {
        if (HasQuit) return;
        HasQuit = true;
        OnQuitting.Raise();
    }

    internal long NextSerial()
    {
        serial++;
        return serial;
    }

    internal void DestroyLater(SceneObject thing, float seconds) => doomed.Add((thing, Time.Now + seconds));

    void DestroyDoomed()
    {
        for (int i = 0; i < doomed.Count; i++)
            if (doomed[i].Due <= Time.Now) doomed[i].Thing.DestroyNow();
        doomed.RemoveAll(static entry => entry.Thing.IsDestroyed);
    }
}
