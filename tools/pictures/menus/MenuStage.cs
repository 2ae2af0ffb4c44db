using Blueline.Tools;

namespace Blueline.Pictures;

/// <summary>What the <see cref="MenuSamples"/> do on a stage: start the real front end, and find their way through it.</summary>
public static class MenuStage
{
    extension(ScreenStage stage)
    {
        /// <summary>From the splash screen to the hub, or for a newcomer to the club editor.</summary>
        /// <param name="prepare">Sets the profile up: all managers have started, and no menu has been shown.</param>
        public MenuNavigation Start(Action? prepare = null, bool newcomer = false) =>
            FrontEndScripts.Start(stage.Until, prepare, newcomer);

        /// <summary>The component of a menu or popup, shown or not.</summary>
        public T Find<T>() where T : class => FrontEndScripts.Find<T>();

        /// <summary>Goes on to the menu of that name, or opens the popup; if the game is not started, it is now.</summary>
        public void Open(string name)
        {
            if (MenuNavigation.Instance is null) stage.Start();
            FrontEndScripts.Open(FrontEndScripts.Named(name), stage.Until);
        }

        public T Open<T>() where T : Component
        {
            if (MenuNavigation.Instance is null) stage.Start();
            var screen = FrontEndScripts.Find<T>();
            FrontEndScripts.Open(screen.Owner, stage.Until);
            return screen;
        }

        /// <summary>Starts a match against the next opponent of the active ladder.</summary>
        public Match PlayLadder()
        {
            LadderScripts.AskForMatch();
            return FrontEndScripts.AwaitMatch(stage.Until);
        }

        void Until(Func<bool> condition) => stage.Studio.Until(condition, mostSeconds: 10);
    }
}
