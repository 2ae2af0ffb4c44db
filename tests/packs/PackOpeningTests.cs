/*
 * Tests the pack opening screen from the wrapped pack to its closing. Every test starts the game
 * anew, opens a pack through Open or hands one to the screen with SetPack, and then tears it with
 * keys or swipes. The screen's CurrentState shows how far it has come, and helpers step the game
 * until a given state is reached.
 */
using static Nimbar.Economy.Currency;
using static ZazovaZido.PackOpening;

namespace Blueline.Tests;

public class PackOpeningTests
{
    public PackOpeningTests() => Front.Start();

    static PackOpening Screen => Packs.Screen;
    static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    static void Open(Pack.PackType type, IReadOnlyList<CurrencyPair>? currencies = null)
    {
        Assert.True(Screen.OpenPack(type, tier: 0, Metrics.PackSource.Other, currencies));
        Front.Settle();
    }

    static void Swipe(float units)
    {
        // Starts in the middle of the screen. The distance is given in canvas units and turned
        // into pixels, so the result does not depend on the screen's size. A negative distance
        // swipes to the left.
        var from = World.Current.ScreenSize / 2;
        var to = from + new Vector2(units * Screen.Owner.Get<Canvas>()!.PixelsPerUnit, 0);
        Input.Feed.Touch(PointerPhase.Down, from);
        Input.Feed.Touch(PointerPhase.Move, to);
        Input.Feed.Touch(PointerPhase.Up, to);
        World.Current.Step();
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.PadSouth)]
    [InlineData(Key.Escape)]
    public void AKeyTearsThenIsDeafUntilTheCardsAreTurnedAndThenCloses(Key key)
    {
        int closings = 0;
        Screen.PackOpeningCompleteEvent.Add(this, () => closings++);
        Open(Pack.PackType.Gold);
        // The card belongs to the club as soon as the pack is opened, but its name must stay
        // hidden until it is turned.
        var promised = Club.Cards[0];
        Assert.DoesNotContain(promised.FullName, Hands.Shown);

        Hands.Tap(key);
        Assert.Equal(State.Tearing, Screen.CurrentState);
        Packs.Until(State.RevealingCards);
        // This press falls in the middle of the reveal and must do nothing. If it closed the
        // screen, the count of closings would give it away.
        Hands.Tap(key);
        Packs.Until(State.Finished);
        Assert.Contains(promised.FullName, Hands.Shown);

        Hands.Tap(key);
        Assert.Equal(1, closings);
        // Inactive cards are counted too, so hiding them instead of removing them would fail.
        Assert.Empty(Screen.Owner.AllBelow<CardItem>(includeInactive: true));
        Assert.Null(Front.PopupName);
    }

    [Fact]
    public void SwipesInBothDirectionsAddUpToATear()
    {
        Open(Pack.PackType.Bronze);
        // Distance counts whichever way the finger goes: 280 is not enough, and 21 back makes 301,
        // which tears the pack. Subtracting would leave 259.
        Swipe(280);
        Assert.Equal(State.Wrapped, Screen.CurrentState);
        Swipe(-21);
        Assert.Equal(State.Tearing, Screen.CurrentState);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(2, false)]
    [InlineData(5, true)]
    public void EveryPackComesToAnEnd(int cards, bool flourishes)
    {
        var pack = new Pack();
        pack.Cards.AddRange(Enumerable.Range(0, cards).Select(_ => new CurrencyCard(Card.Rarity.Common) { Amount = 1 }));
        // With no state names there is no flourish to play for any rarity, and the reveal must
        // still reach its end.
        if (!flourishes) Screen.CardRarityStateName.Clear();
        Screen.SetPack(pack);
        Packs.TearAndClose();
    }

    [Fact]
    public void CurrenciesThatCameWithAPackAreAnnouncedAfterItAndNotPaidAgain()
    {
        var pucks = EconomyController.Instance!.GetPucksCurrency()!;
        long before = pucks.Balance;
        // The 77 pucks are passed along only to be announced. The balance was read before, so
        // paying them out here would show as a difference.
        Open(Pack.PackType.Bronze, [new(pucks, 77)]);
        Packs.TearAndClose();
        Assert.Contains("77", Hands.Shown);
        Assert.Equal(before, pucks.Balance);
    }

    [Fact]
    public void OnlyTheFirstClubPackIsExplained()
    {
        Open(Pack.PackType.Club);
        Assert.True(Screen.ClubPackIntroPopup!.ActiveSelf);
        // The first press only dismisses the explanation. The pack beneath it must still be
        // wrapped and needs its own tear.
        Hands.Tap(Key.Enter);
        Assert.Equal(State.Wrapped, Screen.CurrentState);
        Packs.TearAndClose();

        Open(Pack.PackType.Club);
        Assert.False(Screen.ClubPackIntroPopup.ActiveSelf);
        Packs.TearAndClose();
    }
}
