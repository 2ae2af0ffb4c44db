using Blueline.Tools;

namespace Blueline.Tests;

public sealed class ChampionTests
{
    static ChampionsCeremony Ceremony => Front.Find<ChampionsCeremony>();
    static int Standing => Ceremony.LineupContainers.Sum(spot => spot.AllBelow<MenuPlayer>().Count);

    static bool MenusPlayMusic => MixerController.Instance!.MenuMusicSource!.IsPlaying;

    static void Await(string menu) => Play.Until(() => Front.MenuName == menu && FrontEndScripts.IsSettled, within: 6);

    static void Win(string ladder, string signed = "")
    {
        foreach (string name in $"Boxer Medic Dancer {signed}".Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            CharacterScripts.Raise(name, level: 3);
        }
        var mode = LadderScripts.Enter(ladder);
        mode.Climb(mode.Data.LevelCompleted.Count).Data.Locked = false;
    }

    /// <summary>Too early, and then in time.</summary>
    static void PressOn()
    {
        Hands.Tap(Key.Enter);
        Front.Settle(2);
        Assert.Equal((MenuNames.Champions, GameMode.SkatersInASquad), (Front.MenuName, Standing));
        Assert.Equal((true, false), (Ceremony.Music.IsPlaying, MenusPlayMusic));
        Hands.Tap(Key.Enter);
    }

    [Theory]
    [InlineData("PondCup", "", "", MenuNames.Hub)]
    [InlineData("WorldTour", "Rabbit Bull", "", MenuNames.Hub)]
    [InlineData("WorldTour", "Rabbit Bull Tycoon", "New mode: Summit of Legends", MenuNames.ModeSelect)]
    public void TheLastRungOfALadderIsCelebratedOnceAndLeadsToTheModeThatItOpens(
        string ladder, string signed, string news, string next)
    {
        Front.Start(() => Win(ladder, signed));
        Await(MenuNames.Champions);
        Assert.Equal(news, Ceremony.NewModeSign.ActiveSelf ? Ceremony.NewMode.Value : "");
        PressOn();

        Await(next);
        Front.Settle(5);
        Assert.Equal((next, 0, true), (Front.MenuName, Standing, MenusPlayMusic));
        Front.Navigation.NavigateHome();
        Await(MenuNames.Hub);
        Front.Settle(2);
        Assert.Equal((MenuNames.Hub, null), (Front.MenuName, Front.PopupName));
    }

    [Fact]
    public void ChampionsAreCelebratedBeforeTheNextCharacterCanBeSigned()
    {
        Front.Start(() =>
        {
            CollectionScripts.FillTokens("Yeti");
            Win("PondCup");
        });
        Await(MenuNames.Champions);
        PressOn();
        Play.Until(() => Front.PopupName == "CharacterReady", within: 6);
    }

    [Fact]
    public void ATitleOfTheHighestLeagueIsCelebratedOnce()
    {
        const int Highest = HockeyConstants.kNumberOfTiers - 1;
        Front.Start(() => UserStatsAccessor.LogTrophyWon(position: 0, season: 9, leagueLevel: 30, tier: Highest));
        Front.Open(MenuNames.FranchiseHub);
        Await(MenuNames.Champions);
        PressOn();
        Await(MenuNames.FranchiseHub);
        Front.Settle(2);
        Assert.Equal((MenuNames.FranchiseHub, null), (Front.MenuName, Front.PopupName));
    }
}
