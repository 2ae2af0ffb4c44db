namespace Blueline.Content;

/// <summary>The club's roster with its popups, and the ways to them.</summary>
static class RosterFront
{
    public static void AddScreens(FrontEnd front)
    {
        StrategyScreen.Add(front);
        IneligibleScreen.Add(front);
        TrainingScreens.Add(front);
        var roster = TeamManagementScreen.Add(front);
        var tooMany = TooManyPlayersScreen.Add(front);

        var hub = front.Get<FranchiseHub>();
        hub.TeamManagement = roster;
        hub.TooManyPlayersPopup = tooMany;
        front.Get<EditTeamInfo>().TeamManagementMenu = roster;
        front.Get<StorePlayers>().TooManyPlayersPopup = tooMany;
        front.Get<DailySpecialPackPopup>().TooManyPlayersPopup = tooMany;
        front.Get<DailyBonusReadyPopup>().TooManyPlayersPopup = tooMany;
    }
}
