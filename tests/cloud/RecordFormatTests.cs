using System.Formats.Nrbf;
using System.IO.Compression;
using System.Runtime.Serialization;
using Blueline.Tools;
using Nimbar.Cloud.CloudSaveData;
using static Blueline.Tests.SampleRecord;

namespace Blueline.Tests;

public sealed class RecordFormatTests : WorldTest
{
    // Dictionaries as .NET's own writer of the format stores them, deflated: each with its comparer, the second without pairs.
    const string TwoElsewhere =
        "5VTNSsNAEN6YtI2I75AHCKG/1h5yiqLipRDpJQS6CYMu3Wx0f4T4GL6hiC8hgu6EFDz1pKB0FuZnmR3mm49Z4hBCPq2gRfHQeXHS"
        + "RmmooqTmHErNaqGiCxAgWRmdsfaCymY9zrIuMdWSidswqFRZS86KMFiBVDYtnkZDPGGQGK6NhFiA0ZLyMFiagrPyGpqbegMiLuZz"
        + "OitnJ6PFZArD00UebotfCT0Z/2zt3LMwB10dP6mreypB+pdU3aXsCY7tyxXlBpaUSUVc4vrPu2bS2fMHQznTzbbeevSrA8r9t11N"
        + "fcfwn6nK8gNL1iEqFx1UHkZ/kRLcoQF2SHCR2p5f94Ek78N+InuBtOV0A03vEdE4xO/3kG2KfDvvdgo4if4AowJzj74A";
    const string NoneElsewhere =
        "Y2BkYGD4DwQgGgRYQIyHjMGVxSWpuXrO+Tk5qcklmfl5xXruqXmpRZnJei6ZYIHEosoEo+hoqMLgkqLMvHQdhdzi5PyinMwkHYWw"
        + "1KJioDJbEz0DENRRcC7NKSktSrXNSy0tKUrM0VEIKE3KyUz2Tq0Myc9OzbNNMjdPNE02NTO0NDZJNbCwjNWBGe6ZV2JsRF2zY5mB"
        + "3mSHmsPhnJ9bkFiUWsThkVicEZxZlcrAzMAxCV8gQGnXwtLEnMySSpgBCYY0DZFYDlAUcTLB4grEGIzOBDmOGwA=";

    static SampleRecord Read(byte[] bytes) => RecordReader.Read<SampleRecord>(bytes);

    static byte[] Replace(byte[] bytes, ReadOnlySpan<byte> old, ReadOnlySpan<byte> replacement)
    {
        int at = bytes.AsSpan().IndexOf(old);
        return [.. bytes[..at], .. replacement, .. bytes[(at + old.Length)..]];
    }

    static byte[] Text(string text) => [(byte)text.Length, .. text.Select(letter => (byte)letter)];

    [Fact]
    public void EveryKindOfMemberComesBackAsItWas()
    {
        var written = Full();
        written.Owner = this;
        byte[] bytes = RecordWriter.Write(written);
        var read = Read(bytes);

        Assert.Equal((0.25f, -1.5, 1.99m, ushort.MaxValue, 'é', ""),
            (read.Fatigue, read.Worth, read.Price, read.Stars, read.Initial, read.Name));
        Assert.Equal((written.Played, DateTimeKind.Utc, written.Waited), (read.Played, read.Played.Kind, read.Waited));
        Assert.Equal((4, null, Rarity.Rare, written.Captain), (read.Row, read.NoRow, read.Best, read.Captain));
        Assert.Equal<object?[]>(
            [written.Picture, written.Grid, written.Squad, written.Seen, written.Claimed, written.Pulled, written.Rows],
            [read.Picture, read.Grid, read.Squad, read.Seen, read.Claimed, read.Pulled, read.Rows]);
        Assert.Equal(written.Bosses, read.Bosses);
        Assert.Equal(written.Anything, read.Anything);
        Assert.Null(read.Owner);

        var star = Assert.IsType<SkaterCard>(read.Favourite);
        Assert.Equal((1, Rarity.Rare, "Zoë", 2), (star.Serial, star.Rarity, star.Name, star.Trainer!.Serial));
        Assert.All([read.Cards[0], read.Fixtures![0, 1], read.Phases![0][0], read.Seasons!["winter"][0]],
            card => Assert.Same(star, card));
        Assert.Equal(long.MaxValue, Assert.IsType<Deck>(read.Cards).ExpiryTime);
        Assert.Equal(50, Assert.IsType<PrizeCard<int>>(read.Cards[1]).Prize);
        Assert.Equal(bytes, RecordWriter.Write(read));
    }

