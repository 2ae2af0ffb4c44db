using Blueline.Platform;
using Nimbar.Economy;
using Local = Blueline.Platform.Economy;

namespace Blueline.Tests;

public class OfferTests : ShopTest
{
    public OfferTests()
    {
        InAppPurchase.Events.OnBuySuccess.Add(this, purchase => Heard.Add($"{purchase!.ID} bought"));
        InAppPurchase.Events.OnBuyFailure.Add(this, (_, code) => Heard.Add($"{(Local.TestStore.Failure)code}"));
    }

    static FeatureAccess NoEnergy => FeatureAccessCollection.GetFeatureAccess("noenergy");
    static bool PlaysFree => NoEnergy.AccessState == FeatureAccess.FeatureAccessState.Authorized;

    [Theory]
    [InlineData("BUY", 130)]
    [InlineData("CANCEL", 50)]
    [InlineData(null, 50)]
    public void TheTestStoreAsksOnceAndSaysThatNoMoneyChangesHands(string? button, int pucks)
    {
        Play.NewLoader();
        Assert.True(Pucks.GetInAppPurchase(0)!.Buy());
        Assert.False(Pucks.GetInAppPurchase(1)!.Buy());
        Seconds(1);
        Assert.Contains("$0.99", Hands.Shown);
        Assert.Contains(Hands.Shown, text => text.Contains("No money"));

        if (button is null) Hands.Tap(Key.Escape);
        else Hands.Click(button);
        Frames(2);
        Assert.Equal(pucks, Pucks.Balance);
        Assert.DoesNotContain("$0.99", Hands.Shown);
    }

    [Fact]
    public void TheGoodsComeBeforeTheNewsAndBothWaitWhileTheGameHoldsResultsBack()
    {
        var purchase = Pucks.GetInAppPurchase(0)!;
        purchase.OnBuySuccess.Add(this, amount => Heard.Add($"{amount} pucks"));
        InAppPurchase.EnableProcessDeferredIAPs(false);
        Buy(purchase);
        AssertHeard();
        Assert.False(InAppPurchase.HasCompletedAnyPurchase);

        InAppPurchase.EnableProcessDeferredIAPs(true);
        AssertHeard("Pucks 50>130", "80 pucks", "PucksSmall bought");
        Assert.True(InAppPurchase.HasCompletedAnyPurchase);
    }

    [Fact]
    public void APurchaseThatFailsOrWhoseBuyerHasLeftGivesNothing()
    {
        var purchase = Pucks.GetInAppPurchase(0)!;
        Steering.FailNext(Steered.Purchase);
        Buy(purchase);
        AssertHeard("StoreError");

        Buy(purchase);
        var users = Composition.Platform.Machine.Users;
        users.SwitchTo(users.Add("Second"));
        AssertHeard("UserChanged");

        Steering.Offline = true;
        Assert.False(purchase.Buy());
        Assert.Equal("$0.99", purchase.Price);
    }

    [Fact]
    public void AnItemFromTheStoreIsPutToUseAndItsPurchaseIsFoundThoughNobodyHasAskedForIt()
    {
        VirtualItemInAppPurchase.Events.OnBuySuccess.Add(this, (purchase, item) => Assert.Same(purchase!.GivenItem, item!.Info));
        Composition.Platform.Shop.Items.Find("UnlimitedEnergyMed")!.ProductAt(0)!.Buy();
        TestStoreQuestion.Answer(buy: true);
        AssertHeard("UnlimitedEnergyMed granted", "UnlimitedEnergyMed equipped", "UnlimitedEnergyMed bought");
    }

    [Fact]
    public void AFeatureIsOpenForItsTimeOrForGoodAndThenNoLongerSold()
    {
        var week = NoEnergy.GetInAppPurchase(0)!;
        week.OnBuySuccess.Add(this, duration => Heard.Add($"{duration.Days} days"));
        Buy(week);
        AssertHeard("7 days", "NoEnergyWeek bought");
        Assert.True(PlaysFree);
        Wait((int)week.GivenDuration.TotalSeconds);
        Assert.False(PlaysFree);

        Buy(NoEnergy.GetInAppPurchase(1)!);
        Wait(int.MaxValue);
        Assert.True(PlaysFree);
        Assert.False(week.CanBuy);
    }

