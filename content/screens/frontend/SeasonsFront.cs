namespace Blueline.Content;

/// <summary>Adds the seasons to the front end: their controller, their screen and their popups.</summary>
static class SeasonsFront
{
    public static void AddManagers(FrontEnd front)
    {
        front.AddManager(new SeasonPassController { SeasonCollection = ArcadeContent.Seasons });
    }
}
