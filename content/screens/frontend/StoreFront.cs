namespace Blueline.Content;

/// <summary>The store, its popups, and the bar of currencies over all menus.</summary>
static class StoreFront
{
    public static void AddScreens(FrontEnd front)
    {
    }
}
