using Blueline.Platform;
using Nimbar.Cloud;
using static Blueline.Platform.Cloud.IdentityProvider;

namespace Blueline.Tests;

/// <summary>A byte or a page of the saved games has changed on the disk.</summary>
public sealed class DamageTests : CloudTest
{
    const int Header = 100, Elsewhere = 50;

    static readonly string[] Players = ["Ann", "Ben"];

    byte[] copy = [];

    string Database => Path.Combine(Folder.Path, Platform.Store.FileName);

    [Fact]
    public void NoDamagedByteCostsAPlayerAnything()
    {
        byte[] whole = PlayCareers(out _);
        int[] written = [.. Enumerable.Range(Header, whole.Length - Header).Where(at => whole[at] != 0)];

        var random = new Random(1);
        int[] places = [.. Enumerable.Range(0, Header).Where(at => at % 3 == 0), .. random.GetItems(written, Elsewhere)];
        foreach (int place in places)
        {
            byte[] damaged = [.. whole];
            damaged[place] ^= (byte)(place < Header ? 0xFF : random.Next(1, 256));
            Start(damaged);
            Assert.Equal((place, FileFault.None, true), (place, Machine.Store.Fault, Machine.Store.SaveNow()));

            foreach (string player in Players)
            {
                LogIn(player, Facebook);
                int matches = player[0];
                Assert.Equal((place, matches, matches), (place, UserStatsAccessor.MatchesCompleted, UserStatsAccessor.MatchesWon));
            }
        }
    }

    [Fact]
    public void WhoeverSignsInFirstAfterADamagedPageGetsHisOwnGame()
    {
        const int PageSize = 4096;
        byte[] whole = PlayCareers(out var games);
        for (int page = 0; page < whole.Length / PageSize; page++)
        {
            byte[] damaged = [.. whole];
            damaged.AsSpan(page * PageSize, PageSize).Clear();
            foreach (string player in Players)
            {
                Start(damaged);
                LogIn(player, Facebook);
                Assert.Equal((page, games[player]), (page, Machine.Users.Current.Id));
            }
        }
    }

    /// <summary>Gives the file, and whose game has which ID.</summary>
    byte[] PlayCareers(out Dictionary<string, string> games)
    {
        games = [];
        Start([]);
        foreach (string player in Players)
        {
            LogIn(player, Facebook);
            games[player] = Machine.Users.Current.Id;
            for (int match = 0; match < player[0]; match++) UserStatsAccessor.MatchCompleted(won: true);
            // With these, no page has everything.
            for (int record = 0; record < 5; record++) Machine.Store.Write(games[player], $"record {record}", new byte[3000]);
        }
        Nimbar.PluginInterface.EnsureDestroy();
        copy = File.ReadAllBytes(Database + ".copy");
        return File.ReadAllBytes(Database);
    }

    void Start(byte[] file)
    {
        Nimbar.PluginInterface.EnsureDestroy();
        File.WriteAllBytes(Database, file);
        File.WriteAllBytes(Database + ".copy", copy);
        Restart(dataFolder: Folder.Path);
        World.Current.Strict = false;
        StartService();
    }
}
