namespace Blueline.Content;

/// <summary>The characters who stand in menus, and the screens on which they are picked and upgraded.</summary>
static class CharactersFront
{
    public static void AddManagers(FrontEnd front)
    {
    }

    public static void AddScreens(FrontEnd front)
    {
        front.AddMenu(MenuNames.TeamSelect, Style.MenuPage("", front.Navigation.NavigateBack, Box("Squad")));
    }
}
