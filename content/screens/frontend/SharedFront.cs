namespace Blueline.Content;

/// <summary>The popups that any menu may open.</summary>
static class SharedFront
{
    public static void AddScreens(FrontEnd front)
    {
        MessageScreen.Add(front, ReceivedScreen.Add(front));
        front.Navigation.ExitAppPopupMenu = ExitScreen.Add(front);
        SettingsScreen.Add(front);
        CloudScreens.Add(front);
        NotificationScreen.Add(front);
        IdentityFront.AddScreens(front);
    }
}
