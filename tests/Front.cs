using Blueline.Tools;

namespace Blueline.Tests;

/// <summary>The real front end without a window, in a fresh, strict world: <c>Front.Start(); Front.Open("Store");</c></summary>
public static class Front
{
    public static MenuNavigation Navigation => MenuNavigation.Instance!;
    public static string? MenuName => Navigation.GetCurrentMenu()?.Name;
    public static string? PopupName => Navigation.ShownPopup?.Name;

    /// <summary>From the splash screen to the hub, or for a newcomer to the club editor.</summary>
    /// <param name="prepare">Sets the profile up: all managers have started, and no menu has been shown.</param>
    /// <param name="dataFolder">Starting again with the same one is a restart of the game.</param>
    public static MenuNavigation Start(Action? prepare = null, bool newcomer = false, int seed = 1, string? dataFolder = null)
    {
        Play.NewWorld(seed, dataFolder);
        return FrontEndScripts.Start(Until, prepare, newcomer);
    }

    /// <summary>The component of a menu or popup, shown or not.</summary>
    public static T Find<T>() where T : class => FrontEndScripts.Find<T>();

    /// <summary>Goes on to the menu of that name, or opens the popup.</summary>
    public static void Open(string name) => FrontEndScripts.Open(FrontEndScripts.Named(name), Until);

    public static T Open<T>() where T : Component
    {
        var screen = Find<T>();
        FrontEndScripts.Open(screen.Owner, Until);
        return screen;
    }

    /// <summary>Lets popups open or close, a change of menu end, and the player read what is new.</summary>
    public static void Settle(float seconds = 0.4f)
    {
        for (int frame = 0; frame < seconds * 60; frame++) World.Current.Step();
        Until(() => FrontEndScripts.IsSettled && !UiInput.Current.IsReading);
    }

    /// <summary>Starts a match against the first opponent of the ladder's next level.</summary>
    public static Match PlayLadder()
    {
        LadderScripts.AskForMatch();
        return AwaitMatch();
    }

    public static Match PlayFixture(bool bossMatch)
    {
        MatchLoader.Instance!.PlayMatch(bossMatch);
        return AwaitMatch();
    }

    /// <inheritdoc cref="FrontEndScripts.AwaitMatch"/>
    public static Match AwaitMatch() => FrontEndScripts.AwaitMatch(Until);

    /// <summary>Lets the last period end with the score as it stands.</summary>
    public static void ShowResult(Match match)
    {
        match.UntilState(StatePaths.InPlay, within: 60).Clock.currentPeriodNumber = match.Rulebook.regulationPeriodCount;
        match.SoundHorn().UntilState(StatePaths.MatchResults);
    }

    /// <summary>From the result back to the menus.</summary>
    public static void Leave(Match match)
    {
        match.StateManager.StateMachine.Skip();
        Until(() => !MatchLoader.Instance!.IsBusy && FrontEndScripts.IsSettled);
    }

    static void Until(Func<bool> condition) => Play.Until(condition, within: 10, "the menus to settle");
}
