namespace Blueline.Content;

/// <summary>Adds the seasons to the front end: their controller, their screen and their popups.</summary>
static class SeasonsFront
{
    public static void AddManagers(FrontEnd front)
    {
        front.AddManager(new SeasonPassController { SeasonCollection = ArcadeContent.Seasons });
        front.AddManager(new SeasonPassManager());
    }

    public static void AddScreens(FrontEnd front)
    {
        SeasonPopups.Add(front);
        front.Get<GameModeController>().SeasonProgressMenu = SeasonProgressScreen.Add(front).Owner;
    }
}
