namespace Blueline.Platform.Economy;

/// <summary>The economy of the current user: what the catalogue offers, and what he has of it.</summary>
public sealed class Shop
{
    readonly Clock clock;
    readonly PerUser<Belongings> belongings;

    public Shop(LocalPlatform platform)
    {
        var catalogue = Tables.Read(platform.Setup, Catalogue.TableName, Catalogue.Parse);
        var machine = platform.Machine;
        clock = machine.Clock;
        belongings = machine.PerUser("belongings", EconomyJson.Default.Belongings);
        Events = platform.Events;
        Now = clock.Now;

        // Each of these finds by name what those before it hold.
        Wallet = new(this, catalogue);
        Items = new(this, catalogue);
        Stock = new(this, catalogue);
        FeatureAccesses = new(this, catalogue);
        Experience = new(this, catalogue);
        Rewards = new(this, catalogue);
        FlashSales = new(this, catalogue);
        TestStore = new(this, machine, catalogue);
        Tuning = new(machine, catalogue);

        machine.Users.Switched += Open;
        Open();
    }

    public Wallet Wallet { get; }
    public ItemDefinitions Items { get; }
    public Stock Stock { get; }
    public FeatureAccesses FeatureAccesses { get; }
    public Experience Experience { get; }
    public Rewards Rewards { get; }
    public FlashSales FlashSales { get; }
    public TestStore TestStore { get; }
    public Tuning Tuning { get; }

    /// <summary>The time of the last <see cref="Update"/>, so that all answers of one frame agree.</summary>
    internal long Now { get; private set; }
    internal PlatformEvents Events { get; }
    internal Belongings Belongings => belongings.Value;

    /// <summary>Lets happen what the clock has brought: regeneration, deliveries, and the end of what was timed.</summary>
    public void Update()
    {
        long now = clock.Now;
        if (now == Now) return;
        Now = now;
        CatchUp();
    }

    /// <summary>Whoever changes the belongings asks for them here, so that they go into the next transaction.</summary>
    internal Belongings Edit() => belongings.Edit();

    /// <summary>Currencies, inventories and slots stay the same objects for every user; only their contents change.</summary>
    void Open()
    {
        Stock.Load();
        CatchUp();
    }

    void CatchUp()
    {
        foreach (var currency in Wallet.All) currency.Regenerate();
        Stock.PassTime();
    }
}
