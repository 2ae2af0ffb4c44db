namespace Blueline.Content;

/// <summary>What the game modes add to the front end.</summary>
static class ModesFront
{
    public static void AddManagers(FrontEnd front)
    {
        front.AddManager(new GameModes { GameModeDefinitions = ArcadeContent.Modes });
        front.AddManager(new GameModeController
        {
            GameModeTierData = ArcadeContent.Tiers, FrontEndNavigation = front.Navigation,
            CantAffordPriceColour = Color.Hex("#FF4048"),
            ArcadeModeSelectMenu = front.Menu(MenuNames.ModeSelect), TeamSelectMenu = front.Menu(MenuNames.TeamSelect),
            OpponentSelectMenu = front.Menu(MenuNames.OpponentSelect),
            NewOpponentSelectMenu = front.Menu(MenuNames.LevelProgression),
        });
    }

    public static void AddScreens(FrontEnd front)
    {
        var controller = front.Get<GameModeController>();
        ModeSelectScreen.AddTo(front, controller);
        OpponentSelectScreen.AddTo(front, controller);
        LadderScreen.AddTo(front, controller);
    }
}
