using Nimbar.Cloud;

namespace Blueline.Tools;

/// <summary>Takes a world with all content from the splash screen into its menus, for tests, pictures and the bench.</summary>
public static class FrontEndScripts
{
    /// <summary>A menu stands, and answers.</summary>
    public static bool IsSettled => MenuNavigation.Instance is { IsChangingMenu: false } navigation
        && navigation.GetCurrentMenu() is not null && Loading.Instance?.Owner.ActiveSelf != true
        && World.Current.Scenes.Named(SceneNames.PreFrontEnd) is null;

    /// <summary>The tutorial match is behind him; steps and faceoff lesson are off unless he is prepared for them.</summary>
    /// <param name="prepare">Sets the profile up: all managers have started, and no menu has been shown.</param>
    /// <param name="newcomer">He has yet to found his club, and starts there instead of in the hub.</param>
    public static MenuNavigation Start(Until until, Action? prepare = null, bool newcomer = false)
    {
        Begin(until, prepare, newcomer);
        until(() => IsSettled);
        return MenuNavigation.Instance!;
    }

    /// <summary>The same, but the splash screen still stands.</summary>
    public static void Begin(Until until, Action? prepare = null, bool newcomer = false)
    {
        SeasonScripts.BeginWithProfile();
        World.Current.Scenes.Load(SceneNames.PreFrontEnd);
        until(() => MenuStartupManager.Instance is not null);
        var manager = FranchiseTeamManager.Instance!;
        manager.DisableTutorials = true;
        MatchLoader.Instance!.TutorialRecapPrefab = null;
        manager.GetFranchise().Tutorials.AddEvent(TutorialConstants.kMatchPlayed);
        if (!newcomer) FoundClub();
        SeasonScripts.SkipGreeting();
        prepare?.Invoke();
    }

    /// <summary>The component of a menu or popup, shown or not.</summary>
    public static T Find<T>() where T : class => MenuNavigation.Instance?.Owner.Below<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"The menus have no {typeof(T).Name}.");

    /// <summary>A manager that is built anew with the menus.</summary>
    public static T Manager<T>() where T : Component =>
        World.ActiveScene.Roots.Select(root => root.Get<T>()).OfType<T>().Single();

    /// <summary>The menu or popup of a name, shown or not.</summary>
    public static SceneObject Named(string name)
    {
        var navigation = MenuNavigation.Instance!;
        return navigation.Owner.Subtree().FirstOrDefault(thing => thing.Name == name && IsScreen(thing))
            ?? throw new InvalidOperationException($"There is no menu or popup \"{name}\".");
    }

    public static bool IsScreen(SceneObject thing) =>
        thing.Tag == MenuNavigation.Instance!.MenuTag || thing.Tag == MenuNavigation.Instance.PopupTag;

    /// <summary>Goes on to a menu, or opens a popup.</summary>
    public static void Open(SceneObject screen, Until until)
    {
        var navigation = MenuNavigation.Instance!;
        if (screen.Tag == navigation.PopupTag) navigation.PopupShow(screen);
        else if (navigation.GetCurrentMenu() != screen) navigation.NavigateForward(screen);
        until(() => IsSettled);
    }

    /// <summary>The match that the menus have been asked for, once the loading screen is gone.</summary>
    public static Match AwaitMatch(Until until)
    {
        until(() => Newcomer.RunningMatch is not null && !Loading.Instance!.Owner.ActiveSelf);
        return Newcomer.RunningMatch!;
    }

    /// <summary>As for everybody who is not new: the club stands, and nothing greets its owner.</summary>
    public static void FoundClub()
    {
        var club = FranchiseTeamManager.Instance!.GetFranchise();
        if (!club.Tutorials.AddEvent(TutorialConstants.kFranchiseCreated)) return;
        ObjectiveScripts.SkipAll();
        StoreScripts.SkipOffers();
        RewardScripts.SkipOffers();
        GDPRConsentController.Instance!.Answer(consentGiven: false);
        UserStatsAccessor.SeenFacebookPopup = true;
        club.TeamInfo.SelectRandomTeamName();
        CloudServices.GamerName = club.TeamInfo.TeamName;
        club.Save();
    }
}