    [Fact]
    public void ASeasonOfGenericStagesWithGridsOfFixturesComesBackAsItWas()
    {
        byte[] bytes = RecordWriter.Write(SampleSeason.Played());
        var read = RecordReader.Read<SampleSeason>(bytes);

        var league = Assert.IsType<SampleSeason.League>(read.Stages![0]);
        var side = Assert.IsType<SampleSeason.HockeySide>(league.Grid[1, 0]);
        Assert.Equal((3, true, null), (side.Score, side.InOvertime, league.Table));
        Assert.Empty(Assert.IsType<SampleSeason.League<SampleSeason.Row>>(read.Stages[1]).Grid);
        Assert.Same(side, read.Rounds![0]![0]);
        Assert.Equal([2.5f], Assert.IsType<SampleSeason.LineAverages>(read.Squad!.Averages).Lines!);
        Assert.Equal(bytes, RecordWriter.Write(read));
    }

    [Fact]
    public void TheStreamBearsTheNamesOfTheFormatAndIsPaddedWithZeros()
    {
        byte[] bytes = RecordWriter.Write(new UserStats { Titles = [new() { Season = 4 }] });
        var stream = new MemoryStream(bytes);
        var root = (ClassRecord)NrbfDecoder.Decode(stream, leaveOpen: true);
        Assert.Equal("UserStats, Blueline, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null",
            root.TypeName.AssemblyQualifiedName);
        Assert.Equal("UserStats+LeagueChampionship[]",
            root.GetClassRecord("Titles")!.GetArrayRecord("_items")!.TypeName.FullName);
        Assert.Equal(new byte[bytes.Length - stream.Position], bytes[(int)stream.Position..]);
    }

    [Fact]
    public void AMemberThatAnOlderRecordLacksIsAsInANewOneOrAsItsClassSetsItBeforeReading()
    {
        var sample = Read(Replace(RecordWriter.Write(Full()), "Cards"u8, "Decks"u8));
        Assert.Equal((0, "Zoë"), (sample.Cards.Count, ((SampleRecord.SkaterCard)sample.Favourite!).Name));
        Assert.Equal(0, Read(Replace(RecordWriter.Write(Full()), "Stars"u8, "Moons"u8)).Stars);
        byte[] settings = RecordWriter.Write(new UserSettings { EnableVisualAssist = false, SoundOn = false });
        var older = RecordReader.Read<UserSettings>(Replace(settings, "VisualAssist"u8, "SomethingOld"u8));
        Assert.Equal((true, false), (older.EnableVisualAssist, older.SoundOn));
    }

    [Fact]
    public void ADamagedLetterInAMembersNameCostsNothing() =>
        Assert.Equal(ushort.MaxValue, Read(Replace(RecordWriter.Write(Full()), "Stars"u8, "Sta\0s"u8)).Stars);

    [Theory]
    [InlineData(TwoElsewhere, "a1 b2")]
    [InlineData(NoneElsewhere, "")]
    public void ADictionaryFromAnotherWriterIsReadWithoutItsComparer(string deflated, string expected)
    {
        using var bytes = new MemoryStream();
        new DeflateStream(new MemoryStream(Convert.FromBase64String(deflated)), CompressionMode.Decompress).CopyTo(bytes);
        var read = RecordReader.Read<Dictionary<string, int>>(bytes.ToArray());
        Assert.Equal(expected, string.Join(' ', read.Select(pair => pair.Key + pair.Value)));
    }

