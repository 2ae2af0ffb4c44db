using Blueline.Tools;
using Nimbar.Economy;
using static ZazovaZido.GameMode.Reward;

namespace Blueline.Tests;

public sealed class PickACardTests
{
    static ArcadeRewardSelect Screen => Front.Find<ArcadeRewardSelect>();
    static GameMode Mode => PlayerCollectionController.Instance!.ActiveGameMode!;

    /// <summary>All that the player has of what can be won.</summary>
    static long Wealth => CurrencyCollection.Currencies
        .Where(currency => currency!.ID != CurrencyNames.Energy).Sum(currency => currency!.Balance);

    static void AwaitShuffle() => Play.Until(() => Screen.CardButtons[0].IsUsable, within: 8);

    /// <summary>Answers the amount that the card shows.</summary>
    static long Pick(int card)
    {
        AwaitShuffle();
        Screen.CardButtons[card].Click();
        return long.Parse(Screen.RewardCards[card].RewardAmount.Value);
    }

    [Fact]
    public void ByKeysAloneEachWinDealsItsCardsAndPaysThePickedOne()
    {
        Front.Start();
        for (int win = 0; win < 2; win++)
        {
            long before = Wealth;
            CollectionScripts.WinFirstMatch();
            Front.Settle(1.5f);
            Hands.Tap(Key.Escape);
            AwaitShuffle();
            Front.Settle();
            Hands.Tap(Key.Right);
            Hands.Tap(Key.Enter);
            Front.Settle(1);

            var picked = Screen.RewardCards.Single(card => card.Owner.ActiveInHierarchy);
            Assert.Equal(before + long.Parse(picked.RewardAmount.Value), Wealth);
            Hands.Tap(Key.Enter);
            Front.Settle(1.5f);
            Assert.Equal(MenuNames.Hub, Front.MenuName);
            for (int popup = 0; popup < 2 && Front.PopupName is not null; popup++)
            {
                Hands.Tap(Key.Escape);
                Front.Settle();
            }
        }
    }

    [Fact]
    public void WhoeverPressesPlayBeforeHisCardsHaveComeUpIsLedToThem()
    {
        Front.Start();
        CollectionScripts.WinFirstMatch();
        Hands.Tap(Key.Enter);
        Front.Settle();
        Assert.Equal((MenuNames.RewardSelect, true), (Front.MenuName, Mode.HasRewardToPick));
    }

    [Fact]
    public void BehindTheCardsOfAWinWaitsTheLadderAsAfterADefeat()
    {
        Front.Start(() =>
        {
            CollectionScripts.WinFirstMatch();
            MatchLoader.Instance!.MatchPlayed = true;
            foreach (var reward in Mode.LastPlayedOpponent!.Rewards) reward.RewardType = RewardTypes.Cash;
        });
        Pick(0);
        Front.Settle();
        Screen.ContinueButton.Click();
        Front.Settle(1);
        Assert.Equal(MenuNames.LevelProgression, Front.MenuName);
    }

    [Fact]
    public void AfterTheShuffleEveryCardStillShowsItsOwnCharacter()
    {
        Front.Start(() =>
        {
            CollectionScripts.WinFirstMatch();
            Mode.LastPlayedOpponent!.Rewards =
                [.. Enumerable.Range(5, 4).Select(id =>
                    new GameMode.Reward { RewardType = RewardTypes.Character, PlayerId = id })];
        });
        AwaitShuffle();

        var collection = PlayerCollectionController.Instance!;
        var shown = Screen.RewardCards.Select(card =>
            (card.HeaderRewardName.Value, card.RewardContainer.Below<ArcadeRewardInfo>(includeInactive: true)!.Portrait!.Sprite));
        var dealt = Enumerable.Range(5, 4).Select(id =>
            (collection.GetCollectionPlayerFromID(id)!.FullName, collection.GetSpriteFromPlayerID(id)));
        Assert.Equal(dealt.ToHashSet(), shown.ToHashSet());
    }

    [Fact]
    public void WhoNeedsNoTokensEarnsMostFromTheStrongestTeamsAndWhatTheMapShows()
    {
        Front.Start();
        foreach (var character in PlayerCollectionController.Instance!.GetGoalieLessPlayerCollection())
            CharacterScripts.Raise(character.UniqueName, 12);
        var opponents = ArcadeContent.Modes.SelectMany(mode => LadderScripts.Enter(mode.Name).Data.ProgressionOpponents)
            .OrderBy(opponent => opponent.Overall).ToArray();
        double[] cash =
        [
            .. opponents.Chunk(opponents.Length / 4).Take(4).Select(quarter => quarter.Average(
                opponent => opponent.Cards.Sum(card => card.RewardType == RewardTypes.Cash ? card.Amount : 0))),
        ];
        Assert.Equal(cash.Order(), cash);

        LadderScripts.Enter("PondCup");
        var map = Front.Open<ArcadeLevelProgression>();
        map.Opponents[0].OnPressed();
        var shown = map.Flyout!.Panel.RewardContainers
            .Select(holder => "+" + holder.Below<ArcadeRewardInfo>()!.AmountText.Value).Order().ToList();
        CollectionScripts.WinFirstMatch();
        Front.Open(MenuNames.RewardSelect);
        Assert.Equal(shown, Screen.RewardCards.Select(card => card.RewardAmount.Value).Order());
        long before = Wealth;
        Assert.Equal(before + Pick(0), Wealth);
    }

