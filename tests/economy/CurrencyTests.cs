using Blueline.Tools;
using Nimbar.Economy;

namespace Blueline.Tests;

public class CurrencyTests : ShopTest
{
    const int Interval = 300;

    [Fact]
    public void ACurrencyIsOneObjectHoweverItIsFoundAndAWrongIDOrIndexIsAnError()
    {
        Assert.Same(Pucks, Energy.GetCurrencyExchange(0)!.TakenCurrency.Currency);
        Assert.Same(Cash, CurrencyCollection.Currencies.First());
        Assert.StartsWith("Object with ID Gold was not found.",
            Assert.Throws<ArgumentException>(() => CurrencyCollection.GetCurrency("Gold")).Message);
        Assert.Throws<ArgumentOutOfRangeException>(() => Energy.GetCurrencyExchange(1));
        Assert.Null(Energy.GetInAppPurchase(0));
    }

    [Fact]
    public void ChangesAreHeardInTheNextFrameByTheCurrencyFirstAndOnlyWhenTheyAreReal()
    {
        Cash.OnBalanceChange.Add(this, (_, _) => Heard.Add("own"));
        Assert.Equal((0, 0), (Cash.AwardCurrency(-5, false), Cash.DeductCurrency(-5)));
        Assert.Equal(500, Cash.DeductCurrency(9999));
        Assert.Equal(0, Cash.DeductCurrency(1));
        Assert.Empty(Heard);
        AssertHeard("own", "Cash 500>0");

        Cash.AwardCurrency(7, false);
        Assert.Equal(long.MaxValue - 7, Cash.AwardCurrency(long.MaxValue, applyMultiplier: true));
    }

    [Fact]
    public void WhatIsInEscrowIsShownButCannotBeSpent()
    {
        Assert.Equal(50, Pucks.AddCurrencyEscrow(80));
        Assert.Equal((0, 50, 50), (Pucks.Balance, Pucks.EscrowBalance, Pucks.DisplayBalance));
        Assert.Equal(50, Pucks.RemoveCurrencyEscrow(80));
        Assert.Equal(50, Pucks.Balance);
    }

    [Fact]
    public void AnExchangeTakesAndGivesOrDoesNothing()
    {
        var exchange = Cash.GetCurrencyExchange(0)!;
        Assert.True(exchange.Buy());
        Assert.False(exchange.CanBuy);
        Assert.False(exchange.Buy());
        AssertHeard("Pucks 50>10", "Cash 500>1500");
        Assert.EndsWith("[ID=CashSmall, CanBuy=False, GivenCurrency=1000 Cash, TakenCurrency=40 Pucks]", exchange.ToString());
    }

    [Fact]
    public void EnergyComesBackFromTheMomentItIsSpentAndOnlyUpToItsMaximum()
    {
        Energy.OnRegenerate.Add(this, balance => Heard.Add($"back to {balance}"));
        Wait(10 * Interval);
        Assert.Equal(TimeSpan.Zero, Energy.NextRegenerateTime);
        Energy.DeductCurrency(3);
        Wait(Interval - 1);
        Energy.DeductCurrency(1);
        Assert.Equal((5, TimeSpan.FromSeconds(1)), (Energy.Balance, Energy.NextRegenerateTime));
        ForgetHeard();

        Wait(100 * Interval);
        AssertHeard("Energy 5>9", "back to 9");

        Energy.AwardCurrency(3, false);
        Wait(Interval);
        Assert.Equal((12, false), (Energy.Balance, Energy.WillRegenerate));
        Energy.RegenerationVipEnabled = true;
        Assert.Equal((12, Energy.RegenerationTime), (Energy.Balance, Energy.NextRegenerateTime));
        Wait(100 * Interval);
        Assert.Equal(15, Energy.Balance);
    }

    [Fact]
    public void TimePassesWhileTheGameIsClosedAndAClockSetBackTakesNothing()
    {
        using var folder = new TemporaryFolder();
        Start(folder.Path);
        Energy.DeductCurrency(9);
        Reopen(folder.Path, secondsLater: 2 * Interval);
        Assert.Equal(2, Energy.Balance);

        Wait(-1000 * Interval);
        Assert.Equal(2, Energy.Balance);
        Assert.InRange(Energy.NextRegenerateTime.TotalSeconds, 1, Interval);
        Wait(Interval);
        Assert.Equal(3, Energy.Balance);
        World.Current.Quit();
    }

    [Fact]
    public void AKeyValueIsTheTuningFilesOrTheCataloguesOrTheReadersDefault()
    {
        using var folder = new TemporaryFolder();
        File.WriteAllText(Path.Combine(folder.Path, "tuning.json"), """{ "numMatchesWonNoEnergy": 1, "new": -2 }""");
        Start(folder.Path);

        Assert.Equal((7, false), (KeyValues.GetKeyValue("unknown", 7, out bool found), found));
        Assert.Equal(1, KeyValues.GetKeyValue("numMatchesWonNoEnergy", 0));
        Assert.Equal(5, KeyValues.GetKeyValueDefault("numMatchesWonNoEnergy", 0));
        Assert.Equal((true, false), (KeyValues.IsKeyValueVariationSet("new"), KeyValues.IsKeyValueVariationSet("unknown")));
        Assert.Equal(new("new", -2), KeyValues.KeyValuePairs.Last());
        World.Current.Quit();
    }
}
