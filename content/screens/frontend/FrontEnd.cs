using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>The scene of the menus while it is put together: each subject adds its managers, menus and popups.</summary>
public sealed class FrontEnd
{
    /// <summary>With these a change of menu takes 0.4 s.</summary>
    const float FadeRate = 6, FadePause = 0.03f;

    /// <summary>A subject can <see cref="Get"/> what those before it have added.</summary>
    static readonly Action<FrontEnd>[] Subjects =
    [
        MatchLoaderFront.AddManagers,
        ModesFront.AddManagers,
        SeasonsFront.AddManagers,
        ObjectivesFront.AddManagers,
        PacksFront.AddManagers,
        RewardsFront.AddManagers,
        StoreFront.AddManagers,
        SharedFront.AddScreens,
        StoreFront.AddScreens,
        CharactersFront.AddScreens,
        ClubEditorFront.AddScreens,
        ModesFront.AddScreens,
        SeasonsFront.AddScreens,
        CollectionFront.AddScreens,
        ObjectivesFront.AddScreens,
        RewardsFront.AddScreens,
        FranchiseFront.AddScreens,
        RosterFront.AddScreens,
        FirstStepsFront.AddSteps,
    ];

    readonly List<SceneObject> roots = [];
    readonly Dictionary<string, SceneObject> menusByName = [];
    readonly List<Action> lateLinks = [];
    readonly Dictionary<Type, object> found = [];
    readonly SceneObject menus = Box("Menus"), overlays = Box("Overlays"), popups = Box("Popups");

    FrontEnd()
    {
        Loading = Loading.Instance ?? World.Spawn(LoadingScreen.Build()).Get<Loading>()!;
        var background = new CanvasGroup();
        var black = new CanvasGroup { Alpha = 0 };
        var pitch = Box("Pitch").Inactive();
        var canvas = Screen("Menu canvas", ScreenOrder.Menus,
            new FontPrewarm { CharactersToPrewarm = Localisation.Letters },
            pitch, Wash(Color.Black).With(black), Backdrop("menu_backdrop").With(background), menus, overlays, popups);
        Navigation = new()
        {
            MenuCanvas = canvas.Get<Canvas>()!, MenuBackgroundCanvas = background, BlackBackgroundCanvas = black,
            TeamSelectPitch = pitch, FadeTimeMultiplier = FadeRate, FadePauseDuration = FadePause, DebugMenus = false,
            StartMenu = Menu(MenuNames.Hub), HomeMenu = Menu(MenuNames.Hub),
        };
        roots.Add(New("Navigation", Navigation, canvas, Sparkles()).Inactive());
        AddManager(new MenuStartupManager { Loading = Loading });
    }

    public MenuNavigation Navigation { get; }

    /// <summary>The same in every front end.</summary>
    public Loading Loading { get; }

    public IEnumerable<SceneObject> Menus => menusByName.Values;

    public static IEnumerable<SceneObject> Build()
    {
        var front = new FrontEnd();
        foreach (var subject in Subjects) subject(front);
        foreach (var link in front.lateLinks) link();
        if (front.menusByName.Values.FirstOrDefault(menu => menu.Parent is null) is { } missing)
            throw new ContentException($"Something leads to the menu \"{missing.Name}\", which nobody has added.");
        return front.roots;
    }

    /// <summary>
    /// Gives a manager a root object. Managers are created in the order in which they are added, and have started before the
    /// first menu is created. The scene is built again after each match, when the first of a <see cref="Singleton{T}"/> still
    /// stands: screens reach such a one by its Instance.
    /// </summary>
    public T AddManager<T>(T manager, params ReadOnlySpan<IPart> parts) where T : Component
    {
        roots.Add(New(typeof(T).Name, manager).With(parts));
        return manager;
    }

    /// <summary>The object of a menu, to lead to; it may be added later.</summary>
    public SceneObject Menu(string name)
    {
        if (!menusByName.ContainsKey(name)) menusByName[name] = Box(name, new CanvasGroup()).Inactive();
        return menusByName[name];
    }

    /// <summary>Fills a menu with its page and its components.</summary>
    public SceneObject AddMenu(string name, params ReadOnlySpan<IPart> parts) =>
        menus.Add(Menu(name).Tagged(Navigation.MenuTag).With(parts));

    /// <summary>Adds a <see cref="Style.Popup"/> or the like, hidden, and puts its components on it.</summary>
    public SceneObject AddPopup(string name, SceneObject popup, params ReadOnlySpan<IPart> parts)
    {
        popup.Name = name;
        return popups.Add(popup.Tagged(Navigation.PopupTag).Inactive().With(parts));
    }

    /// <summary>Adds what lies over all menus and under all popups.</summary>
    public SceneObject AddOverlay(SceneObject overlay) => overlays.Add(overlay);

    /// <summary>The component of a menu, popup or manager that has been added.</summary>
    public T Get<T>() where T : class
    {
        if (!found.ContainsKey(typeof(T))) found[typeof(T)] = Search<T>();
        return (T)found[typeof(T)];
    }

    /// <summary>Runs when all subjects have added theirs, for two screens that need each other.</summary>
    public void Later(Action link) => lateLinks.Add(link);

    T Search<T>() where T : class =>
        roots.Select(root => root.Below<T>(includeInactive: true)).FirstOrDefault(found => found is not null)
        ?? throw new ContentException($"The front end has no {typeof(T).Name} yet.");
}
