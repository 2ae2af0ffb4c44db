using Blueline.Desktop;
using static Blueline.Engine.UiBuilding;

namespace Blueline.Tests;

public sealed class FinerPicturesTests : UiTest, ITextureMemory
{
    const string Pack = "Sprites/Packs/Gold", Painting = "Sprites/Ladders/pond", Arrow = "Sprites/chevron";

    readonly List<string> released = [];

    bool ITextureMemory.Prepare(Texture texture) => true;
    void ITextureMemory.Read(Texture target, Span<byte> pixels) { }
    void ITextureMemory.Release(Texture texture) => released.Add(texture.Name);

    [Theory]
    [InlineData(Pack, 1, true, false)]
    [InlineData(Pack, 2, true, true)]
    [InlineData(Pack, 2, false, false)]
    [InlineData(Painting, 2, true, true)]
    [InlineData(Arrow, 2, true, false)]
    public void OnlyTheRichClassTakesThemAndOnlyWhereAPictureIsEnlarged(string name, int screens, bool rich, bool finer)
    {
        World.Current.ScreenSize *= screens;
        GraphicsDevice.Current.ShaderDetail = rich ? GraphicsDevice.RichDetail : GraphicsDevice.PlainDetail;
        var picture = Assets.RequireFile<Texture>(name);
        Open(Box("Picture", new Image { Sprite = new(picture) }).Sized(picture.Size * 0.9f));

        var found = new FinerPictures(this).NeededFor(picture, Drawn.AsSpan(0, 3));
        Assert.Equal(finer ? $"{name}.fine" : null, found?.Name);
    }

    [Fact]
    public void APictureThatPulsesAboutTheLimitDoesNotFlicker()
    {
        GraphicsDevice.Current.ShaderDetail = GraphicsDevice.RichDetail;
        var picture = Assets.RequireFile<Texture>(Pack);
        var box = Box("Picture", new Image { Sprite = new(picture) }).Sized(picture.Size * 1.3f);
        Open(box);
        var pictures = new FinerPictures(this);
        Assert.NotNull(pictures.NeededFor(picture, Drawn.AsSpan(0, 3)));
        box.Rect.Scale = new(0.9f);
        Frames();
        Assert.NotNull(pictures.NeededFor(picture, Drawn.AsSpan(0, 3)));
        Seconds(40);
        pictures.FreeOthers();
        Assert.Null(pictures.NeededFor(picture, Drawn.AsSpan(0, 3)));
    }

    [Fact]
    public void OneThatIsNoLongerSeenSoLargeIsFreed()
    {
        GraphicsDevice.Current.ShaderDetail = GraphicsDevice.RichDetail;
        var picture = Assets.RequireFile<Texture>(Pack);
        Open(Box("Picture", new Image { Sprite = new(picture) }).Sized(picture.Size * 2));
        var pictures = new FinerPictures(this);
        for (int round = 0; round < 3; round++)
        {
            pictures.NeededFor(picture, Drawn.AsSpan(0, 3));
            Seconds(20);
            pictures.FreeOthers();
            Assert.Empty(released);
        }
        Seconds(20);
        pictures.FreeOthers();
        pictures.FreeOthers();
        Assert.Equal([$"{Pack}.fine"], released);
    }
}
