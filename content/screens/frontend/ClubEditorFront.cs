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
        navigation.TutorialMatchSetup.Add(navigation, () => GoWithoutTutorialMatch(navigation));
    }

    /// <summary>There is no tutorial match yet, so it counts as played.</summary>
    static void GoWithoutTutorialMatch(MenuNavigation navigation)
    {
        FranchiseTeamManager.Instance!.GetFranchise().Tutorials.AddEvent(TutorialConstants.kMatchPlayed);
        navigation.EnterMenus();
    }
}
