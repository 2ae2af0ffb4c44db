namespace Blueline.Content;

/// <summary>The screens on which the club and its players are named, and with which a new player starts.</summary>
static class ClubEditorFront
{
    public static void AddScreens(FrontEnd front)
    {
        var navigation = front.Navigation;
        navigation.FirstTimeMenu = ClubEditorScreen.Add(front);
        front.Get<CurrencyOverlay>().NoCurrencyBarMenus.Add(navigation.FirstTimeMenu);
        RenameScreen.Add(front);
    }
}
