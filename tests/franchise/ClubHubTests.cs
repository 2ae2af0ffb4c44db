using static Blueline.Tools.LeagueScripts;

namespace Blueline.Tests;

public sealed class ClubHubTests
{
    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    [Fact]
    public void AfterALeagueMatchTheBackKeyLeadsToTheArcade()
    {
        Front.Start();
        Runner.OnTournamentPlayClicked();
        var match = Front.AwaitMatch();
        match.AITeam.score = 9;
        Front.ShowResult(match);
        Front.Leave(match);
        Front.Settle();
        Assert.Equal((MenuNames.FranchiseHub, null), (Front.MenuName, Front.PopupName));

        Hands.Tap(Key.Escape);
        Front.Settle(2);
        Assert.Same(Front.Navigation.HomeMenu, Front.Navigation.GetCurrentMenu());
    }

    [Fact]
    public void TheCoachPointsAtOneThingAtATimeAndOnlyWhileItIsNew()
    {
        Front.Start();
        var hub = Front.Open<FranchiseHub>();
        var steps = hub.Tutorials!.Steps;
        FranchiseTeamManager.Instance!.DisableTutorials = false;
        foreach (string happened in steps.SelectMany(step => step.IfEvent)) Club.Tutorials.AddEvent(happened);
        hub.Refresh();
        Assert.Equal([steps[0]], steps.Where(step => step.IsActive()));

        Club.Tutorials.AddEvent(steps[0].UnlessEvent[0]);
        hub.Refresh();
        Assert.Equal([steps[1]], steps.Where(step => step.IsActive()));

        hub.OnStoreButtonPressed(Store.Tab.Players);
        Front.Settle(1);
        Front.Navigation.NavigateBack();
        Front.Settle(1);
        Assert.Equal([steps[2]], steps.Where(step => step.IsActive()));
    }

    [Fact]
    public void TheCoachLeadsToThePacksHePromisesEvenWithoutPucksAndAfterARestart()
    {
        Front.Start(() =>
        {
            for (int match = 0; match < 5; match++) UserStatsAccessor.MatchCompleted(won: true);
            Club.Tutorials.AddEvent(TutorialConstants.kStoreReady);
        });
        var pucks = EconomyController.Instance!.GetPucksCurrency()!;
        pucks.DeductCurrency(pucks.Balance);

        var hub = Front.Open<FranchiseHub>();
        hub.OnStoreButtonPressedChooseTab();
        Front.Settle();
        Assert.True(hub.Store.Pages[Store.Tab.Players].Toggle.IsOn);
    }

    [Fact]
    public void TheBarToTheNextTierReturnsBelowTheTopAndTheTableKeepsNoOldLines()
    {
        Front.Start();
        var button = Front.Open<FranchiseHub>().HubButtons.OfType<StandingsButton>().Single();
        foreach (int level in (int[])[League.Definition.Progression[^1].Level, 0])
        {
            BeginSeasonAt(level);
            button.Refresh();
            Assert.Equal(level == 0, button.ProgressContainer.ActiveSelf);
        }

        var table = Front.Open<StandingsTable>();
        table.PopulateTable();
        Assert.Equal(League.GetNumberOfTeams() + League.GetNumberOfPromotedTeams(), table.TableParent.Children.Count);
    }

    [Fact]
    public void ATrophyBeyondTheTopTierIsStillHandedOver()
    {
        Front.Start();
        var popup = Front.Find<TrophyAwardedPopup>();
        Assert.True(popup.SetTrophy(new() { Type = UserStats.TrophyType.Promotion, Tier = popup.PromotionTrophies.Length }));
    }
}
