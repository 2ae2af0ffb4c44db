namespace Blueline.Content;

/// <summary>What the club's league adds to the front end.</summary>
static class FranchiseFront
{
    public static void AddScreens(FrontEnd front)
    {
        front.AddManager(new TournamentRunner
        {
            Mode = { TournamentData = LeagueTable.Definition }, Rules = Rulebooks.League, Difficulties = LeagueTable.Difficulties,
            FrontEndNavigation = front.Navigation, EnergyStore = front.Get<EnergyShopPopup>().Owner,
        });
        StandingsScreen.Add(front);
        TrophyScreens.Add(front);
        var hub = FranchiseHubScreen.Add(front);
        if (MatchLoader.Instance is { WasLeagueMatch: true }) front.Navigation.StartMenu = hub.Owner;
    }
}
