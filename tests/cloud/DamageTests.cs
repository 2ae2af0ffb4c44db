using Blueline.Platform;
using Nimbar.Cloud;
using static Blueline.Platform.Cloud.IdentityProvider;

namespace Blueline.Tests;

/// <summary>A byte of the saved games has changed on the disk.</summary>
public sealed class DamageTests : CloudTest
{
    const int Header = 100, Elsewhere = 50;

    static readonly string[] Players = ["Ann", "Ben"];

    [Fact]
    public void NoDamagedByteStopsTheGameOrPartsAPlayerFromHisCareerUnheard()
    {
        using var folder = new TemporaryFolder();
        string database = Path.Combine(folder.Path, Platform.Store.FileName);
        Start(folder);
        foreach (string player in Players)
        {
            LogIn(player);
            for (int match = 0; match < player[0]; match++) UserStatsAccessor.MatchCompleted(won: true);
        }
        Nimbar.PluginInterface.EnsureDestroy();
        byte[] whole = File.ReadAllBytes(database);
        int[] written = [.. Enumerable.Range(Header, whole.Length - Header).Where(at => whole[at] != 0)];

        var random = new Random(1);
        int[] places = [.. Enumerable.Range(0, Header).Where(at => at % 3 == 0), .. random.GetItems(written, Elsewhere)];
        foreach (int place in places)
        {
            byte[] damaged = [.. whole];
            damaged[place] ^= (byte)(place < Header ? 0xFF : random.Next(1, 256));
            File.WriteAllBytes(database, damaged);
            Start(folder);
            Assert.Equal((place, FileFault.None, true), (place, Machine.Store.Fault, Machine.Store.SaveNow()));

            var accounts = Cloud.TestAccounts;
            string[] names = [.. Enumerable.Range(0, accounts.CountKnown(Apple)).Select(index => accounts.KnownName(Apple, index)!)];
            var careers = names.Select(FiguresOf).ToArray();
            int unheard = Players.Count(player => !careers.Any(career => career.Contains(player[0])));
            while (SavesFile.TakeLost() is not null) unheard--;
            Assert.True(unheard <= 0, $"Byte {place} costs a career.");
        }
    }

    void Start(TemporaryFolder folder)
    {
        Restart(dataFolder: folder.Path);
        World.Current.Strict = false;
        StartService();
    }

    /// <summary>They are all the same, of which one may be damaged.</summary>
    static int[] FiguresOf(string account)
    {
        LogIn(account);
        return [UserStatsAccessor.MatchesCompleted, UserStatsAccessor.MatchesWon];
    }
}
