using Blueline.Tools;
using Nimbar.Economy;

namespace Blueline.Tests;

public class ItemTests : ShopTest
{
    [Fact]
    public void ACharacterKeepsHisUpgradesAndHisSkinInHisOwnInventoryOverARestart()
    {
        using var folder = new TemporaryFolder();
        Start(folder.Path);
        var own = Give("PlayerViking").Inventory!;
        Give("PlayerCommon1", own);
        Give("PlayerCommon1", own);
        Assert.True(Info("PlayerCommon2").Buy(own, overwrite: true, autoEquip: false));
        Assert.True(Info("PlayerCommon2").Buy(own, overwrite: true, autoEquip: false));
        Give("SkinVikingGold", own, equip: true);
        Reopen(folder.Path, secondsLater: 0);

        own = Root["Players"].Items.Single()!.Inventory!;
        Assert.Equal(["PlayerCommon1", "PlayerCommon1", "PlayerCommon2"],
            own["PlayerUpgrades"].Items.Select(item => item!.Info!.ID));
        Assert.Equal(300, Cash.Balance);
        Assert.True(own.HasItemEquippedInSlot(Info("SkinVikingGold"), "Skins-0"));
        Assert.True(Root.HasItemEquipped("SkinVikingGold", recursiveSearch: true));
        Assert.False(Root.HasItemEquipped("SkinVikingGold", recursiveSearch: false));
        World.Current.Quit();
    }

    [Theory]
    [InlineData("stadium_02")] // needs level 2
    [InlineData("PlayerDirectUnlockLvl5")] // too dear
    [InlineData("AbilityUpgrade1")] // needs the one before
    [InlineData("SkinVikingGold")] // has no price
    [InlineData("AbilityUpgrade0")] // owned already
    public void ARefusedPurchaseChargesNothingAndRaisesNothing(string id)
    {
        Cash.AwardCurrency(5000, false);
        CurrencyCollection.GetCurrency("AbilityShards").AwardCurrency(100, false);
        if (id == "AbilityUpgrade0") Give(id);
        ForgetHeard();
        VirtualItem.Events.OnBuy.Add(this, _ => Heard.Add("bought"));

        Assert.False(Info(id).CanBuy(Root));
        Assert.False(Info(id).Buy(out var item, Root, overwrite: false, autoEquip: true));
        Assert.Null(item);
        AssertHeard();
    }

    [Fact]
    public void AnItemBoughtForItsEffectCostsTheNamedPriceAndLeavesNoPile()
    {
        var refresh = Info("StoreRefresh");
        VirtualItem.Events.OnBuy.Add(this, _ => Heard.Add("bought"));
        Assert.Equal("5-40 Pucks", refresh.PurchaseCurrency.ToString());
        Assert.False(refresh.BuyVariable(4, Root, overwrite: false, autoEquip: true));
        Assert.False(refresh.BuyVariable(41, Root, overwrite: false, autoEquip: true));
        Assert.True(refresh.BuyVariable(12, Root, overwrite: false, autoEquip: true));
        AssertHeard("bought", "Pucks 50>38", "StoreRefresh granted");
        Assert.Equal(0, Root.Items.ItemCount);
    }

    [Fact]
    public void ATimerIsDeliveredOnceByTheClockOrForItsRushPriceAndOnlyThenGoesIntoASlot()
    {
        var slot = Root["RewardPacks"].Slots[3]!;
        var waited = Give("BronzePackTimer0", equip: true);
        Wait(2999);
        var rushed = Give("BronzePackTimer0");
        ForgetHeard();
        Assert.False(slot.EquipItem(waited));
        Assert.Equal(("2 Pucks", "6 Pucks"), ($"{waited.RushCurrency}", $"{rushed.RushCurrency}"));

        Assert.True(rushed.RushBuy());
        Assert.False(rushed.RushBuy());
        Wait(601);
        Wait(9999);
        AssertHeard("Pucks 50>44", "BronzePackTimer0 delivered", "BronzePackTimer0 delivered");

        waited.OnUnequip.Add(this, () => Heard.Add("own"));
        Assert.True(slot.EquipItem(waited) && slot.EquipItem(rushed) && slot.BurnItem());
        AssertHeard("BronzePackTimer0 equipped", "own", "BronzePackTimer0 unequipped", "BronzePackTimer0 equipped",
            "BronzePackTimer0 burnt");
        Assert.False(slot.EquipItem(rushed));
        Assert.False(Root.Slots["Stadiums-0"].EquipItem(waited));
        Assert.Same(waited, Root["RewardPacks"].Items.Single());
    }

