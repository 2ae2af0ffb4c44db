using static Blueline.Content.Style;

namespace Blueline.Content;

/// <summary>What the economy and the player's collection add to the front end, with the hub.</summary>
static class CollectionFront
{
    public static void AddManagers(FrontEnd front)
    {
    }

    public static void AddScreens(FrontEnd front)
    {
        front.AddMenu(MenuNames.Hub, MenuPage("", back: null, Picture("logo").Sized(640, 220)));
    }
}
