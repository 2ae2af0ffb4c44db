/*
 * Drives the reward-pack slots through the running front end. Tests put packs in by direct calls,
 * press slots and buttons on the screen, and read the outcome from slot states, currency, popups
 * and inventory. The front end has to be started before the shared accessors are used, because
 * they reach into its live singletons and popups. Starting it again with the same folder stands
 * for closing the game and launching it once more, which is how the tests find out what is stored.
 */
using Blueline.Tools;
using Nimbar.Economy;
using static ZazovaZido.Pack;
using static ZazovaZido.RewardPackSlot;
using static ZazovaZido.RewardPackSlotsManager;

namespace Blueline.Tests;

public class PackSlotTests
{
    /// <summary>
    /// Looked up on each access, so a test that starts the front end twice reads the club of the
    /// latest run and not one it kept from before.
    /// </summary>
    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();
    static Currency Pucks => EconomyController.Instance!.GetPucksCurrency()!;
    static CardPackPopup Details => Front.Find<CardPackPopup>();
    /// <summary>
    /// The tests use the position in this list as the slot number: Views[3] is taken to show the
    /// slot for which AddPack returned 3.
    /// </summary>
    static List<RewardPackSlot> Views => Details.Manager!.Owner.AllBelow<RewardPackSlot>();

    static void Start(string? dataFolder = null)
    {
        Front.Start(dataFolder: dataFolder);
        Front.Open(MenuNames.FranchiseHub);
        Front.Settle();
    }

    /// <summary>
    /// Clicks the middle of the slot's view, so the hub must be open and nothing may lie over it.
    /// The settling afterwards lets the popup appear before the test looks at it.
    /// </summary>
    static void Press(int slot)
    {
        Hands.Click(Views[slot].Owner.Rect.ScreenCenter);
        Front.Settle();
    }

    /// <summary>
    /// Hours pass on the machine's clock without being played frame by frame. The short run that
    /// follows gives the front end time to notice that a timer has ended.
    /// </summary>
    static void Wait(TimeSpan time)
    {
        Composition.Platform.Machine.Steering.MoveClock(time);
        Front.Settle(1.2f);
    }

    [Fact]
    public void ALockedPackIsUnlockedCountsDownAndIsOpenedWhileASecondMustWait()
    {
        Start();
        // AddPack returns the slot it chose: the silver pack goes to 3 and the free one to 0,
        // whatever the order of adding.
        Assert.Equal(3, AddPack(PackType.Silver, tier: 2));
        Assert.Equal(0, AddPack(PackType.Free, tier: 0));
        Press(3);
        Hands.Click("START UNLOCK");
        Front.Settle();
        // RushBuyable is the state of a slot whose timer is running.
        Assert.Equal(SlotState.RushBuyable, Views[3].State);
        // Just one pack may unlock at a time, so slot 0 is refused while slot 3 counts down.
        Assert.False(UnlockItemInSlot(0));
        // A gold pack would need slot 3 as well, which the silver one still holds, so there is no
        // slot to return.
        Assert.Null(AddPack(PackType.Gold, tier: 0));

        Press(0);
        Assert.Contains("Your SILVER PACK is unlocking first.", Hands.Shown);
        // The popup of slot 0 stays open while the silver timer runs out. It has to change by
        // itself from the waiting notice to the offer to unlock.
        Wait(TimeSpan.FromHours(4));
        Assert.True(Details.UnlockContainer.ActiveSelf);
        Hands.Tap(Key.Escape);
        Front.Settle();

        Assert.Equal(SlotState.ReadyToOpen, Views[3].State);
        Press(3);
        Packs.TearAndClose();
        Assert.Contains(Club.Cards, card => card.RarityType == Card.Rarity.Silver);
        Assert.Equal([SlotState.Locked, SlotState.Empty, SlotState.Empty, SlotState.Empty], Views.Select(view => view.State));
        // The view alone could look empty, so the inventory is asked too: the opened pack is gone
        // and just the free one is left.
        Assert.Single(InventoryCollection.Root![PacksInventoryGroupName].Items);
    }

    /// <summary>
    /// Slot 0 is the one that unlocks. Pressing it offers to open it, and pressing slot 1 offers to
    /// open "that one", which is again slot 0. Either way the same pack is rushed for the same
    /// price.
    /// </summary>
    [Theory]
    [InlineData(0, "OPEN NOW", true)]
    [InlineData(1, "OPEN THAT ONE", true)]
    [InlineData(0, "OPEN NOW", false)]
    public void ARushOpensTheUnlockingPackForItsPriceOrSaysWhatIsMissing(int pressed, string button, bool affordable)
    {
        Start();
        AddPack(PackType.Free, tier: 0);
        AddPack(PackType.Club, tier: 0);
        UnlockItemInSlot(0);
        if (!affordable) Pucks.DeductCurrency(Pucks.Balance);
        long before = Pucks.Balance;

        Press(pressed);
        Hands.Click(button);
        Front.Settle();
        // The rush costs 1 puck. In the last case the balance was emptied first, so it is 0 before
        // and after.
        Assert.Equal(affordable ? before - 1 : before, Pucks.Balance);
        Assert.Equal(affordable, Packs.Screen.Owner.ActiveSelf);
        Assert.Equal(affordable ? null : "CannotAfford", Front.PopupName);
        Assert.Equal(affordable ? SlotState.Empty : SlotState.RushBuyable, Views[0].State);
    }

