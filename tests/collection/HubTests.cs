using Blueline.Tools;

namespace Blueline.Tests;

public sealed class HubTests
{
    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static string Announced => Collection.GetCollectionPlayerFromID(Collection.SelectedPlayerID)!.UniqueName;

    static void Tap(Key key)
    {
        Hands.Tap(key);
        Front.Settle(1.2f);
    }

    [Fact]
    public void TheSquadStandsInTheHubAndAgainAfterAVisitElsewhere()
    {
        Front.Start(CollectionScripts.GrowCollection);
        Front.Open(MenuNames.Roster);
        Front.Settle();
        Tap(Key.Escape);

        var standing = Front.Find<ArcadeHUB>().LineupContainers.Select(spot => spot.AllBelow<MenuPlayer>().Single());
        Assert.Equal(["Superhero", "Yeti", "Hypnotist"], standing.Select(skater => skater.playerData!.UniqueName));
    }

    [Fact]
    public void WhatWaitsIsShownOneAtATimeAndOnlyOnceWithUnlocksFirst()
    {
        Front.Start(() =>
        {
            CollectionScripts.FillTokens("Viking");
            CollectionScripts.FillTokens("Yeti");
        });
        Front.Settle(2.5f);
        Assert.Equal(("CharacterReady", "Yeti", false), (Front.PopupName, Announced, Collection.SelectedToUpgrade));
        Tap(Key.Escape);
        Assert.Equal(("CharacterReady", "Viking", true), (Front.PopupName, Announced, Collection.SelectedToUpgrade));
        Tap(Key.Escape);
        Assert.Equal((null, "2"), (Front.PopupName, Front.Find<ArcadeHUB>().CalloutText.Value));
    }

    [Fact]
    public void TheBadgeAlsoCountsWhoBecomesReadyWhileTheHubIsShown()
    {
        Front.Start();
        var badge = Front.Find<ArcadeHUB>().CalloutText;
        Assert.False(badge.ActiveAndEnabled);
        CharacterScripts.GiveTokensForNextLevel("Viking");
        Front.Settle(0.1f);
        Assert.Equal((true, "1"), (badge.ActiveAndEnabled, badge.Value));
    }

    [Fact]
    public void TheNextOfferDoesNotFollowThePlayerToTheUpgradeScreen()
    {
        Front.Start(() =>
        {
            CollectionScripts.FillTokens("Viking");
            CollectionScripts.FillTokens("Ninja");
        });
        Front.Settle();
        Tap(Key.Enter);
        Assert.Equal((MenuNames.PlayerUpgrade, null, "Viking"), (Front.MenuName, Front.PopupName, Announced));
        Tap(Key.Escape);
        Assert.Equal(("CharacterReady", "Ninja"), (Front.PopupName, Announced));
    }

    [Fact]
    public void AMatchThatBroughtNothingLeadsToTheLadderWithSquadAndModeBehindIt()
    {
        Front.Start(() => MatchLoader.Instance!.MatchPlayed = true);
        Front.Settle(1.5f);
        foreach (string menu in (string[])[MenuNames.LevelProgression, MenuNames.TeamSelect, MenuNames.ModeSelect, MenuNames.Hub])
        {
            Assert.Equal(menu, Front.MenuName);
            Tap(Key.Escape);
        }
    }

    [Theory, InlineData(MenuNames.Hub), InlineData(MenuNames.FranchiseHub)]
    public void NewsComesUpAsAnAdvertEndsAndStaysUnderAKeyThatWasMeantForPlay(string hub)
    {
        Front.Start(() => GDPRConsentController.Instance!.Answer(consentGiven: true));
        Front.Open(hub);
        Front.Settle(2);
        Assert.True(AdvertisementController.Instance!.ShowAdIfDue(AdvertContent.EnergyPlacement, 0, "Test", allowConsentPrompt: false));
        CollectionScripts.FillTokens("Yeti");
        UserStatsAccessor.LogTrophyWon(position: 0, season: 1, leagueLevel: 1, tier: 0);
        Play.Until(() => !AdvertisementController.Instance.IsAdShowing, within: AdvertSpot.Seconds + 1);

        World.Current.Step();
        string? news = Front.PopupName;
        Assert.NotNull(news);
        Hands.Tap(Key.Enter);
        Assert.Equal(news, Front.PopupName);
    }

    [Fact]
    public void KeysGoOnInTheRosterFromTheCharacterWhoWasLookedAt()
    {
        Front.Start();
        var roster = Front.Open<ArcadeRoster>();
        Button LastCard() => roster.PlayersContainer.Children[^1].Get<Button>()!;
        LastCard().Click();
        Front.Settle();

        Tap(Key.Escape);
        Assert.Same(LastCard(), roster.Owner.Below<FocusScope>()!.Selected);
    }

    [Fact]
    public void ARosterBadgeCountsALevelAnAbilityAndANewSkin()
    {
        Front.Start();
        CharacterScripts.Raise("Pirate", 3);
        CollectionScripts.FillTokens("Pirate");
        PlayerCollectionController.GetShardCurrency()!.AwardCurrency(100, applyMultiplier: false);
        Collection.AwardPlayerSkin(CharacterScripts.Named("Pirate").PlayerId, PlayerCollectionController.SkinType.Gold);

        var entries = Front.Open<ArcadeRoster>().Owner.AllBelow<ArcadeRosterCharacter>();
        var badged = entries.Single(entry => entry.CalloutText.ActiveAndEnabled);
        Assert.Equal((entries[0], "3"), (badged, badged.CalloutText.Value));
        Assert.Equal(3, badged.CharacterCard.LevelStars.Count(star => star.ActiveInHierarchy));
        Assert.DoesNotContain(entries[^1].CharacterCard.LevelStars, star => star.ActiveInHierarchy);
    }
}
