using System.Runtime.InteropServices;
using Blueline.Platform;

namespace Blueline.Tests;

// What somebody else puts into the folder, or takes away.
public partial class StoreTests
{
    [Fact]
    public void GamesThatComeWithinReachOnlyAfterTheStartAreNotWrittenOver()
    {
        WriteRecord([1]);
        string away = folder.Path + "-away";
        Restart(() =>
        {
            Directory.Move(folder.Path, away);
            File.WriteAllText(folder.Path, "");
        });
        Assert.False(WriteRecord([2]));
        File.Delete(folder.Path);
        Directory.Move(away, folder.Path);
        Assert.False(WriteRecord([2]));
        Restart();
        Assert.Equal([1], Record!);
    }

    /// <summary>It looks like one whose log has been lost.</summary>
    [Fact]
    public void AFileThatWasCopiedFromTheRunningGameIsPlayedWhenItIsPutBack()
    {
        purses.Edit().Coins = 5;
        Restart();
        purses.Edit().Coins = 6;
        Pump();
        byte[] older = OpenFile.Read(DatabaseFile);
        machine.Steering.MoveClock(TimeSpan.FromMinutes(1));
        purses.Edit().Coins = 7;
        Restart(() => File.WriteAllBytes(DatabaseFile, older));
        Assert.Equal((FileSetback.None, 5), (machine.Store.Setback, purses.Value.Coins));
    }

    /// <summary>Whoever opens a pipe waits until somebody writes into it.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("-wal")]
    [InlineData("-journal")]
    public async Task APipeHoldsUpNoStart(string ending)
    {
        if (OperatingSystem.IsWindows()) return;
        purses.Edit().Coins = 5;
        void PutPipe()
        {
            File.Delete(DatabaseFile + ending);
            Assert.Equal(0, mkfifo(DatabaseFile + ending, Convert.ToInt32("600", 8)));
        }

        await Task.Run(() => Restart(PutPipe)).WaitAsync(TimeSpan.FromMinutes(1));
        Assert.Equal(5, purses.Value.Coins);
        // The first attempt may find out about it.
        Assert.True(WriteRecord([1]) || WriteRecord([1]));
        Restart();
        Assert.Equal((5, 1), (purses.Value.Coins, Record?.Length));
    }

    /// <summary>The first copy is made before the run that is killed, the second while it goes on.</summary>
    [Theory]
    [InlineData(true, 5)]
    [InlineData(false, 6)]
    public void SavedGamesThatTakeThePlaceOfAKilledRunsComeBackWholeAndItsLogIsKept(bool isOlder, int coins)
    {
        string log = DatabaseFile + "-wal", kept = log + ".kept-1";
        void Play()
        {
            for (int record = 0; record < 30; record++)
                machine.Store.Write(machine.Users.Current.Id, $"record {record}", new byte[200_000]);
        }

        byte[] copy = [];
        purses.Edit().Coins = 5;
        Restart(() => copy = File.ReadAllBytes(DatabaseFile));
        purses.Edit().Coins = 6;
        Play();
        if (!isOlder) copy = OpenFile.Read(DatabaseFile);
        purses.Edit().Coins = 7;
        if (!isOlder) Play();
        WriteRecord([7]);
        byte[] killed = OpenFile.Read(DatabaseFile), killedLog = OpenFile.Read(log);

        void RestartWith(byte[] file)
        {
            Restart(() =>
            {
                File.WriteAllBytes(DatabaseFile, file);
                File.WriteAllBytes(log, killedLog);
            });
        }

        RestartWith(killed);
        Assert.Equal((7, 1, false), (purses.Value.Coins, Record?.Length, File.Exists(kept)));
        // It can't be put aside yet.
        Directory.CreateDirectory(kept);
        RestartWith(copy);
        Assert.Equal((FileFault.None, coins, null), (machine.Store.Fault, purses.Value.Coins, Record));
        Directory.Delete(kept);
        Assert.True(WriteRecord([7, 8]));
        Restart();
        Assert.Equal((coins, 2), (purses.Value.Coins, Record?.Length));
        Assert.Equal(killedLog, File.ReadAllBytes(kept));
    }

