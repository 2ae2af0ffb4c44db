namespace Blueline.Content;

/// <summary>What the club's cards and their packs add to the front end.</summary>
static class PacksFront
{
    public static void AddManagers(FrontEnd front) => PortraitStudio.Add(front);

    /// <summary>They need the store's popups, and the store's tabs need them.</summary>
    public static void AddScreens(FrontEnd front)
    {
        front.Get<GenericErrorPopup>().PackOpening = PackOpeningScreen.Add(front);
        CardPackScreen.Add(front);
        PackAwardScreens.Add(front);
    }
}
