using Blueline.Platform;
using Blueline.Tools;
using Nimbar.Helpers;
using Nimbar.Types;

namespace Blueline.Tests;

public class WrapperTests : WorldTest
{
    [Fact]
    public void ABlobOfEveryKindOfItemOutlastsARestart()
    {
        using var folder = new TemporaryFolder();
        Restart(dataFolder: folder.Path);
        Assert.True(Filled(new("club/summary") { DataFormatVersion = 3 }).WriteToFile());

        Restart(dataFolder: folder.Path);
        var blob = new NBKeyedDataBlob("club/summary");
        Assert.True(blob.ReadFromFile());
        Assert.Equal(
            "NBKeyedDataBlob['a'<byte> = 7, 'b'<integer>=5, 'c'<float>=2, 'd'<NBString>=wide, 'e'<string>=narrow, "
            + "'f'<byte array>=System.Byte[], 'g'<integer array>=System.Int32[], 'h'<unknown type>, ]", blob.ToString());
        Assert.Equal(3, blob.DataFormatVersion);
        Assert.Equal([1, 2], blob.GetItem("f", (byte[]?)null));
        Assert.Equal([-1, 1 << 30], blob.GetItem("h", (NBKeyedDataBlob?)null).GetItem("g", (int[]?)null)!);
    }

    [Fact]
    public void AMissingItemIsItsDefaultAndAProtectedBlobStaysAsItIs()
    {
        var blob = new NBKeyedDataBlob { WriteProtected = true };
        blob.PutItem("a", 1);
        Assert.False(blob.Modified);
        Assert.Equal(9, blob.GetItem("a", 9));
        Assert.Equal([4], blob.GetItem("a", (int[])[4])!);
        Assert.Null(blob.GetItem("a", (byte[]?)null));
        Assert.Null(blob.GetKeyFromIndex(0));
        var fault = Assert.Throws<ArgumentOutOfRangeException>(() => blob.GetKeyFromIndex(1));
        Assert.StartsWith("Value should be in the range 0 - 0 inclusive.", fault.Message);
    }

    [Theory]
    [InlineData("../outside"), InlineData("inside/../../outside"), InlineData(@"..\outside"), InlineData("/outside")]
    public void ABlobsFileCannotLeaveItsFolder(string name)
    {
        using var folder = new TemporaryFolder();
        Restart(dataFolder: Path.Combine(folder.Path, "data"));
        Assert.False(new NBKeyedDataBlob(name).WriteToFile());
        Assert.Empty(Directory.GetFiles(folder.Path, "*outside*", SearchOption.AllDirectories));
    }

    [Fact]
    public void DamagedBytesAreReadAsABlobOrRefused()
    {
        var blob = new KeyedBlob();
        blob.Put("text", "words");
        blob.Put("ints", (int[])[1, 2, 3]);
        blob.Put("blob", blob);
        var random = new Random(1);
        var results = Enumerable.Range(0, 2000).Select(_ =>
        {
            byte[] bytes = blob.ToBytes();
            bytes[random.Next(bytes.Length)] = (byte)random.Next(256);
            return KeyedBlob.FromBytes(bytes);
        }).ToList();
        Assert.Contains(null, results);
    }

    [Fact]
    public void WrappersAreEqualByTheirObjectAndDescribeThemselves()
    {
        var wrapper = Borrow(0x2a);
        Assert.Equal(wrapper, Borrow(0x2a));
        Assert.True(Borrow(0).Equals(null));
        Assert.Equal("Nimbar.Types.NBString<000000000000002a>", wrapper.ToString());
        Assert.Equal("NBString<0x000000000000002A>[ID=coins, Balance=<null>]",
            wrapper.ToStringParams(("ID", "coins"), ("Balance", null)));
        var fault = Assert.Throws<ArgumentException>("id",
            () => Borrow(0).SafeNull(Exceptions.CreateThrowBadIDExceptionAction("id", "coins")));
        Assert.StartsWith("Object with ID coins was not found.", fault.Message);
    }

    [Fact]
    public void ARefreshedCacheKeepsTheWrappersOfWhatIsStillThere()
    {
        var cache = new ObjectFlatCache<NBString>(trackOldCache: true);
        var before = new nint[] { 1, 2, 3 }.Select(ptr => cache.GetOrAddCachedObject(ptr, Borrow)).ToList();
        cache.MarkOldCache();
        foreach (nint ptr in (nint[])[3, 4]) cache.GetOrAddCachedObject(ptr, Borrow);
        cache.PurgeOldCache();
        Assert.Same(before[2], cache.GetCachedObject(3));
        Assert.NotNull(cache.GetCachedObject(4));
        Assert.Null(cache.GetCachedObject(1));
    }

    [Fact]
    public void NothingIsRememberedByKeyButAskedForAgainByIndex()
    {
        var byKey = new ObjectStringDictionaryCache<NBString>();
        byKey.GetOrSetCachedObject("x", _ => null);
        Assert.Null(byKey.GetOrSetCachedObject("x", _ => Borrow(1)));

        var byIndex = new ObjectListCache<NBString>();
        byIndex.GetOrSetCachedObject(5, _ => null);
        var made = byIndex.GetOrSetCachedObject(5, _ => Borrow(1));
        byIndex.RemoveCachedObject(2, shiftCachedObjects: true);
        Assert.NotNull(made);
        Assert.Same(made, byIndex[4]);
        Assert.Equal(5, byIndex.Count);
    }

    static NBString Borrow(nint ptr) => new(ptr, releaseOnFinalize: false);

    static NBKeyedDataBlob Filled(NBKeyedDataBlob blob)
    {
        blob.PutItem("a", (byte)7);
        blob.PutItem("b", 5);
        blob.PutItem("c", 2f);
        blob.PutItem("d", new NBString("wide"));
        blob.PutItem("e", "narrow");
        blob.PutItem("f", (byte[])[1, 2]);
        blob.PutItem("g", (int[])[-1, 1 << 30]);
        blob.PutItem("h", blob);
        return blob;
    }
}