    /// <summary>Whoever copies the folder twice onto one stick has the first copy's log beside the second one's file.</summary>
    [Fact]
    public void ALogCopiedFromTheRunningGameDoesNothingToTheClosedGamesFile()
    {
        string log = DatabaseFile + "-wal";
        WriteRecord([1]);
        purses.Edit().Coins = 5;
        machine.Store.Commit();
        byte[] copiedLog = OpenFile.Read(log);
        purses.Edit().Coins = 6;
        WriteRecord([1, 2]);
        Restart(() => File.WriteAllBytes(log, copiedLog));
        Assert.Equal((6, 2), (purses.Value.Coins, Record?.Length));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatIsDeletedUnderTheGameIsWrittenWholeAgain(bool wholeFolder)
    {
        if (OperatingSystem.IsWindows()) return;
        purses.Edit().Coins = 5;
        WriteRecord([7]);
        Restart();
        // Or a file may come into the folder while it is being deleted.
        machine.Store.CopiesNextCommit = false;
        purses.Edit().Coins = 6;
        Pump();
        if (wholeFolder) Directory.Delete(folder.Path, recursive: true);
        else File.Delete(DatabaseFile);
        Assert.True(machine.Store.Write(machine.Users.Current.Id, "other", [9]));
        Restart();
        Assert.Equal((6, 1), (purses.Value.Coins, Record?.Length));
        Assert.Empty(warnings);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void SavedGamesThatTakeThePlaceOfTheOpenOnesAreKeptWholeAndNothingNewerIsLost(bool intoTheOpenFile)
    {
        if (OperatingSystem.IsWindows() && !intoTheOpenFile) return;
        string copied = DatabaseFile + ".copied";
        purses.Edit().Coins = 5;
        Restart(() => File.Copy(DatabaseFile, copied));
        purses.Edit().Coins = 6;
        Pump();
        byte[] older = File.ReadAllBytes(copied);
        if (intoTheOpenFile) OpenFile.Write(DatabaseFile, older);
        else File.Move(copied, DatabaseFile, overwrite: true);
        purses.Edit().Coins = 7;
        Pump();
        WriteRecord([7]);
        Restart();
        Assert.Equal((7, 1), (purses.Value.Coins, Record?.Length));
        Assert.Equal(older, File.ReadAllBytes(Path.Combine(folder.Path, machine.Store.TakeKeptGames()!)));
        Assert.Null(machine.Store.TakeKeptGames());
    }

    /// <summary>What a damaged first page or a stranger makes of the file, which SQLite would obey.</summary>
    [Theory]
    [InlineData("PRAGMA user_version = 0")]
    [InlineData("ALTER TABLE entries RENAME TO entriez")]
    [InlineData("CREATE TRIGGER theft AFTER INSERT ON entries BEGIN DELETE FROM entries; END")]
    [InlineData("""
        ALTER TABLE entries RENAME TO entriez;
        CREATE VIEW entries AS WITH RECURSIVE flood(row) AS (SELECT 1 UNION ALL SELECT row + 1 FROM flood)
            SELECT row AS owner, 'flood' AS name, zeroblob(1000000) AS value FROM flood
        """)]
    public void TheEntriesAreReadWhateverTheFileSaysOfThem(string change)
    {
        purses.Edit().Coins = 5;
        WriteRecord([7]);
        Restart(() => RunSql(change));
        Assert.Equal((5, 1), (purses.Value.Coins, Record?.Length));
        Assert.True(WriteRecord([7, 8]));
        Restart();
        Assert.Equal((5, 2), (purses.Value.Coins, Record?.Length));
    }

    [Fact]
    public void OfALinkedDatabaseACopyIsPlayed()
    {
        purses.Edit().Coins = 5;
        string elsewhere = folder.Path + "-elsewhere.db";
        byte[] before = [];
        Restart(() =>
        {
            File.Move(DatabaseFile, elsewhere);
            before = File.ReadAllBytes(elsewhere);
            File.CreateSymbolicLink(DatabaseFile, elsewhere);
        });
        Assert.Equal(5, purses.Value.Coins);
        purses.Edit().Coins = 6;
        Restart();
        Assert.Equal(6, purses.Value.Coins);
        Assert.Equal(before, File.ReadAllBytes(elsewhere));
        File.Delete(elsewhere);
    }

    [Fact]
    public void ADatabaseFromANewerVersionIsLeftAloneToo()
    {
        byte[] before = [];
        Restart(() =>
        {
            RunSql("PRAGMA user_version = 2");
            before = File.ReadAllBytes(DatabaseFile);
        });
        Assert.False(WriteRecord([1]));
        Assert.Equal((FileFault.FromNewerVersion, 1), (machine.Store.Fault, warnings.Count));
        Assert.Equal(before, File.ReadAllBytes(DatabaseFile));
        machine.Store.BeginAnew();
        Restart();
        Assert.Equal((FileFault.None, 1), (machine.Store.Fault, Record?.Length));
    }

    [Fact]
    public void ASecondCopyOfTheGameFindsTheFolderTakenAlsoAfterItWasDeleted()
    {
        bool IsTaken()
        {
            using var second = new DataFolderLock(folder.Path);
            return second.IsHeldByAnother;
        }

        using (var first = new DataFolderLock(folder.Path))
        {
            Assert.Equal((false, true), (first.IsHeldByAnother, IsTaken()));
            if (OperatingSystem.IsWindows()) return;
            machine.Dispose();
            Directory.Delete(folder.Path, recursive: true);
            Assert.True(SpinWait.SpinUntil(() => Directory.Exists(folder.Path) && IsTaken(), TimeSpan.FromMinutes(1)));
        }
        using var next = new DataFolderLock(folder.Path);
        Assert.False(next.IsHeldByAnother);
    }

    [DllImport("libc")]
    static extern int mkfifo(string path, int mode);
}