    [Theory, InlineData(false, false), InlineData(true, false), InlineData(true, true)]
    public void AfterARestartTheRewardIsThereOrStillToPick(bool picks, bool writeFails)
    {
        using var folder = new TemporaryFolder();
        Front.Start(CollectionScripts.WinFirstMatch, dataFolder: folder.Path);
        long before = Wealth;
        AwaitShuffle();
        if (writeFails) Composition.Platform.Machine.Steering.FailNext(Platform.Steered.Write);
        long amount = picks ? Pick(2) : 0;
        World.Current.Quit();

        Front.Start(dataFolder: folder.Path);
        Front.Settle();
        Assert.Equal((picks ? MenuNames.Hub : MenuNames.RewardSelect, before + amount), (Front.MenuName, Wealth));
        World.Current.Quit();
    }

    [Fact]
    public void ANewcomersFirstPickUnlocksHisCharacterWhicheverCardHeTakes()
    {
        Front.Start(() =>
        {
            FranchiseTeamManager.Instance!.GetFranchise().Tutorials.AddEvent(TutorialConstants.kPlayPressed);
            CollectionScripts.WinFirstMatch();
        });
        Pick(3);

        Assert.Equal(Screen.TutorialPlayerUnlockIDs[0], PlayerCollectionController.Instance!.GetLatestUnlockedPlayerID());
        Assert.True(FranchiseTeamManager.Instance!.GetFranchise().Tutorials.HasEventFired(TutorialConstants.kForceUnlock));
    }

    [Fact]
    public void ASecondCardWaitsForAnAdvertThatTheNetworkDidNotHaveAtFirst()
    {
        // Nobody has asked a newcomer for his consent yet.
        Front.Start(CollectionScripts.WinFirstMatch, newcomer: true);
        Front.Open(MenuNames.RewardSelect);
        var network = World.Find<LocalAdNetwork>()!;
        network.LoadError = AdProviderAdMob.kErrorReasonNoFill;
        Pick(1);
        Screen.WatchAdButton.Click();
        Front.Settle();
        Hands.Click("Yes");
        Front.Settle(4);
        Assert.Equal((false, true), (AdvertisementController.Instance!.IsAdShowing, Screen.ContinueButton.IsSelected));

        network.LoadError = null;
        Play.Until(() => AdvertisementController.Instance!.IsAdShowing, within: 20);
        Front.Settle(AdvertSpot.Seconds + 1);

        // It would wait for the next start, too.
        Assert.True(Mode.HasRewardToPick);
        long before = Wealth;
        Assert.Equal(before + Pick(0), Wealth);
        Assert.False(Mode.HasRewardToPick);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void NobodyLeavesBetweenHisConsentAndItsAdvertAndEverybodyAfterIt(bool watchesToTheEnd)
    {
        Front.Start(CollectionScripts.WinFirstMatch, newcomer: true);
        Front.Open(MenuNames.RewardSelect);
        Pick(1);
        Screen.WatchAdButton.Click();
        Front.Settle();
        Hands.Click("Yes");
        Front.Settle(1);
        Hands.Tap(Key.Escape);
        Hands.Tap(Key.Enter);
        Play.Until(() => AdvertisementController.Instance!.IsAdShowing, within: 3);
        Front.Settle(1);
        if (!watchesToTheEnd) Hands.Tap(Key.Escape);
        Front.Settle(watchesToTheEnd ? AdvertSpot.Seconds : 1);

        Assert.Equal(MenuNames.RewardSelect, Front.MenuName);
        Assert.Equal((watchesToTheEnd, !watchesToTheEnd), (Screen.CardButtons[0].IsUsable, Screen.ContinueButton.IsSelected));
    }

    [Fact]
    public void TheRewardsOfTheDayAreAllPaidOnceWithoutAPick()
    {
        Front.Start();
        long before = Wealth;
        Screen.DailyRewardsController!.Data.Rewards =
            [new() { RewardType = RewardTypes.Cash, Amount = 100 }, new() { RewardType = RewardTypes.Pucks, Amount = 7 }];
        Screen.SetDailyRewardMode();
        Front.Open(MenuNames.RewardSelect);
        Front.Settle(4);

        Assert.Equal((before + 107, true), (Wealth, Screen.ContinueButton.IsUsable));
        Assert.Equal([true, true, false, false], Screen.RewardCards.Select(card => card.Owner.ActiveInHierarchy));
    }
}