    [Fact]
    public void SlotsAndTheirTimerOutliveARestart()
    {
        using var folder = new TemporaryFolder();
        Start(folder.Path);
        AddPack(PackType.Free, tier: 1);
        AddPack(PackType.Club, tier: 4);
        UnlockItemInSlot(1);

        Start(folder.Path);
        Assert.Equal([SlotState.Locked, SlotState.RushBuyable], Views.Take(2).Select(view => view.State));
        // A timer's ID is made of the pack's type and tier, so a club pack of tier 4 gives
        // ClubPackTimer4. Finding it shows that the running timer was stored and not only the
        // slots.
        Assert.Equal("ClubPackTimer4", FindTimerItem()!.Info!.ID);
    }

    [Fact]
    public void APackThatWasEarnedBeforeTheGameWasClosedIsHandedOverOnce()
    {
        using var folder = new TemporaryFolder();
        // Only the front end is started here and the hub is not opened, so the pack becomes due
        // without being handed over in this run.
        Front.Start(dataFolder: folder.Path);
        RewardPackAwardsManager.Instance!.AwardPackDueForWinningMatch = true;

        Start(folder.Path);
        Assert.Equal(("CardPackAwarded", SlotState.Locked), (Front.PopupName, StateOf(0)));
        // By the third launch the debt must be stored as settled. A second handover would show as
        // a popup or as a pack in slot 1.
        Start(folder.Path);
        Assert.Equal((null, SlotState.Empty), (Front.PopupName, StateOf(1)));
    }

    [Fact]
    public void APackWithoutATimerStaysLockedAndOneWithoutATierHasTheClubs()
    {
        Start();
        // No timer is defined for tier 9, so the unlock returns false and must leave the slot as
        // it was.
        AddPack(PackType.Free, tier: 9);
        Assert.False(UnlockItemInSlot(0));
        Assert.Equal(SlotState.Locked, StateOf(0));

        Club.Data.Tier = 3;
        // A slot tier of -1 stands for no tier of its own. The club's tier, 3, then picks the
        // timer: FreePackTimer3.
        SetSlotTier(0, -1);
        Assert.True(UnlockItemInSlot(0));
        Assert.Equal("FreePackTimer3", FindTimerItem()!.Info!.ID);
    }

    [Theory]
    [InlineData("FreePackTimer0", 0)]
    [InlineData("GoldPackTimer0", 3)]
    public void ATimerThatNoSlotClaimsIsGivenOne(string timer, int slot)
    {
        Start();
        // The timer is put straight into the inventory, so no slot knows of it. RefreshSlots must
        // then fill the slot that fits its type: 0 for the free timer, 3 for the gold one.
        VirtualItemInfoCollection.GetVirtualItemInfo(timer)
            .Gift(InventoryCollection.Root!, overwrite: false, autoEquip: false, overrideDependency: false);
        RefreshSlots();
        Assert.Equal(SlotState.RushBuyable, Views[slot].State);
    }

    [Fact]
    public void OnlyTheFirstAwardedPackMustBeUnlockedAtOnce()
    {
        Start();
        var popup = Front.Find<CardPackAwardedPopup>();
        // In the first round nothing is unlocking, so the popup offers START UNLOCK and no LATER.
        // In the second the first pack's timer is running and the buttons are the other way round.
        foreach (bool isFirst in (bool[])[true, false])
        {
            popup.SetPackDetails(freePackAwarded: true, AddPack(PackType.Club, tier: 0)!.Value, PackType.Free);
            Front.Open<CardPackAwardedPopup>();
            Assert.Contains("Your win has earned you a Club Pack!", Hands.Shown);
            Assert.Equal(!isFirst, Hands.Shown.Contains("LATER"));
            Assert.Equal(isFirst, Hands.Shown.Contains("START UNLOCK"));
            Front.Settle();
            // Enter takes the button that has the focus: it starts the timer in the first round
            // and must leave it with slot 0 in the second.
            Hands.Tap(Key.Enter);
            Front.Settle();
        }
        Assert.Equal(0, TimerSlot);
    }

