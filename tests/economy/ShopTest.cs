using Nimbar.Economy;
using Catalogue = Blueline.Platform.Economy.Catalogue;

namespace Blueline.Tests;

/// <summary>A fresh player with the sample catalogue and a clock that moves only when it is told to.</summary>
public abstract class ShopTest : WorldTest
{
    protected readonly List<string> Heard = [];

    protected ShopTest() => Start();

    public static string CatalogueText => File.ReadAllText(Path.Combine(SampleFolder, "tables", "Catalogue.json"));
    public static Catalogue Catalogue => Catalogue.Parse(CatalogueText);

    static string SampleFolder => Path.Combine(Assets.ContentFolder, "..", "tests", "economy", "sample");

    protected static Platform.Steering Steering => Composition.Platform.Machine.Steering;
    protected static Inventory Root => InventoryCollection.Root!;
    protected static Currency Cash => CurrencyCollection.GetCurrency("Cash");
    protected static Currency Pucks => CurrencyCollection.GetCurrency("Pucks");
    protected static Currency Energy => CurrencyCollection.GetCurrency("Energy");

    protected static VirtualItemInfo Info(string id) => VirtualItemInfoCollection.GetVirtualItemInfo(id);

    protected static VirtualItem Give(string id, Inventory? into = null, bool equip = false)
    {
        Assert.True(Info(id).Gift(out var item, into ?? Root, overwrite: false, equip, overrideDependency: false));
        return item!;
    }

    protected static void Wait(int seconds)
    {
        Steering.MoveClock(TimeSpan.FromSeconds(seconds));
        Frames();
    }

    protected void Start(string? dataFolder = null)
    {
        Restart(dataFolder: dataFolder, servicesFolder: SampleFolder);
        Steering.StopClock();
        Frames();
        var items = VirtualItem.Events;
        Note(items.OnGranted, "granted");
        Note(items.OnEquip, "equipped");
        Note(items.OnUnequip, "unequipped");
        Note(items.OnBurn, "burnt");
        Note(items.OnDelivered, "delivered");
        Note(items.OnConsume, "consumed");
        Currency.Events.OnBalanceChange.Add(this, (currency, before, now) => Heard.Add($"{currency!.ID} {before}>{now}"));
    }

    /// <summary>Closes the game, lets time pass, and opens it again.</summary>
    protected void Reopen(string dataFolder, int secondsLater)
    {
        Steering.MoveClock(TimeSpan.FromSeconds(secondsLater));
        World.Current.Quit();
        Start(dataFolder);
    }

    /// <summary>What is heard in the next frame, and nothing before it.</summary>
    protected void AssertHeard(params string[] expected)
    {
        Frames();
        Assert.Equal(expected, Heard);
        Heard.Clear();
    }

    protected void ForgetHeard()
    {
        Frames();
        Heard.Clear();
    }

    void Note(Event<VirtualItem?> raised, string what) => raised.Add(this, item => Heard.Add($"{item!.Info!.ID} {what}"));
}
