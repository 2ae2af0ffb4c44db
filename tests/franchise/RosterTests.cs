/*
 * Works the team management screen as a player would, with touches, clicks and keys, and checks
 * the club's squad, currencies and popups afterwards. Open prepares the club, shows the screen and
 * lets it settle; Drag and Press then act on positions taken from the widgets themselves. Tests of
 * the coach use ReopenWithCoach, because tutorials stay off until DisableTutorials is cleared, and
 * then follow Lessons.Pointer from step to step. The Roster and Cards properties search the scene
 * at each use, so they show the present state and not the one before a change.
 */
using Blueline.Tools;
using static Blueline.Tools.ClubScripts;
using static ZazovaZido.FranchiseSquad;
using static ZazovaZido.HockeyConstants;
using static ZazovaZido.TutorialConstants;

namespace Blueline.Tests;

public sealed class RosterTests
{
    /// <summary>
    /// Places in the screen's own lists, such as LinePlayers and LinePlayerToggles. The squad is
    /// indexed by kCenterStart and its fellows instead, and the two must not be mixed.
    /// </summary>
    const int Centre = 0, LeftWing = 1, Goalie = 3;

    static TeamManagement Roster => Front.Find<TeamManagement>();
    /// <summary>
    /// Cards[0] means whichever container comes first at that moment. Keep its Card in a variable
    /// if it has to be recognised after a swap.
    /// </summary>
    static List<DragDropPlayerContainer> Cards => Roster.CollectionParent.AllBelow<DragDropPlayerContainer>();

    static long Balance(string currency) => EconomyController.Instance!.GetCurrency(currency)!.Balance;
    static Vector2 Middle(Component thing) => thing.Owner.Rect.ScreenCenter;
    static Vector2 Place(int place) => Middle(Roster.LinePlayerToggles[place]);

    /// <summary>
    /// prepare runs after the cards have been added, so it may remove or change them. With browsing
    /// the panel that holds the collection is opened before the screen is shown, so that cards can
    /// be dragged at once.
    /// </summary>
    static void Open(int cards = 30, Action? prepare = null, bool browsing = true)
    {
        Front.Start(() =>
        {
            AddCards(cards);
            prepare?.Invoke();
        }).BeginPreMatchFlow();
        if (browsing) Roster.ForceSlideAnimatorOpen();
        Front.Open<TeamManagement>();
        Front.Settle();
    }

    /// <summary>
    /// The screen is left and opened again so that it comes up with tutorials allowed. Whatever a
    /// lesson depends on must be set before this call.
    /// </summary>
    static void ReopenWithCoach()
    {
        Front.Navigation.NavigateBack();
        Front.Settle();
        FranchiseTeamManager.Instance!.DisableTutorials = false;
        Front.Open<TeamManagement>();
        Front.Settle();
    }

    /// <summary>
    /// One finger goes down, rests, moves in a single jump and lifts at the target. midway runs
    /// after the move has been processed and while the finger is still down, which is the moment to
    /// disturb the drag or look at the carried card.
    /// </summary>
    static void Drag(Vector2 from, Vector2 to, float heldSeconds = 0, Action? midway = null)
    {
        Input.Feed.Touch(PointerPhase.Down, from);
        Front.Settle(heldSeconds + 0.02f);
        Input.Feed.Touch(PointerPhase.Move, to);
        World.Current.Step();
        midway?.Invoke();
        Input.Feed.Touch(PointerPhase.Up, to);
        Front.Settle(0.1f);
    }

    static void Press(Widget widget)
    {
        // Settled before the click too, since the position is read from the screen and a widget
        // still in motion would be missed.
        Front.Settle();
        Hands.Click(Middle(widget));
        Front.Settle();
    }

    [Fact]
    public void ACardDraggedIntoTheLineChangesPlacesWithItsPlayer()
    {
        Open();
        var (newcomer, replaced) = (Cards[0].Card!, Club.Squad[kCenterStart]);
        Assert.Equal(Club.Squad[kGoalieStart], Roster.LinePlayers[Goalie].GetPlayerCard());
        Drag(Middle(Cards[0]), Place(Centre));
        // The two cards change places: the newcomer is in the squad and the replaced player lies
        // in the container the newcomer came from.
        Assert.Equal((newcomer, replaced), (Club.Squad[kCenterStart], Cards[0].Card));
        // The rating shown is the average without the squad's first card. Math.Round takes halves
        // to the even number, so 80.5 is shown as 80.
        Assert.Equal($"{Math.Round(Club.Squad.Skip(1).Average(card => card.Overall))}", Roster.LineOverall.Value);
    }

