using System.Diagnostics;
using Nimbar.Economy;

namespace Blueline.Bench;

/// <summary>Kills a real process again and again while it buys and saves, and looks at what the next start finds.</summary>
static class Kills
{
    /// <summary>The bench's own argument that makes it the victim.</summary>
    public const string VictimArgument = "--buy-until-killed";

    const string Goods = "PlayerCommon2";
    const int Fortune = 1_000_000_000, RecordBytes = 20_000, LongestLifeMilliseconds = 60;

    /// <summary>What a frame has brought is on the disk when nothing more has come for a frame.</summary>
    const int FramesUntilStored = 4;

    // Every purchase makes the stored inventory longer, so the victim starts afresh now and then.
    const int KillsAFolder = 10;

    static Inventory Root => InventoryCollection.Root!;
    static Currency Cash => CurrencyCollection.GetCurrency("Cash");
    static int Owned => Root.Items.GetVirtualItemCount(Goods);

    public static void Print(int kills = 200)
    {
        var dice = new Dice(1);
        var folders = Directory.CreateTempSubdirectory("blueline");
        int reported = 0;
        for (int kill = 0; kill < kills; kill++)
        {
            string folder = folders.CreateSubdirectory($"{kill / KillsAFolder}").FullName;
            string[] saved = RunAndKill(folder, dice.Range(0, LongestLifeMilliseconds));
            reported += saved.Length;
            if (FaultIn(folder, lastSaved: int.Parse(saved[^1])) is { } fault)
                throw new InvalidOperationException($"After kill {kill + 1}, in {folder}: {fault}");
        }
        folders.Delete(recursive: true);
        Figure.Print("kills that left a whole state", kills, "kills");
        Figure.Print("purchases saved between them", reported, "purchases");
    }

    public static void BuyUntilKilled(string folder)
    {
        var world = new World { Strict = true, DataFolder = folder };
        if (Owned == 0) Cash.AwardCurrency(Fortune - Cash.Balance, applyMultiplier: false);
        var goods = VirtualItemInfoCollection.GetVirtualItemInfo(Goods);
        _ = Ledger.Current;
        while (goods.Buy(Root, overwrite: false, autoEquip: false))
        {
            Ledger.Save(Owned, RecordBytes);
            for (int frame = 0; frame < FramesUntilStored; frame++) world.Step();
            Console.WriteLine(Owned);
        }
    }

    /// <summary>Returns the counts that the victim reported as saved.</summary>
    static string[] RunAndKill(string folder, int lifeMilliseconds)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Kills).Assembly.Location, VictimArgument, folder])
        {
            RedirectStandardOutput = true,
        };
        using var victim = Process.Start(start)!;
        string first = victim.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The victim saved nothing.");
        Thread.Sleep(lifeMilliseconds);
        victim.Kill();
        victim.WaitForExit();
        return [first, .. victim.StandardOutput.ReadToEnd().Split('\n')[..^1]];
    }

    static string? FaultIn(string folder, int lastSaved)
    {
        _ = new World { Strict = true, DataFolder = folder };
        long price = VirtualItemInfoCollection.GetVirtualItemInfo(Goods).PurchaseCurrency.Amount;
        var ledger = Ledger.Current;
        string? fault = Fortune - Cash.Balance != Owned * price ? $"{Owned} items cost {Fortune - Cash.Balance}"
            : !ledger.IsWhole ? "the record is a mixture of two"
            : ledger.Purchases != Owned ? $"the record counts {ledger.Purchases} of {Owned} items"
            : Owned < lastSaved ? $"{lastSaved} items were saved, and {Owned} are left"
            : null;
        // The next victim must have the store to itself.
        Nimbar.PluginInterface.EnsureDestroy();
        return fault;
    }
}
