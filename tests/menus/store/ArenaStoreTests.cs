/*
 * Plays through the building of a club's arena in the store: what a building costs, how long it
 * takes, what it needs before it and when it counts as the club's. Open starts a game with a
 * number of blueprints, brings up the store on one tab and returns that tab, on which the tests
 * click, press keys or call Buy and RushBuy. Building time passes by moving the machine's clock,
 * after which the front must settle or the game start again before the result is read.
 */
using Blueline.Tools;
using Tab = ZazovaZido.StoreArena.Tab;

namespace Blueline.Tests;

public class ArenaStoreTests
{
    static EconomyController Economy => EconomyController.Instance!;
    static StoreArena Arena => Front.Find<StoreArena>();

    [Fact]
    public void AStadiumIsBuiltOverTimeHoldsUpOtherBuildingsAndThenIsTheClubsHome()
    {
        var stadiums = Open(Tab.Arenas, blueprints: 30);
        Assert.Equal((true, false), (Arena.CanBuySomething(), Arena.HasBoughtAnything()));
        Hands.Click("20");
        Hands.Click("BUILD");
        Front.Settle(1);
        // Of 30 blueprints the price of 20 leaves 10, and the old stadium stays the home until the
        // new one is finished.
        Assert.Equal((10, "stadium_01"), (Economy.GetArenaCurrency()!.Balance, Economy.GetUserStadiumItemName()));
        Assert.InRange(stadiums.PurchasableItems[1].BuildCompleteSlider.Value, 0.99f, 1);
        Assert.True(stadiums.PurchasableItems[2].Locked.ActiveSelf);

        // Seats are sold on another tab, yet the stadium under construction holds them up too.
        Arena.GetTab((int)Tab.Seating)!.Buy(0);
        Assert.Equal("BuildingInProgress", Front.PopupName);

        Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromMinutes(31));
        Front.Settle(2);
        Assert.Equal((null, "stadium_02"), (Front.PopupName, Economy.GetUserStadiumItemName()));
        Assert.Equal([0.4f, 1], stadiums.PurchasableItems[..2].Select(item => item.CanvasGroup.Alpha));

        // The 10 blueprints left do not pay for the third stadium.
        stadiums.Buy(2);
        Assert.Equal("CannotAffordArena", Front.PopupName);
    }

    [Fact]
    public void ANewClubIsLedToWhatItsFirstBlueprintsBuy()
    {
        Front.Start(() => Economy.GetArenaCurrency()!.AwardCurrency(5, applyMultiplier: false));
        Front.Open<FranchiseHub>().OnArenaStoreButtonPressed();
        Front.Settle();
        Assert.True(Arena.GetTab((int)Arena.SelectedTab)!.CanBuySomething());
    }

    [Fact]
    public void AStadiumThatIsFinishedWhileTheGameIsClosedIsTheClubsHome()
    {
        using var folder = new TemporaryFolder();
        Open(Tab.Arenas, blueprints: 20, folder.Path);
        Assert.True(Economy.BuyItem("stadium_02"));
        // The clock moves without a step of the running game, so the start on the same folder has
        // to finish the building from what was saved.
        Composition.Platform.Machine.Steering.MoveClock(TimeSpan.FromHours(1));
        Front.Start(dataFolder: folder.Path);
        Assert.Equal("stadium_02", Economy.GetUserStadiumItemName());
    }

    [Fact]
    public void ARushedStadiumIsTheClubsHomeAtOnce()
    {
        var stadiums = Open(Tab.Arenas, blueprints: 20);
        Economy.BuyItem("stadium_02");
        stadiums.RushBuy(1);
        Front.Find<BuildingAlreadyInProgressPopup>().OnButtonRushBuy();
        Front.Settle();
        Assert.Equal(("BuildingComplete", "stadium_02"), (Front.PopupName, Economy.GetUserStadiumItemName()));
    }

    [Fact]
    public void WithoutTheirQuestionsABuildingIsBoughtAndFinishedAtOnce()
    {
        var seats = Open(Tab.Seating, blueprints: 8);
        // With no popup to ask through, Buy and RushBuy go straight on to the purchase.
        seats.PurchaseConfirmationPopup = null;
        seats.BuildingAlreadyInProgressPopup = null;
        seats.Buy(0);
        Assert.Equal("seats_01", FranchiseTeamManager.Instance!.GetFranchise().StadiumInfo.GetBuildItem());
        seats.RushBuy(0);
        Assert.Equal(("BuildingComplete", true), (Front.PopupName, seats.PurchasableItems[0].IsDelivered));
    }

    /// <summary>
    /// A null reason stands for a panel that is not locked and whose button can be pressed.
    /// </summary>
    [Theory]
    [InlineData("jumbotron_01", 1, "Needs the Metro Arena")]
    [InlineData("stadium_02 jumbotron_01", 1, null)]
    [InlineData("stadium_02 jumbotron_01 jumbotron_02", 2, "Needs Neon Street")]
    [InlineData("stadium_02", 1, "Build the one before it first")]
    public void AScreenIsLockedUntilItsStadiumAndTheScreenBeforeItStand(string built, int index, string? reason)
    {
        // With 500 blueprints the price is not what shuts a button.
        var screens = Open(Tab.Screens, blueprints: 500);
        StoreScripts.Build(built.Split(' '));
        screens.Refresh();
        var panel = screens.PurchasableItems[index];
        Assert.Equal(reason, panel.Locked.ActiveSelf ? panel.LockedMessage.Value : null);
        Assert.Equal(reason is null, panel.BuyButton.Interactable);
    }

    [Fact]
    public void KeysAloneLeafToATabAndBeginABuilding()
    {
        Open(Tab.Arenas, blueprints: 20);
        Hands.Tap(Key.Right);
        Front.Settle();
        // The first Right has left Arenas for the tab with seats_01. Enter here picks the item,
        // and the last Right and Enter answer the question about it.
        Hands.Tap(Key.Down, Key.Enter);
        Front.Settle();
        Hands.Tap(Key.Right, Key.Enter);
        Assert.Equal("seats_01", Economy.GetUndeliveredItemInArenaStore()?.Info?.ID);
    }

    static StoreArenaTabBase Open(Tab tab, int blueprints, string? dataFolder = null)
    {
        Front.Start(() => Economy.GetArenaCurrency()!.AwardCurrency(blueprints, applyMultiplier: false), dataFolder: dataFolder);
        Arena.TargetTab = tab;
        Front.Open(MenuNames.StoreArena);
        Front.Settle();
        return Arena.GetTab((int)tab)!;
    }
}
