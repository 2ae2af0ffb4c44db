using Blueline.Platform;
using Blueline.Platform.Economy;

namespace Blueline.Tests;

public class CatalogueTests
{
    [Theory]
    [InlineData("\"Start\": 500", "\"Strat\": 500", "Currencies.Cash.Strat")]
    [InlineData("\"Start\": 500", "\"Start\": \"much\"", "Currencies.Cash.Start")]
    [InlineData("\"AbilityShards\": {}", "\"AbilityShards\": null", "Currencies.AbilityShards")]
    [InlineData("\"Seconds\": 300", "\"Seconds\": 0", "Currencies.Energy.Regeneration.Seconds")]
    [InlineData("\"Gives\": \"Energy\"", "\"Gives\": \"Power\"", "Exchanges.Refill.Gives: \"Power\"")]
    [InlineData("\"HighestPrice\": 40", "\"HighestPrice\": 4", "Items.StoreRefresh.HighestPrice")]
    [InlineData("\"Group\": \"NoEnergy\"", "", "Items.NoEnergy", "Group")]
    [InlineData("\"Default\": \"stadium_01\"", "\"Default\": \"NoEnergy\"", "Inventories.Root.Stadiums.Default")]
    [InlineData("\"Price\": 19.99", "\"Price\": 0", "Products.NoEnergyForGood.Price")]
    [InlineData("{ \"XP\": 20 }", "{ \"XP\": 20, \"Item\": \"NoEnergy\" }", "Bundles.Welcome", "exactly one")]
    [InlineData("\"PlayerViking\": {}", "\"Player{Hero}\": {}", "Currencies.Player{Hero}", "series")]
    public void AMistakeIsNamedByFileEntryAndField(string right, string wrong, params string[] named)
    {
        string text = ShopTest.CatalogueText.Replace(right, wrong);
        string message = Assert.Throws<PlatformException>(() => Catalogue.Parse(text)).Message;
        Assert.StartsWith("content/tables/Catalogue.json", message);
        Assert.All(named, name => Assert.Contains(name, message));
    }
}