    [Theory]
    [InlineData("on the goalie"), InlineData("nowhere"), InlineData("focus lost"), InlineData("back key"), InlineData("locked")]
    public void ABadDropLeavesTheSquadAsItWas(string fault)
    {
        Open();
        PlayerCard[] before = [.. Club.Squad];
        Cards[0].SetDragDropEnabled(fault != "locked");
        // The last three faults aim at the centre, where a drop would normally succeed, so the
        // disturbance alone must prevent it.
        var target = fault switch { "on the goalie" => Place(Goalie), "nowhere" => new(5, 400), _ => Place(Centre) };
        Drag(Middle(Cards[0]), target, midway: () =>
        {
            if (fault == "back key") Hands.Tap(Key.Escape);
            // Pauses and resumes only for "focus lost"; in the other cases false is set twice and
            // nothing changes.
            World.Current.ApplicationPaused = fault == "focus lost";
            World.Current.ApplicationPaused = false;
        });
        Front.Settle();
        Assert.Equal(before, Club.Squad);
        // The carried card is gone and the screen is still open, so the back key cancels the drag
        // without also leaving the page.
        Assert.Equal((false, MenuNames.TeamManagement), (Roster.DragItem.Owner.ActiveSelf, Front.MenuName));
        Assert.Equal(fault == "on the goalie", Hands.Shown.Contains(Localisation.Get("Roster/GoaliesApart")));
    }

    [Theory, InlineData(0, true), InlineData(0.4f, false)]
    public void ASwipeScrollsTheListUnlessTheCardWasHeldFirst(float heldSeconds, bool scrolls)
    {
        Open(Franchise.kMaximumCollectionPlayers);
        // Even with the largest collection only a screenful of containers has its view enabled.
        // Code that walks through Cards can't count on PlayerView being enabled.
        Assert.InRange(Cards.Count(container => container.PlayerView!.Enabled), 8, 16);
        // At once the movement scrolls and no card is lifted; after 0.4 seconds of holding it
        // lifts the card and the list stays put.
        Drag(Middle(Cards[4]), Middle(Cards[0]), heldSeconds, () => Assert.Equal(!scrolls, Roster.DragItem.Owner.ActiveSelf));
        Assert.Equal(scrolls, ScrollView.Around(Roster.CollectionParent)!.Scrolled.Y > 50);
    }

    [Fact]
    public void KeysPickACardUpAndPutItDown()
    {
        Open();
        var card = Cards[0].Card!;
        Cards[0].Owner.Get<Button>()!.Select();
        // The first Enter lifts the card and the second puts it down in the line, with no further
        // selection in between.
        Hands.Tap(Key.Enter, Key.Enter);
        Assert.Contains(card, Club.Squad);

        // Read only now, because the keys above may already have changed one of these places.
        var (centre, wing) = (Club.Squad[kCenterStart], Club.Squad[kLeftWingStart]);
        Roster.LinePlayerToggles[Centre].Select();
        Hands.Tap(Key.PadWest);
        Roster.LinePlayerToggles[LeftWing].Select();
        Hands.Tap(Key.PadSouth);
        Assert.Equal((wing, centre), (Club.Squad[kCenterStart], Club.Squad[kLeftWingStart]));
    }

    /// <summary>Whoever has left the line lies in the place of the better one who took his.</summary>
    [Fact]
    public void ACardInTheHandStaysTheSameDuringALookAtAnotherTab()
    {
        Open();
        Drag(Middle(Cards[0]), Place(Centre));
        var card = Cards[0].Card;
        Press(Cards[0].Owner.Get<Button>()!);
        Press(Roster.TrainingTabToggle);
        Press(Roster.CollectionTabToggle);
        // The carried card must be the very same object, not an equal one. If the hand were empty,
        // Carried would be null and the check would fail.
        Assert.Same(card, Roster.DragItem.Carried?.Card);
    }

