using System.Diagnostics;
using Blueline.Platform;
using Blueline.Tools;
using Nimbar.Cloud;
using Nimbar.Economy;

namespace Blueline.Bench;

/// <summary>What the services cost the game, with their store on disk.</summary>
static class ServicesSpeed
{
    const int IdleFrames = 10_000, Saves = 100, RecordBytes = 100_000, Purchases = 10_000, Switches = 100;

    static LocalPlatform Platform => LocalPlatform.Current;

    public static void Print()
    {
        using var folder = new TemporaryFolder();
        _ = new World { Strict = true, DataFolder = folder.Path };
        Figure.Print("set-up of the services", Milliseconds(() => CloudServices.ServiceStart(withOrphanedAccount: false)), "ms");

        Frames(IdleFrames);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(IdleFrames);
        long allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        Figure.Print("allocated by an idle pump", allocated / (double)IdleFrames, "bytes");

        double[] saves = [.. Enumerable.Range(1, Saves).Select(i => Milliseconds(() => Ledger.Save(i, RecordBytes))).Order()];
        Figure.Print("saving a record of 100 KB, median", saves[Saves / 2], "ms");
        Figure.Print("saving a record of 100 KB, slowest tenth", saves[Saves * 9 / 10], "ms");

        CountLeaks();
    }

    static void CountLeaks()
    {
        User[] users = [Platform.Machine.Users.Current, Platform.Machine.Users.Add("Second")];
        void Play(int switches, int purchasesEach)
        {
            for (int i = 0; i < switches; i++)
            {
                Platform.Cloud.Steering.SwitchTo(users.First(user => user != Platform.Machine.Users.Current));
                Frames(2);
                for (int purchase = 0; purchase < purchasesEach; purchase++) Purchase();
            }
        }

        // There and back, as each user's ID has a buffer of its own.
        Play(switches: 2, purchasesEach: 1);
        var first = Held();
        Play(Switches, Purchases / Switches);
        var last = Held();
        Figure.Print("live handles after each user's first purchase", first.Handles, "handles");
        Figure.Print($"live handles after {Purchases} purchases and {Switches} switches", last.Handles, "handles");
        Figure.Print("native buffers after the first", first.Buffers, "buffers");
        Figure.Print("native buffers after the last", last.Buffers, "buffers");
        if (last != first) throw new InvalidOperationException("The services leak.");
    }

    /// <summary>Pucks from the store, and with them an item.</summary>
    static void Purchase()
    {
        var pucks = CurrencyCollection.GetCurrency("Pucks").GetInAppPurchase(0)!;
        if (pucks.Price is null || !pucks.Buy()) throw new InvalidOperationException("The store sells nothing.");
        StoreScripts.FillPurse();
        TestStoreQuestion.Answer(buy: true);
        Frames(1);
        var refresh = VirtualItemInfoCollection.GetVirtualItemInfo("StoreRefresh");
        if (!refresh.Buy(InventoryCollection.Root!, overwrite: false, autoEquip: false))
            throw new InvalidOperationException("The pucks did not come.");
    }

    static (int Handles, int Buffers) Held()
    {
        for (int round = 0; round < 2; round++)
        {
            Frames(4);
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        return (Platform.Handles.Live, Platform.Buffers.Live + OwnedBlocks.Live);
    }

    static void Frames(int count)
    {
        for (int i = 0; i < count; i++) World.Current.Step();
    }

    static double Milliseconds(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
