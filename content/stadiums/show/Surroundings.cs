namespace Blueline.Content;

/// <summary>What helmets and visors mirror of a stadium.</summary>
static class Surroundings
{
    const int Width = 64, Height = 32, PixelsBetweenLamps = 8, LampRow = 7;

    /// <summary>All the way round and from the roof down: dusk with a ring of lamps, a band in the accent, and the ice.</summary>
    public static Texture Paint(StadiumLook look) => new($"Surroundings of {look.Scene}", Width, Height, pixels =>
    {
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                var color = ColourAt(look, x, y).ToVector() * byte.MaxValue;
                for (int channel = 0; channel < 4; channel++) pixels[(y * Width + x) * 4 + channel] = (byte)color[channel];
            }
    });

    static Color ColourAt(StadiumLook look, int x, int y) => y switch
    {
        LampRow or LampRow + 1 when x % PixelsBetweenLamps < 2 => Color.White,
        Height / 2 - 3 => look.Accent,
        < Height / 2 => look.Dusk,
        _ => Color.Lerp(look.Dusk, look.Ice, 0.4f),
    };
}
