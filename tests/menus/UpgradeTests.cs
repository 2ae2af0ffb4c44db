using Blueline.Tools;
using Nimbar.Economy;
using static ZazovaZido.PlayerCollectionController;

namespace Blueline.Tests;

public class UpgradeTests
{
    const float Ceremony = 4.5f;

    ArcadePlayerUpgrade screen = null!;

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static Currency Cash => CurrencyCollection.GetCurrency(CurrencyNames.Cash);

    public UpgradeTests() => Front.Start();

    [Theory, InlineData("Boxer", 0), InlineData("Viking", 1), InlineData("Admiral", 0)]
    public void ALevelCostsWhatItsButtonSaysOnceAndNoKeyInterruptsTheCeremony(string name, int level)
    {
        Cash.AwardCurrency(5000, applyMultiplier: false);
        CharacterScripts.GiveTokensForNextLevel(name);
        var character = Open(name, level);
        long before = Cash.Balance, price = CharacterSheet.PriceOfNextLevel(character).Amount;
        Assert.Contains($">{price.GetLocalisedString()}<", screen.Sheet.UpgradeCostText.Value);

        foreach (var key in (Key[])[Key.Down, Key.Enter, Key.Enter, Key.Escape]) Hands.Tap(key);
        Front.Settle(Ceremony);

        Assert.Equal((level + 1, 0, before - price),
            (character.ArcadeAttributes.Level, character.SpecialAbilityLevel, Cash.Balance));
        Assert.Equal((MenuNames.PlayerUpgrade, false), (Front.MenuName, screen.Sheet.UpgradeButton.Interactable));
        Hands.Tap(Key.Escape);
        Front.Settle();
        Assert.Equal(MenuNames.Hub, Front.MenuName);
    }

