namespace Blueline.Tests;

public sealed class PngTests : WorldTest
{
    [Fact]
    public void APictureFileIsReadBackAndComesThroughWritingAndReadingUnchanged()
    {
        var logo = Assets.RequireFile<Texture>("Sprites/logo");
        byte[] pixels = logo.ReadBack().Pixels;
        Assert.Equal(0, pixels[3]);
        Assert.Equal(255, pixels[(logo.Height / 2 * logo.Width + logo.Width / 2) * 4 + 3]);
        Assert.Equal(pixels, Texture.FromPicture("Copy", logo.ToPng())!.Pixels);
    }

    /// <summary>Another program wrote these: five by three pixels that run through four greys.</summary>
    [Theory]
    [InlineData( // grey, 2 bits
        "iVBORw0KGgoAAAANSUhEUgAAAAUAAAADAgAAAAA07YKFAAAAEUlEQVQI12OQZmDY2MAgzQAABowBaEwo5TIAAAAASUVORK5CYII=")]
    [InlineData( // palette, interlaced
        "iVBORw0KGgoAAAANSUhEUgAAAAUAAAADBAMAAAHeH+hdAAAADFBMVEUAAABVVVWqqqr////Bf2LRAAAAFklEQVQI12NgAAIFBiYG"
        + "BmEgVGZUAAADFACN0GnSLQAAAABJRU5ErkJggg==")]
    [InlineData( // grey and alpha
        "iVBORw0KGgoAAAANSUhEUgAAAAUAAAADCAQAAADxPw1zAAAAHUlEQVQI12Ng+B/6f9X///8Z/jNAqND/q/4zIEQBXtAVllCAPBIA"
        + "AAAASUVORK5CYII=")]
    [InlineData( // colour, 16 bits
        "iVBORw0KGgoAAAANSUhEUgAAAAUAAAADEAIAAACExI7sAAAAKUlEQVQI133LsQkAMQCFUJd0SZf8V6QJBK59KACgqlW1bdtxXrpT"
        + "/u8PJZon2ZjIqdAAAAAASUVORK5CYII=")]
    public void EveryFormOfTheFormatIsRead(string file)
    {
        var greys = Enumerable.Range(0, 15).Select(i => (byte)((i % 5 + i / 5 * 2) % 4 * 85));
        Assert.Equal(greys.SelectMany(grey => (byte[])[grey, grey, grey, 255]),
            Texture.FromPicture("Sample", Convert.FromBase64String(file))!.Pixels);
    }

    [Fact]
    public void BytesThatAreNoSoundPictureGiveNone()
    {
        const int HeaderEnd = 33;
        byte[] small = Png.Encode(2, 2, new byte[16]), tall = Png.Encode(2, 3, new byte[24]);
        byte[] tooFewRows = [.. tall[..HeaderEnd], .. small[HeaderEnd..]];
        byte[] tooLarge = Png.Encode(100_000, 1, new byte[400_000]);
        byte[] headless = [.. small[..8], .. small[HeaderEnd..]];
        byte[] packedWithADictionary = Convert.FromBase64String(
            "iVBORw0KGgoAAAANSUhEUgAAAAkAAAAHCAYAAADam2dgAAAADUlEQVR4IGNkZOcTlSEAGP8wY2WqCQAAAABJRU5ErkJggg==");
        byte[][] files =
            [[], [.. "<html>404</html>"u8], small[..^5], headless, tooFewRows, tooLarge, packedWithADictionary];
        Assert.All(files, file => Assert.Null(Texture.FromPicture("Download", file)));
    }
}