    [Fact]
    public void UnfitPlayersKeepTheMatchWaitingUntilTheyAreHealedAndSigned()
    {
        Open(browsing: false, prepare: () =>
        {
            Field(kCenterStart).InjuredMatches = 3;
            Field(kLeftWingStart).Contracts = 0;
            Give("Contracts", 3);
        });
        Assert.True(Roster.LineWarnings[0].Owner.ActiveSelf);
        Press(Roster.LinePlayerToggles[Centre]);
        Assert.True(Roster.StatsTabToggle.IsOn && Roster.HealButton.IsUsable);

        Press(Roster.ContinueButton);
        var popup = Roster.IneligiblePopup;
        // The club has no medical currency yet, so the request leads to the popup for missing
        // currency and heals nobody.
        Press(popup.InjuredTable.FixAllButton);
        Assert.Same(Roster.NotEnoughCurrencyPopup.Owner, Front.Navigation.ShownPopup);
        Give("Medical", 4);
        Hands.Tap(Key.Escape);
        Press(popup.InjuredTable.FixAllButton);
        // The injury is dealt with, but the popup stays because the winger still has no contract.
        Assert.Same(popup.Owner, Front.Navigation.ShownPopup);
        Press(popup.Owner.Below<OutOfContractRow>()!.FixButton);
        // The last repair closes the popup. Healing 3 matches took 3 of the 4 medical units, and
        // the contract took all 3 units and left the winger with 2.
        Assert.Equal((null, 1, 0, 2),
            (Front.PopupName, Balance("Medical"), Balance("Contracts"), Club.Squad[kLeftWingStart].Contracts));
        Assert.False(Roster.LineWarnings[0].Owner.ActiveSelf);

        Hands.Click(Middle(Roster.ContinueButton));
        Assert.Equal(Club.TeamInfo.TeamName, Front.AwaitMatch().HumanTeam!.teamData.TeamName);
    }

    [Fact]
    public void ThePlayersPageHealsRenewsPromotesAndMovesTheCaptaincy()
    {
        Open(browsing: false, prepare: () =>
        {
            Field(kCenterStart).InjuredMatches = 1;
            // The captaincy starts with the goalie, so the press on the centre's badge has to take
            // it from one card and give it to another.
            Club.Squad.Captain = Club.Squad[kGoalieStart];
            foreach (string currency in (string[])["Medical", "Contracts", "Training"]) Give(currency, 4000);
        });
        var card = Club.Squad[kCenterStart];
        Press(Roster.LinePlayerToggles[Centre]);
        Press(Roster.HealButton);
        Press(Roster.ContractsButton);
        Press(Roster.StatsPlayer.Captain);
        Assert.Equal((0, 4), (card.InjuredMatches, card.Contracts));
        Assert.Equal([card], Club.Squad.Where(player => player.Role == SquadRole.Captain));
        // A second press on the captain takes the role away and leaves the squad without one.
        Press(Roster.StatsPlayer.Captain);
        Assert.Null(Club.Squad.Captain);

        Hands.Click("Promote");
        Press(Front.Find<TrainingQualityLimitPopup>().UpgradeButton);
        // Loads the franchise from its record, so the promotion must have been stored and not just
        // shown.
        var stored = FranchiseTeamManager.Instance!.LoadOrCreateFranchise();
        Assert.Equal(Card.Rarity.Gold, stored.Squad[kCenterStart].RarityType);
    }

    [Fact]
    public void APlayersSkillsAndHisCardBearTheSameRating()
    {
        Open(cards: 0);
        var source = Club.OriginalSource;
        Assert.All(source.Teams[0].PlayerData, player =>
        {
            // A card is made for each player of the first source team and shown in both views.
            // InitializeCard comes before SetPlayer because the ratings are drawn from the source.
            var card = new PlayerCard(Card.Rarity.Initial) { OriginalPlayerId = player.PlayerId };
            card.InitializeCard(source);
            Roster.StatsPlayer.SetPlayer(card);
            Roster.Attributes.SetPlayer(card);
            Assert.Equal(Roster.StatsPlayer.Overall!.Value, Roster.Attributes.Overall.Value);
        });
    }

    [Fact]
    public void AfterAChangeOfAccountNothingIsOfferedForTheOldClubsCards()
    {
        Open(browsing: false, prepare: () => Field(kCenterStart).InjuredMatches = 1);
        Press(Roster.LinePlayerToggles[Centre]);
        Press(Roster.ContinueButton);
        // The account changes while the popup for the injured player is open. The screen must drop
        // the popup, the heal button and the old cards, and show the new club's centre.
        Composition.Platform.Cloud.Steering.SwitchTo(Composition.Platform.Machine.Users.Add("Ada"));
        Front.Settle();
        Assert.Same(Club.Squad[kCenterStart], Roster.LinePlayers[Centre].GetPlayerCard());
        Assert.Equal((null, false, 0), (Front.PopupName, Roster.HealButton.IsUsable, Cards.Count));
    }