    [Fact]
    public void APassThatIsConsumedIsOutOfItsSlotAtOnce()
    {
        Give("SeasonPassPlus", equip: true);
        var slot = Root.Slots["SeasonPasses-0"];
        Root.OnConsume.Add(this, () => Heard.Add("root"));
        ForgetHeard();
        Assert.Same(Info("SeasonPassPlus"), slot.CurrentItem!.Info);

        Assert.True(Root.ConsumeEquipped("seasons"));
        Assert.True(slot.IsEmpty);
        Assert.False(Root.ConsumeEquipped("seasons"));
        AssertHeard("SeasonPassPlus consumed", "root");
    }

    [Fact]
    public void ATimedItemRunsOutByTheClockAndASecondOneAddsItsTime()
    {
        var kind = Info("UnlimitedEnergyShort");
        Assert.Equal("Seconds", kind.ConsumptionUnits);
        Give(kind.ID, equip: true);
        Wait(7000);
        kind.Gift(out var item, Root, overwrite: true, autoEquip: true, overrideDependency: false);
        Assert.Equal(7400, item!.RemainingConsumableLife);
        ForgetHeard();

        Wait(7400);
        AssertHeard("UnlimitedEnergyShort consumed");
        Assert.False(Root.HasItem(kind));
    }

    [Fact]
    public void AnEquippedItemAddsToAwardsThatAskForIt()
    {
        var stadium = Give("stadium_02");
        stadium.ForceDelivery();
        Assert.Equal(100, Cash.AwardCurrency(100, applyMultiplier: true));
        Root.Slots["Stadiums-0"].EquipItem(stadium);
        Assert.Equal((115, 100), (Cash.AwardCurrency(100, applyMultiplier: true), Cash.AwardCurrency(100, false)));
        Assert.Equal(15, XPManager.AwardXP(10, applyMultiplier: true));
    }

    [Fact]
    public void AnItemThatIsGoneStillSaysWhatItWas()
    {
        VirtualItem[] held = [Give("SeasonPass", equip: true), Give("StoreRefresh"), Give("NoEnergy", equip: true)];
        Root.ConsumeEquipped("seasons");
        var users = Composition.Platform.Machine.Users;
        users.SwitchTo(users.Add("Second"));
        Frames(3);
        GC.Collect();

        Assert.Equal(["SeasonPass", "StoreRefresh", "NoEnergy"], held.Select(item => item.Info?.ID));
        Assert.DoesNotContain(held, item => item.IsEquipped);
    }

    [Fact]
    public void WhatScreensAskInEveryFrameAllocatesNothing()
    {
        Give("BronzePackLocked", equip: true);
        Give("BronzePackTimer0");
        Give("PlayerViking");
        long before = 0;
        for (int frame = 0; frame < 10; frame++)
        {
            if (frame == 5) before = GC.GetAllocatedBytesForCurrentThread();
            _ = (Energy.Balance, Energy.NextRegenerateTime, KeyValues.GetKeyValue("goEliteNumMatches", 3));
            _ = (Root.Slots["SeasonPasses-0"].IsEmpty, Root.HasItemEquipped(Info("NoEnergy"), recursiveSearch: true));
            _ = (Root.Items["PlayerViking"]!.Inventory!["PlayerUpgrades"].Items.ItemCount, Info("PlayerCommon2").CanBuy(Root));
            foreach (var slot in Root["RewardPacks"].Slots) _ = slot!.CurrentItem?.Info!.ConsumptionUnits;
            foreach (var item in Root["RewardPacks"].Items) _ = (item!.RemainingDeliveryTime, item.CanRushBuy);
            Frames();
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void AnotherUserFindsHisOwnThingsInTheSameSlotsAndCannotTouchTheFirstOnes()
    {
        var pass = Give("SeasonPass", equip: true);
        var own = Give("PlayerViking").Inventory!;
        var slot = Root.Slots["SeasonPasses-0"];
        Cash.DeductCurrency(100);
        var users = Composition.Platform.Machine.Users;
        var first = users.Current;

        users.SwitchTo(users.Add("Second"));
        Assert.Equal((500, true), (Cash.Balance, slot.IsEmpty));
        Assert.False(slot.EquipItem(pass));
        Assert.False(Info("PlayerCommon2").Buy(own, overwrite: true, autoEquip: false));

        users.SwitchTo(first);
        Assert.Equal((400, "SeasonPass"), (Cash.Balance, slot.CurrentItem!.Info!.ID));
    }
}
