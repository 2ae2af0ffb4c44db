using Blueline.Tools;

namespace Blueline.Tests;

public class BrokenContentTests : WorldTest
{
    [Theory]
    [InlineData("Sprites/logo.png", false)]
    [InlineData("Sprites/logo.png", true)]
    [InlineData("Sounds/wipe.ogg", false)]
    [InlineData("Fonts/LilitaOne.ttf", false)]
    [InlineData("Models/Stadium/puck.glb", false)]
    [InlineData("Moves/goalie.glb", false)]
    public void AFileThatIsCutShortOrAlteredIsNamedWhenItIsLoaded(string file, bool altered)
    {
        using var folder = new TemporaryFolder();
        byte[] bytes = File.ReadAllBytes(Path.Combine(Assets.ContentFolder, "assets", file));
        if (altered) bytes[bytes.Length / 2] ^= 1;
        string name = Path.Combine(folder.Path, "broken");
        File.WriteAllBytes(name + Path.GetExtension(file), altered ? bytes : bytes[..^100]);

        var fault = Assert.Throws<ContentException>(() => file.Split('/')[0] switch
        {
            "Sprites" => new Sprite(name),
            "Sounds" => Assets.LoadFile<AudioClip>(name),
            "Fonts" => Assets.LoadFile<Font>(name),
            "Models" => Assets.LoadFile<Model>(name),
            _ => (object?)Assets.LoadFile<ClipSet>(name),
        });
        Assert.Contains($"broken{Path.GetExtension(file)} is damaged", fault.Message);
    }

    [Fact]
    public void AHiddenScreensMissingPictureEndsTheRunWhenItsSceneIsLoaded()
    {
        World.Current.Strict = false;
        Assets.AddScene("Stadium", () => [UiBuilding.Box("Pause", new Image { Sprite = new("Sprites/none") }).Inactive()]);
        World.Current.Scenes.Load("Stadium");
        Assert.Contains("Sprites/none.png is missing", Assert.Throws<ContentException>(() => Frames()).Message);
        Assert.Empty(Logged);
    }
}