    [Fact]
    public void OnlyACardFromTheBenchIsSold()
    {
        Open(prepare: () => Field(kCenterStart));
        var area = Roster.TradePlayerArea;
        // Both cards are in the line, yet the reasons differ: the centre is refused as a member of
        // the squad and the goalie as one of the initial cards.
        foreach (var (place, refusal) in new[] { (Centre, "Error/TradePlayers_Squad"), (Goalie, "Error/TradePlayers_Initial22") })
        {
            Drag(Place(place), Middle(area));
            Press(area.SellButton);
            Assert.Contains(Localisation.Get(refusal), Hands.Shown);
            Hands.Tap(Key.Escape);
            Front.Settle();
        }
        var card = Cards[0].Card!;
        Drag(Middle(Cards[0]), Middle(area));
        Press(area.SellButton);
        // The whole balance equals the price, which holds because this club starts without
        // training currency.
        Assert.Equal(card.GetSalePrice(), Balance("Training"));
        // Both the club's collection and the containers on screen are searched, so a card that is
        // sold but still displayed would be noticed.
        Assert.DoesNotContain(card, Club.Cards.Concat(Cards.Select(container => container.Card)));
    }

    [Fact]
    public void NinetyCardsAskForFourSalesAndTheFourthClosesThePopup()
    {
        Front.Start(() =>
        {
            // Ninety cards in all, 85 plus 5 from a pack. Four sales bring them to 86, at which
            // the popup closes by itself.
            AddCards(85);
            AddCards(5, fromPack: true);
        });
        Front.Open<FranchiseHub>();
        Front.Settle();
        var popup = Front.Find<TooManyPlayersPopup>();
        for (int left = 4; left > 0; left--)
        {
            Assert.Same(popup.Owner, Front.Navigation.ShownPopup);
            // The space after the number keeps a message for 40 sales from passing as one for 4.
            Assert.Contains($"Sell {left} ", popup.SellPlayersMessage.Value);
            popup.CollectionParent.Below<Button>()!.Select();
            Hands.Tap(Key.Enter, Key.Enter, Key.Down, Key.Enter);
        }
        Front.Settle();
        Assert.Equal((null, 86, false), (Front.PopupName, Club.Cards.Count, Club.Cards.Exists(card => card.Provisional)));
    }

    [Fact]
    public void AWholeSetOfStrategiesRaisesTheBoost()
    {
        Open(prepare: () => Give("Strategy", 3));
        var popup = Roster.StrategySelectionPopup;
        var set = popup.PressureStrategies;
        string boost = Roster.LineBoost.Value;
        // Three points buy three strategies but not four, so each costs one point, and the test
        // spends exactly the whole purse.
        Assert.Equal((false, true, false), (popup.HasBoughtAnything(), popup.CanBuyQuantity(3), popup.CanBuyQuantity(4)));
        Roster.OnStrategyButtonPressed();
        Assert.All(set, button => Assert.True(button.BuyButton.IsUsable));
        Press(set[1].BuyButton);
        Press(set[2].BuyButton);
        Press(set[2].SelectButton);
        // Two of the three are owned and one is in use, yet the boost still reads as before. Only
        // the purchase of the third, below, may change it.
        Assert.Equal((boost, set[2].Strategy), (Roster.LineBoost.Value, Club.Strategy.Line1.PressureSelected));
        Press(set[0].BuyButton);
        Assert.NotEqual(boost, Roster.LineBoost.Value);
        Assert.Equal((true, "0"), (popup.HasBoughtAnything(), popup.StrategyPoints.Value));
    }

    [Fact]
    public void AfterTwoSeasonsTheCoachShowsTheStrategiesAndOnTheNextVisitTheTraining()
    {
        Open(cards: 0, browsing: false, prepare: () =>
        {
            Give("Strategy", 2);
            // Marks the earlier lessons as seen, so that they don't stand before the one tested
            // here.
            foreach (string name in (string[])[kCharacterUnlockedViewed2, kPlayPressed]) Club.Tutorials.AddEvent(name);
        });
        LeagueScripts.League.SaveData.SeasonsPlayed = 2;
        ReopenWithCoach();
        Press(Lessons.Pointer!.Target()!.Get<Button>()!);
        Assert.Same(Roster.StrategySelectionPopup.Owner, Front.Navigation.ShownPopup);
        Hands.Tap(Key.Escape);

        // The strategies were shown on the first visit, so on this one the pointer must lead to a
        // toggle that opens the training tab.
        ReopenWithCoach();
        Press(Lessons.Pointer!.Target()!.Get<Toggle>()!);
        Assert.True(Roster.Attributes.ActiveAndEnabled);
        Assert.Null(Lessons.Pointer);
    }

