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
        });
    }

    public static void AddScreens(FrontEnd front)
    {
    }
}