    [Fact]
    public void APackWithoutASlotIsOfferedIfItExistsAndOpenedForItsPrice()
    {
        Start();
        var popup = Front.Find<CardPackNotAwardedPopup>();
        // Leaves exactly 30 pucks. The 6 that remain at the end show a price of 24.
        Pucks.DeductCurrency(Pucks.Balance - 30);
        Assert.False(popup.SetPackDetails(freePackAwarded: false, PackType.Silver, tier: 9));
        Assert.True(popup.SetPackDetails(freePackAwarded: false, PackType.Silver, tier: 0));

        Front.Open<CardPackNotAwardedPopup>();
        Hands.Click("OPEN NOW");
        Packs.TearAndClose();
        Assert.Equal(6, Pucks.Balance);
        Assert.NotEmpty(Club.Cards);
    }

    [Fact]
    public void EveryPackWithoutASlotIsAnnouncedOnceAndWaitsForOneThroughAllRestarts()
    {
        using var folder = new TemporaryFolder();
        Front.Start(dataFolder: folder.Path);
        // AddPack returns null once no slot is left for this type. With the silver pack added
        // after it, every pack earned later in this test has to wait.
        while (AddPack(PackType.Free, tier: 0) is not null) { }
        AddPack(PackType.Silver, tier: 0);
        Pucks.DeductCurrency(Pucks.Balance);
        StoreOlderRecord();

        Start(folder.Path);
        Assert.Contains("Your promotion has earned you a Bronze Pack!", Hands.Shown);
        Hands.Click("OPEN NOW");
        Front.Settle();
        Assert.Equal("CannotAfford", Front.PopupName);
        Hands.Tap(Key.Escape);
        Front.Settle();
        Hands.Click("LATER");
        Front.Settle(1.5f);
        // The texts are joined because this looks for a part of a sentence, while Contains on the
        // list compares whole texts.
        Assert.Contains("Your win has earned you a", string.Concat(Hands.Shown));
        Hands.Tap(Key.Escape);
        Front.Settle(1.5f);
        Assert.Null(Front.PopupName);

        // A previous tier of 5 earns a gold pack and 3 a silver one. With the bronze and the win
        // pack that were put off, that makes 5 waiting.
        foreach (int tier in (int[])[5, 3, 5])
        {
            Club.Data.PreviousTier = tier;
            RewardPackAwardsManager.Instance!.OnUserPromoted();
        }
        Front.Settle(1.5f);
        Assert.Contains("Packs waiting: 5", string.Concat(Hands.Shown));
        Pucks.AwardCurrency(100, applyMultiplier: false);
        Hands.Click("OPEN NOW");
        Packs.TearAndClose();
        Assert.Contains(Club.Cards, card => card.RarityType == Card.Rarity.Gold);
        for (int others = 0; others < 2; others++)
        {
            Front.Settle(1.5f);
            Hands.Click("LATER");
        }

        Start(folder.Path);
        Assert.Null(Front.PopupName);
        // The test does not choose the type of the win pack, so it reads it here to know what to
        // expect in slot 1.
        var win = RewardPackAwardsManager.Instance!.DuePacks.Single(pack => pack.ForWin);
        // Emptying a slot must bring in the longest-waiting pack that fits it, without a popup.
        // Slot 3 gets bronze, silver and gold in the order they were earned, and slot 1 gets the
        // win pack.
        foreach (var (slot, type) in new[] { (3, PackType.Bronze), (1, win.Type), (3, PackType.Silver), (3, PackType.Gold) })
        {
            InventoryCollection.Root![PacksInventoryGroupName].Slots[slot]!.BurnItem();
            Front.Settle(1.5f);
            Assert.Equal((null, $"{type}"), (Front.PopupName, FindSlotVirtualItemPackName(slot)));
        }
        Assert.Empty(RewardPackAwardsManager.Instance.DuePacks);
    }

    [Fact]
    public void AWaitingPackIsOfferedOnceMoreToWhoeverWentToBuyThePucksForIt()
    {
        Start();
        while (AddPack(PackType.Bronze, tier: 0) is not null) { }
        Pucks.DeductCurrency(Pucks.Balance);
        RewardPackAwardsManager.Instance!.OnUserPromoted();
        Front.Settle(1.5f);
        Hands.Click("OPEN NOW");
        Hands.Click("TO THE STORE");
        Front.Settle();
        // The pucks arrive while the store is open. Leaving it must bring the offer back, although
        // this pack has been announced already.
        Pucks.AwardCurrency(100, applyMultiplier: false);
        Hands.Tap(Key.Escape);
        Front.Settle(2);

        Hands.Click("OPEN NOW");
        Packs.TearAndClose();
        Assert.Empty(RewardPackAwardsManager.Instance.DuePacks);
    }

    /// <summary>It only knows that there is a pack for a win and one for a promotion.</summary>
    static void StoreOlderRecord()
    {
        var record = new HeldRecord<RewardPackAwardsManager.SaveData>();
        record.Load("RewardPacksDue");
        record.Data.ForWinningMatch = record.Data.ForUserPromotion = true;
        // Without a list, the next start has to build the waiting packs from the two flags alone.
        record.Data.Packs = null!;
        Assert.True(record.Save(reload: () => { }));
    }
}