    [Fact]
    public void TheHubDoesNotAnnounceWhatTheSigningsOwnPageHasJustOffered()
    {
        Cash.AwardCurrency(5000, applyMultiplier: false);
        Collection.AwardPlayerTokens(CharacterScripts.Named("Boxer").PlayerId, 100);
        var boxer = Open("Boxer", 0);
        screen.Sheet.UpgradeButton.Select();
        Hands.Tap(Key.Enter);
        Front.Settle(Ceremony);
        Assert.Equal((1, true, NoPlayer),
            (boxer.ArcadeAttributes.Level, screen.Sheet.UpgradeButton.Interactable, Collection.GetLatestUpgradePlayerID()));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void WhoeverTapsThroughTheCeremonyBuysOneLevelAndStaysUntilHePauses(bool byMouse)
    {
        const int FramesBetweenTaps = 20;
        Cash.AwardCurrency(5000, applyMultiplier: false);
        Collection.AwardPlayerTokens(CharacterScripts.Named("Viking").PlayerId, 100);
        var viking = Open("Viking", 1);
        screen.Sheet.UpgradeButton.Select();
        for (int frame = 0; frame < 2 * Ceremony * 60; frame++)
        {
            if (frame % FramesBetweenTaps == 0) Tap();
            else World.Current.Step();
        }
        Assert.Equal((2, MenuNames.PlayerUpgrade), (viking.ArcadeAttributes.Level, Front.MenuName));

        // The keys then stand on the way out, while a click means what it hits.
        Front.Settle(1.2f);
        Tap();
        Front.Settle(Ceremony);
        Assert.Equal((byMouse ? 3 : 2, byMouse), (viking.ArcadeAttributes.Level, Front.MenuName == MenuNames.PlayerUpgrade));

        void Tap()
        {
            if (byMouse) Hands.Click(screen.Sheet.UpgradeButton.Owner.Rect.ScreenCenter);
            else Hands.Tap(Key.Enter);
        }
    }

    [Fact]
    public void WithTooLittleCashThePriceIsRedAndLeadsToAPopup()
    {
        Cash.DeductCurrency(Cash.Balance);
        CharacterScripts.GiveTokensForNextLevel("Boxer");
        var boxer = Open("Boxer", 0);
        Assert.Contains(screen.Sheet.CantAffordPriceColour.ToHex(), screen.Sheet.UpgradeCostText.Value);

        screen.Sheet.UpgradeButton.Click();
        Front.Settle();
        Assert.Equal((screen.CannotAffordPopup.Owner.Name, Cash), (Front.PopupName, screen.CannotAffordPopup.TakenCurrency));
        Assert.True(IsLocked(boxer));
    }

    [Fact]
    public void APowerRisesOncePerThreeLevels()
    {
        GetShardCurrency()!.AwardCurrency(100, applyMultiplier: false);
        var viking = Open("Viking", 5);
        long price = GetAbilityUpgradeCost(viking).Amount;
        screen.Sheet.AbilityUpgradeButton.Click();
        Front.Settle(Ceremony);

        Assert.Equal((1, 100 - price), (viking.SpecialAbilityLevel, GetCurrentAbilityShards()));
        Assert.Equal(("Next at level 6", false),
            (screen.Sheet.AbilityUpgradeCostText.Value, screen.Sheet.AbilityUpgradeButton.Interactable));
    }

    [Theory, InlineData(0, 5), InlineData(3, 5), InlineData(7, 7)]
    public void TheStoresOfferRaisesHimToTheFifthLevelAndTakesNoTokensAway(int before, int after)
    {
        Front.Find<ArcadePlayerUpgrade>().SetForceShowPlayerUpgrade();
        var sheriff = Open("Sheriff", before);
        Assert.False(Front.Navigation.MenuCanvasGraphicRaycaster);
        Front.Settle(Ceremony);

        Assert.Equal((after, GetTokensToPlayerLevel(sheriff, after)),
            (sheriff.ArcadeAttributes.Level, GetCurrentPlayerTokens("Sheriff")));
        Assert.True(Front.Navigation.MenuCanvasGraphicRaycaster);
    }

    [Fact]
    public void WhoeverLeavesAsSoonAsHeHasChosenASkinHasPutItOn()
    {
        int viking = CharacterScripts.Named("Viking").PlayerId;
        Collection.AwardPlayerSkin(viking, SkinType.Gold);
        Open("Viking", 1);
        Front.Settle(0.6f);
        screen.NextSkinButton.Click();
        Hands.Tap(Key.Escape);
        Front.Settle();
        Assert.Equal(SkinType.Gold, Collection.GetEquippedSkinType(viking));
    }

    [Fact]
    public void TheGoldSkinIsPutOnByOnePressAndOnlyTheUsersOwnSkaterWearsIt()
    {
        Collection.AwardPlayerSkin(CharacterScripts.Named("Viking").PlayerId, SkinType.Gold);
        var viking = Open("Viking", 1);
        Front.Settle(0.6f);
        screen.NextSkinButton.Click();
        Front.Settle(0.3f);
        screen.NextSkinButton.Click();
        Front.Settle(1);
        Assert.Equal("Skin_VikingGold", SkinOf(Assert.Single(screen.PlayerContainer.Children)));

        var generator = World.Spawn(New("Generator")).Add(PlayerTemplates.SkaterGenerator());
        Assert.Equal("Skin_VikingGold", SkinOf(generator.GeneratePlayer(viking, 1, isHuman: true, null, null, null).Owner));
        Assert.Equal("Skin_Viking", SkinOf(generator.GeneratePlayer(viking, 1, isHuman: false, null, null, null).Owner));

        static string SkinOf(SceneObject character) => character.Child("Skin_LOD1")!.Get<Renderer>()!.SharedMaterial.Name;
    }

    [Fact]
    public void EveryCharacterIsDescribedInFullFromLockedToTheTop()
    {
        var sheet = Front.Find<ArcadePlayerUpgrade>().Sheet;
        foreach (var character in Collection.GetGoalieLessPlayerCollection())
        {
            sheet.Show(character);
            Assert.All([sheet.KeywordsText, sheet.BiographyText, sheet.AbilityNameText, sheet.AbilityDescriptionText],
                text => Assert.DoesNotMatch(@"^$|[{/]|  | $", text.Value));
        }
        sheet.Show(CharacterScripts.Named("Gunner"));
        Assert.Equal("RATING 150", sheet.OverallText.Value);
        sheet.Show(CharacterScripts.Raise("Ninja", 12));
        Assert.Equal(("MAXED", false, 1),
            (sheet.UpgradeCostText.Value, sheet.UpgradeButton.Interactable, sheet.Entry.ProgressSlider.Value));
    }

    HockeyPlayerData Open(string name, int level)
    {
        var character = CharacterScripts.Raise(name, level);
        Collection.SelectedPlayerID = character.PlayerId;
        screen = Front.Open<ArcadePlayerUpgrade>();
        return character;
    }
}
