namespace ZazovaZido;

/// <summary>Wakes the navigator a frame after the front end has loaded, when all managers have started.</summary>
public sealed class MenuStartupManager : Singleton<MenuStartupManager>
{
    public required Loading Loading;

    MenuNavigation? menuNavigation;
    bool isRestarting;

    public bool IsIngame => menuNavigation is null;

    public void DoStartupLoadingFromInGame() => Run(FrameOne(fromMatch: true));
    public void DoStartupLoadingFromPreFrontendOrFrontend() => Run(FrameOne(fromMatch: false));

    /// <summary>Builds the menus again and enters them as at the start of the game.</summary>
    public void Restart()
    {
        menuNavigation?.Owner.SetActive(false);
        Loading.Show(showText: false);
        isRestarting = true;
        World.Current.Scenes.Load(SceneNames.FrontEnd);
    }

    protected override void Started()
    {
        Listen(World.Current.Scenes.OnLoaded, _ => Initialise(fromSceneLoaded: true));
        Initialise(fromSceneLoaded: false);
    }

    void Initialise(bool fromSceneLoaded)
    {
        menuNavigation = World.ActiveScene.Roots.Select(root => root.Get<MenuNavigation>()).OfType<MenuNavigation>()
            .FirstOrDefault();
        if (!IsIngame) Run(FrameOne(fromMatch: fromSceneLoaded && !isRestarting));
        isRestarting = false;
    }

    IEnumerator<Wait> FrameOne(bool fromMatch)
    {
        yield return Wait.NextFrame;
        if (menuNavigation is not { } navigation) yield break;
        if (!fromMatch) Loading.Show(showText: false);
        navigation.Owner.SetActive(true);
        yield return Wait.NextFrame;

        // A tutorial match is built behind the loading screen, and its loader takes that away.
        if (fromMatch || navigation.HasPlayedTutorialMatch()) Loading.Hide(delay: false);
    }
}