    [Theory, InlineData(PlayerPosition.Center), InlineData(PlayerPosition.LeftWing)]
    public void TheCoachLeadsThroughTheFirstSwap(PlayerPosition position)
    {
        Open(browsing: false, prepare: () =>
        {
            // Leaves cards of one position only, so the coach can propose a swap only there, and
            // must choose the place to match.
            Club.Cards.RemoveAll(card => card.Position != position);
            Club.Tutorials.AddEvent(kCharacterUnlockedViewed2);
        });
        ReopenWithCoach();

        // Kept in a variable because the pointer moves on to the next step after the press, while
        // the drag below still starts from this place.
        var place = Lessons.Pointer!.Target()!.Get<Toggle>()!;
        Press(place);
        Press(Lessons.Pointer!.Target()!.Get<Toggle>()!);
        // Dragged from the line to the list, the reverse of the usual way, and it must count as
        // the swap all the same.
        Drag(Middle(place), Middle(Cards[0]));
        Assert.True(Club.Tutorials.HasEventFired(kSwappedPlayers));
        Assert.All(Roster.LinePlayerToggles, toggle => Assert.True(toggle.IsUsable));
    }

    [Fact]
    public void TheCoachAsksForNoSwapThatMakesTheLineWorse()
    {
        Open(browsing: false, prepare: () =>
        {
            Club.Cards.RemoveAll(card => card.Position != PlayerPosition.Center);
            int centre = Club.Squad.FindIndex(player => player.Position == PlayerPosition.Center);
            // The best remaining centre already stands in the line, so no card in the collection
            // would be an improvement and the coach must stay silent.
            Club.Squad[centre] = Club.Cards.MaxBy(card => card.Overall)!;
            Club.Tutorials.AddEvent(kCharacterUnlockedViewed2);
        });
        ReopenWithCoach();
        Assert.Null(Lessons.Pointer);
        Assert.All(Roster.LinePlayerToggles, toggle => Assert.True(toggle.IsUsable));
    }

    [Fact]
    public void TheFirstSwapSurvivesARestartAndAPlayerWhoStrays()
    {
        Open(browsing: false, prepare: () =>
        {
            Club.Cards.RemoveAll(card => card.Position != PlayerPosition.Center);
            Club.Tutorials.AddEvent(kCharacterUnlockedViewed2);
        });
        Front.Navigation.NavigateBack();
        Front.Settle();
        // Stands for a lesson broken off after its first step. The event has to be added between
        // leaving the screen and opening it again, which is why ReopenWithCoach isn't used here.
        Club.Tutorials.AddEvent(kSwapPlayers1);
        FranchiseTeamManager.Instance!.DisableTutorials = false;
        Front.Open<TeamManagement>();
        Front.Settle();
        // The lesson resumes at the centre, and the button of the invitation is out of use while
        // it runs.
        Assert.Same(Roster.LineContainers[Centre], Lessons.Pointer?.Target());
        Assert.False(Roster.Owner.Named("Invitation")!.Below<Button>()!.IsUsable);

        // Wanders to the goalie after the right place has been chosen. The swap that follows must
        // still complete the lesson.
        Press(Roster.LinePlayerToggles[Centre]);
        Press(Roster.LinePlayerToggles[Goalie]);
        Press(Roster.CollectionTabToggle);
        Drag(Middle(Cards[0]), Place(Centre));
        Assert.True(Club.Tutorials.HasEventFired(kSwappedPlayers));
    }

    [Theory, InlineData(0), InlineData(3)]
    public void TheCoachKeepsNobodyFromHisFirstLeagueMatch(int cards)
    {
        Front.Start(() =>
        {
            AddCards(cards);
            foreach (string name in (string[])[kCharacterUnlockedViewed2, kPlayPressed]) Club.Tutorials.AddEvent(name);
        });
        FranchiseTeamManager.Instance!.DisableTutorials = false;
        Front.Open<FranchiseHub>();
        Front.Settle();
        Press(Lessons.Pointer!.Target()!.Get<Button>()!);
        Front.Settle();
        // With 3 cards the coach has a lesson to show, and with none he is silent. In both cases
        // Enter must start the match.
        Assert.Equal((MenuNames.TeamManagement, cards > 0), (Front.MenuName, Lessons.Pointer is not null));
        Hands.Tap(Key.Enter);
        Assert.Equal(Club.TeamInfo.TeamName, Front.AwaitMatch().HumanTeam!.teamData.TeamName);
    }
}