    [Fact]
    public void WhatCouldNotBeReadBackIsNotWritten()
    {
        var ownTrainer = new SkaterCard(1);
        ownTrainer.Trainer = ownTrainer;
        var chain = Enumerable.Range(0, 100).Aggregate(new SkaterCard(0), (last, serial) => new(serial) { Trainer = last });
        object[] members =
        [
            ownTrainer, chain, new Unlisted(1), (Rarity)77, new string[1_000_000], (Action)Console.WriteLine, new Version(),
            new Dictionary<string, int>(StringComparer.OrdinalIgnoreCase), new UserStats(), new Stack<int>(),
            Enumerable.Repeat(new string('x', 1 << 20), 100_000).ToArray(),
        ];
        Assert.All(members, member =>
            Assert.Throws<SerializationException>(() => RecordWriter.Write(new SampleRecord { Anything = member })));
    }

    [Theory]
    [InlineData("System.IO.FileInfo", "no type of a record")]
    [InlineData("System.String", "can't be part of a record")]
    [InlineData("Blueline.Tests.RecordFormatTests", "can't be part of a record")]
    public void AForeignTypeIsNeverBuilt(string name, string complaint)
    {
        byte[] bytes = RecordWriter.Write(new SampleRecord { Anything = new SkaterCard(1) });
        byte[] foreign = Replace(bytes, Text(typeof(SkaterCard).FullName!), Text(name));
        Assert.Contains(complaint, Assert.Throws<SerializationException>(() => Read(foreign)).Message);
    }

    [Fact]
    public void ACycleOrAnAbsurdLengthIsRefused()
    {
        const byte Reference = 9, Null = 10, Nulls = 14, ObjectArray = 16, Id = 6;
        byte[] bytes = RecordWriter.Write(new SampleRecord { Anything = new object?[1] });
        byte[] array = [ObjectArray, Id, 0, 0, 0, 1, 0, 0, 0, Null];
        byte[] billion = BitConverter.GetBytes(1_000_000_000);

        byte[] cycle = Replace(bytes, array, [.. array[..^1], Reference, .. array[1..5]]);
        Assert.Contains("refers to itself", Assert.Throws<SerializationException>(() => Read(cycle)).Message);
        byte[] endless = Replace(bytes, array, [.. array[..5], .. billion, Nulls, .. billion]);
        Assert.Contains("elements", Assert.Throws<SerializationException>(() => Read(endless)).Message);
    }

    [Fact]
    public void TenThousandMutatedRecordsAreReadOrRefusedInLittleMemory()
    {
        var dice = new Random(9);
        (byte[] Bytes, Func<byte[], object> Read)[] originals =
        [
            (RecordWriter.Write(Full()), Read),
            (RecordWriter.Write(new UserStats { Titles = [new(), new()] }), RecordReader.Read<UserStats>),
            (RecordWriter.Write(new UserSettings()), RecordReader.Read<UserSettings>),
        ];
        int refused = 0;
        for (int i = 0; i < 10_000; i++)
        {
            var (bytes, read) = originals[i % originals.Length];
            byte[] mutated = Mutate([.. bytes.AsSpan().TrimEnd((byte)0)], dice);
            long before = GC.GetAllocatedBytesForCurrentThread();
            object? accepted = null;
            try { accepted = read(mutated); }
            catch (SerializationException) { refused++; }
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 16 << 20);
            // What is accepted is sound enough to be saved again.
            if (accepted is not null) RecordWriter.Write(accepted);
        }
        Assert.InRange(refused, 3_000, 9_500);
    }

    static byte[] Mutate(byte[] bytes, Random dice)
    {
        int at = dice.Next(bytes.Length - sizeof(int));
        int[] telling = [-1, 0, 1, 3, int.MaxValue, int.MinValue, 1 << 30, 1 << 24];
        return dice.Next(5) switch
        {
            0 => [.. bytes[..at], (byte)dice.Next(256), .. bytes[(at + 1)..]],
            1 => [.. bytes[..at], (byte)dice.Next(20), .. bytes[(at + 1)..]],
            2 => [.. bytes[..at], .. BitConverter.GetBytes(telling[dice.Next(telling.Length)]), .. bytes[(at + sizeof(int))..]],
            3 => [.. bytes[..at], .. bytes[dice.Next(bytes.Length)..]],
            _ => bytes[..at],
        };
    }
}
