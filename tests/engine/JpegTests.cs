namespace Blueline.Tests;

public sealed class JpegTests : WorldTest
{
    const int Width = 20, Height = 12;

    /// <summary>Another program wrote these: red rises to the right, green downwards, and blue stays in the middle.</summary>
    const string CoarseColoursWithRestarts =
        "/9j/2wBDAAYEBQYFBAYGBQYHBwYIChAKCgkJChQODwwQFxQYGBcUFhYaHSUfGhsjHBYWICwgIyYnKSopGR8tMC0oMCUoKSj/2wBDAQcHBwoIChMKChMo"
        + "GhYaKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCj/wAARCAAMABQDASIAAhEBAxEB/8QAFwAAAwEAAAAAAAAA"
        + "AAAAAAAAAAYHBP/EAB8QAAECBwEBAAAAAAAAAAAAAAAFIwEDBAYhIqExE//EABYBAQEBAAAAAAAAAAAAAAAAAAUDBv/EABwRAAICAgMAAAAAAAAAAAAA"
        + "AAADAQUEBhESIf/dAAQAAf/aAAwDAQACEQMRAD8Al6fanjfBnT7U8b4UNPTqbGgzJ6dTY0K5d2wGoNib4f/QzSLUbg3wC1SE6m+cNACpu2cmzXsTesH/"
        + "2Q==",
        InEverFinerScans =
        "/9j/2wBDAAYEBQYFBAYGBQYHBwYIChAKCgkJChQODwwQFxQYGBcUFhYaHSUfGhsjHBYWICwgIyYnKSopGR8tMC0oMCUoKSj/2wBDAQcHBwoIChMKChMo"
        + "GhYaKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCgoKCj/wgARCAAMABQDASEAAhEBAxEB/8QAFgABAQEAAAAAAAAA"
        + "AAAAAAAABQAG/8QAFwEBAQEBAAAAAAAAAAAAAAAABAYCB//aAAwDAQACEAMQAAABy6btoQ6ZJMXOEIVN/8QAGhAAAgMBAQAAAAAAAAAAAAAAAAMBAgQR"
        + "If/aAAgBAQABBQJeUXlIy+LXUWupC68//8QAGhEAAgMBAQAAAAAAAAAAAAAAAAQBAgMRIf/aAAgBAwEBPwFBshvwQ0sRpbh//8QAGhEAAgIDAAAAAAAA"
        + "AAAAAAAAAAECAwQSFP/aAAgBAgEBPwG3IOgtmzdn/8QAFhABAQEAAAAAAAAAAAAAAAAAMQAg/9oACAEBAAY/AiIx/8QAFxABAQEBAAAAAAAAAAAAAAAA"
        + "AFEQQf/aAAgBAQABPyHUsgQOQ//aAAwDAQACAAMAAAAQbB//xAAXEQEBAQEAAAAAAAAAAAAAAAAhABEx/9oACAEDAQE/EOTEYzZjf//EABoRAAICAwAA"
        + "AAAAAAAAAAAAAAABETEhUWH/2gAIAQIBAT8Q7jzs2xz2f//EABgQAQADAQAAAAAAAAAAAAAAAAAhMcER/9oACAEBAAE/EKcKcI2ENhvOf//Z";

    [Theory, InlineData(CoarseColoursWithRestarts), InlineData(InEverFinerScans)]
    public void PhotographsAreRead(string file)
    {
        const int Loss = 22;
        var picture = Texture.FromPicture("Photograph", Convert.FromBase64String(file))!;
        Assert.Equal(new Vector2(Width, Height), picture.Size);
        for (int i = 0; i < Width * Height; i++)
        {
            int[] expected = [i % Width * 12, i / Width * 20, 128, 255];
            for (int channel = 0; channel < 4; channel++)
                Assert.InRange(picture.Pixels[i * 4 + channel] - expected[channel], -Loss, Loss);
        }
    }

    [Fact]
    public void DamagedOrTooLargeOnesGiveNoneAndNothingWorse()
    {
        foreach (string sample in new[] { CoarseColoursWithRestarts, InEverFinerScans })
        {
            byte[] file = Convert.FromBase64String(sample);
            Assert.Null(Texture.FromPicture("Large", file, longestSide: Width - 1));
            for (int length = 0; length < file.Length; length++)
                Assert.Null(Texture.FromPicture("Cut short", file.AsSpan(..length)));
            for (int i = 0; i < file.Length; i++)
            {
                byte[] damaged = [.. file];
                damaged[i] ^= 0x55;
                Texture.FromPicture("Damaged", damaged, longestSide: 1000);
            }
        }
    }
}