    [Fact]
    public void ACustomProductHasOneWrapperWhichAnOlderOneCannotUnregister()
    {
        Assert.Null(CustomInAppPurchase.GetOrCreateCustomInAppPurchase("Thanks", "unknown"));
        var first = CustomInAppPurchase.GetOrCreateCustomInAppPurchase("Thanks", "tip")!;
        var newer = new CustomInAppPurchase(first.Ptr, releaseOnFinalize: false);
        InAppPurchaseCollection.RemoveInAppPurchase(first);
        Assert.Same(newer, CustomInAppPurchase.GetCustomInAppPurchase("Thanks"));

        newer.OnBuySuccess.Add(this, () => Heard.Add("own"));
        Buy(newer);
        AssertHeard("own", "Thanks bought");
    }

    [Fact]
    public void TheBestSaleThatThePlayerCanTakeIsOfferedAtItsPrice()
    {
        var sales = Composition.Platform.Shop.FlashSales;
        sales.Start("Level", new("Weekend", "PlayerCommon2", 75, Local.FlashSalePriority.Low));
        sales.Start("Power", new("Weekend", "AbilityUpgrade1", 1, Local.FlashSalePriority.High));
        Assert.Equal("Power", FlashSaleInfoCollection.GetPreferredFlashSale("Weekend", overrideDependency: true).ID);
        Assert.Throws<ArgumentException>(() => FlashSaleInfoCollection.GetPreferredFlashSale("Monday", false));

        var sale = FlashSaleInfoCollection.GetPreferredFlashSale("Weekend", overrideDependency: false);
        Assert.Equal(("75 Cash", 25), ($"{sale.OfferPrice}", sale.DiscountPercentage));
        Assert.True(sale.Buy(out var item, Root, overwrite: false, autoEquip: false, overrideDependency: false));
        Assert.Same(item, Root.Items["PlayerCommon2"]);
        AssertHeard("Cash 500>425", "PlayerCommon2 granted");
    }

    [Fact]
    public void EveryLevelThatIsPassedGivesItsBonusesOnce()
    {
        XPManager.Events.OnXPChange.Add(this, (before, now) => Heard.Add($"XP {before}>{now}"));
        XPManager.Events.OnLevelChange.Add(this, (before, now) => Heard.Add($"level {before}>{now}"));
        XPManager.AwardXP(300, applyMultiplier: false);
        AssertHeard("XP 0>300", "level 0>2", "Cash 500>750", "BronzePackLocked granted", "XP 300>350");
        Assert.Equal((3, "100-299"), (XPManager.CurrentLevel, $"{XPManager.GetLevel(1)!.XPRange}"));
        Assert.Equal(["GivenCurrency=250 Cash", "GivenItemInfo=BronzePackLocked", "GivenXP=50"],
            XPManager.Levels.SelectMany(level => level!.Bonuses).Select(Contents));
    }

    [Fact]
    public void RewardsSayWhatTheyGiveAndGiveIt()
    {
        Assert.Null(RewardCollection.GetReward("Nothing"));
        Assert.Same(RewardCollection.GetReward(0), RewardCollection.GetReward("FreeCash"));
        Assert.Equal("ID=FreePack, RewardItem=BronzePackLocked", Contents(RewardCollection.GetReward("FreePack")));
        Assert.All(RewardCollection.Rewards, reward => Assert.True(reward!.Award()));
        AssertHeard("Cash 500>600", "Pucks 50>55", "BronzePackLocked granted");
    }

    static string Contents(object? wrapper) => $"{wrapper}".Split('[', ']')[1];

    static void Buy(InAppPurchase purchase)
    {
        Assert.True(purchase.Buy());
        TestStoreQuestion.Answer(buy: true);
    }
}
