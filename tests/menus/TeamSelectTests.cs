using Blueline.Tools;

namespace Blueline.Tests;

public class TeamSelectTests
{
    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static GameMode Mode => Collection.ActiveGameMode!;
    static ArcadeTeamSelect Screen => Front.Find<ArcadeTeamSelect>();
    static string[] Standing => [.. Screen.LineupContainers.Select(spot => spot.Occupant?.playerData?.UniqueName ?? "")];

    public TeamSelectTests() => Front.Start();

    [Fact]
    public void APickFillsTheEmptiedPlaceAndIsStored()
    {
        Front.Open(MenuNames.TeamSelect);
        var pirate = CardOf("Pirate");
        pirate.Owner.Get<Button>()!.Click();
        Assert.Equal(["Viking", "Roman", "Ninja"], Standing);
        Assert.True(pirate.NewTextObject.ActiveSelf);

        Hands.Click("Maximus Vox");
        Front.Settle(0.1f);
        Assert.Equal((false, true), (Screen.ContinueButton.ActiveSelf, Screen.IncompleteNotice.ActiveSelf));
        Assert.True(Ui.Current.TopScope!.Selected!.Owner.IsAtOrBelow(Screen.PlayersContainer));

        // While the one before still fades away.
        pirate.Owner.Get<Button>()!.Click();
        Front.Settle(1);
        Assert.Equal(["Viking", "Pirate", "Ninja"], Standing);
        Assert.Contains("CONTINUE", Ui.Current.TopScope!.Selected!.Owner.Below<Text>()!.Value);
        Assert.Single(Screen.LineupContainers[1].Container.Children);
        Assert.Equal((false, true, true),
            (pirate.Owner.ActiveSelf, CardOf("Roman").Owner.ActiveSelf, Screen.ContinueButton.ActiveSelf));
        Assert.Same(CharacterScripts.Named("Pirate"), Collection.ActiveTeamData!.PlayerData[2]);

        Mode.Load();
        Assert.Equal([0, 1, 4, 3], Mode.Data.SquadPlayerIDs);
    }

    [Fact]
    public void OnlyALockedCharacterWithHisTokensCanBePressedAndLeadsToHisUnlock()
    {
        CharacterScripts.GiveTokensForNextLevel("Boxer");
        Front.Open(MenuNames.TeamSelect);
        Assert.False(CardOf("Gunner").Owner.Get<Button>()!.Interactable);

        CardOf("Boxer").Owner.Get<Button>()!.Click();
        Front.Settle();
        Assert.Equal((MenuNames.PlayerUpgrade, CharacterScripts.Named("Boxer").PlayerId),
            (Front.MenuName, Collection.SelectedPlayerID));
    }

    [Theory, InlineData(1, "TIER UP!", true), InlineData(-1, "TIER DOWN", false)]
    public void TheNewsOfATierIsToldOnceAndTheBackKeyClosesIt(int change, string title, bool showsRewards)
    {
        Mode.Data.Tier++;
        Mode.Data.ProgressChange = change;
        Mode.Data.TierChange = true;
        Front.Navigation.RefreshCurrentMenu();
        Front.Settle(1);
        var popup = Front.Find<ArcadeTierChangePopup>();
        Assert.Equal(popup.Owner.Name, Front.PopupName);
        Assert.Equal((title, showsRewards), (popup.Title.Value, popup.Rewards.ActiveSelf));

        Hands.Tap(Key.Escape);
        Front.Settle();
        Mode.Load();
        Assert.Equal((false, false), (popup.Owner.ActiveSelf, Mode.Data.TierChange));
    }

    static ArcadeRosterCharacter CardOf(string name) =>
        Screen.PlayersContainer.AllBelow<ArcadeRosterCharacter>(includeInactive: true)
            .Single(entry => entry.CharacterCard.Portrait.Sprite == Collection.GetSpriteFromPlayerUniqueName(name));
}
