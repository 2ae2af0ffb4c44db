using Nimbar.Economy;

namespace Blueline.Tests;

public sealed class EconomyControllerTests : ShopTest
{
    const int UnitSeconds = 300, FreeWins = 5;

    public EconomyControllerTests()
    {
        EconomyContent.Start();
        Frames();
    }

    static EconomyController Economy => EconomyController.Instance!;
    static EnergyController Meter => EnergyController.Instance!;

    static void WinTheFreeMatches()
    {
        for (int win = 0; win < FreeWins; win++) UserStatsAccessor.MatchCompleted(won: true);
    }

    [Fact]
    public void TheFirstWinsAreFreeEvenWithoutEnergyAndThenAMatchCostsABottle()
    {
        Energy.DeductCurrency(9);
        Assert.True(Meter.CanPlayGame);
        WinTheFreeMatches();
        Assert.False(Meter.CanPlayGame);
        Assert.Equal(3 * UnitSeconds, Meter.TotalRegenerationTimeUntilPlay.TotalSeconds);

        Wait(2 * UnitSeconds);
        Assert.Equal((false, UnitSeconds), (Meter.CanPlayGame, Meter.TotalRegenerationTimeUntilPlay.TotalSeconds));
        Wait(UnitSeconds);
        Assert.True(Meter.CanPlayGame);
        Meter.PlayGame();
        Assert.Equal(0, Meter.CurrentBalance);
    }

    [Fact]
    public void UnlimitedEnergyMakesMatchesFreeForItsHours()
    {
        WinTheFreeMatches();
        Meter.AwardUnlimitedEnergyMediumItem();
        Meter.PlayGame();
        Assert.Equal((9, 8), (Meter.CurrentBalance, Meter.UnlimitedMediumDurationHours));

        Wait(8 * 3600);
        Meter.PlayGame();
        Assert.Equal(6, Meter.CurrentBalance);
    }

    [Fact]
    public void AnOfferIsFoundOnlyUnderItsOwnCurrencyOrItem()
    {
        Assert.NotNull(Economy.GetCurrencyExchange(Energy, "Refill"));
        Assert.Null(Economy.GetCurrencyExchange(Cash, "Refill"));
        Assert.NotNull(Economy.GetCurrencyIAP(Pucks, "PucksSmall"));
        Assert.Null(Economy.GetCurrencyIAP(Cash, "PucksSmall"));
        Assert.NotNull(Economy.GetItemIAP(Info("SeasonPass"), "SeasonPass"));
        Assert.Null(Economy.GetItemIAP(Info("NoEnergy"), "SeasonPass"));
    }

    [Theory, InlineData(0, "FFFFFF>500"), InlineData(1, "FF5560>501")]
    public void APriceTurnsRedOneAboveTheBalance(int above, string coloured) => Assert.Equal(
        $"<color=#{coloured}</color> <sprite=\"{Economy.CurrencyTextSpritesName}\" name=\"Cash\">",
        Economy.GetCostColoredCurrencyAmountString(Cash, Cash.Balance + above));

    [Fact]
    public void ABuildingStandsOnlyOnceItIsDelivered()
    {
        XPManager.AwardXP(100, applyMultiplier: false);
        Cash.AwardCurrency(2000, applyMultiplier: false);
        World.Current.Step();
        Assert.True(Economy.BuyItem("stadium_02"));
        var building = Economy.GetUndeliveredItemInArenaStore()!;
        Economy.EquipHighestOwnedPerArenaStoreGroup();
        Assert.Equal((true, false), (Economy.GetVirtualItem("stadium_01")!.IsEquipped, building.IsEquipped));

        Assert.True(Economy.RushBuyItem("stadium_02"));
        Economy.EquipCompletedStadium("stadium_02");
        Assert.Equal((true, false), (building.IsEquipped, Economy.IsUndeliveredItemInArenaStore()));
    }
}
