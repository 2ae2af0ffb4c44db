namespace Blueline.Content;

/// <summary>What the club's cards and their packs add to the front end.</summary>
static class PacksFront
{
    public static void AddManagers(FrontEnd front) => PortraitStudio.Add(front);
}
