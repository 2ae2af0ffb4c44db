namespace Blueline.Platform;

/// <summary>An image whose pixels each hold the bytes red, green, blue and alpha, top row first.</summary>
public sealed record Picture(int Width, int Height, int[] Pixels)
{
    [Export("nbImage_getData")]
    internal int[] Read(out int width, out int height)
    {
        width = Width;
        height = Height;
        return Pixels;
    }
}
