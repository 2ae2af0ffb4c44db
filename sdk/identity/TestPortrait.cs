namespace Nimbar.Identity;

/// <summary>Draws the face of a test account, which is the same every time.</summary>
static class TestPortrait
{
    public const int LongestSide = 1024;

    static readonly Color[] Walls = [Color.Hex("2F8FE0"), Color.Hex("E0662F"), Color.Hex("3FA36B"), Color.Hex("8A5BD1"),
        Color.Hex("D9A520"), Color.Hex("C9406A"), Color.Hex("2BA6A6")];
    static readonly Color[] Skins = [Color.Hex("F6CFA8"), Color.Hex("E0A878"), Color.Hex("A86E45"), Color.Hex("6E4630")];
    static readonly Color[] Hairs =
        [Color.Hex("2A1D18"), Color.Hex("7A4424"), Color.Hex("E3B655"), Color.Hex("B5442A"), Color.Hex("D9DDE3")];
    static readonly Color Shirt = Color.Hex("F3F7FB"), Ink = Color.Hex("1C2530");

    /// <summary>A PNG file.</summary>
    public static byte[] Draw(string accountID, int width, int height)
    {
        int looks = accountID.Aggregate(0, (sum, letter) => (sum * 31 + letter) % 100_003);
        Color wall = Walls[looks % Walls.Length], skin = Skins[looks % Skins.Length], hair = Hairs[looks % Hairs.Length];
        var pixels = new byte[width * height * 4];
        for (int i = 0; i < width * height; i++)
        {
            // A part of the picture, from its top left corner.
            var point = new Vector2((i % width + 0.5f) / width, (i / width + 0.5f) / height);
            float edge = 1f / Math.Min(width, height);
            var color = wall;
            Paint(Shirt, Distance(point, 0.5f, 1.1f, 0.36f));
            Paint(hair, Distance(point, 0.5f, 0.4f, 0.26f));
            Paint(skin, Distance(point, 0.5f, 0.48f, 0.22f));
            Paint(Ink, Distance(point, 0.42f, 0.45f, 0.028f));
            Paint(Ink, Distance(point, 0.58f, 0.45f, 0.028f));

            // The lower part of a ring smiles.
            Paint(Ink, Math.Max(Math.Abs(Distance(point, 0.5f, 0.5f, 0.1f)) - 0.012f, 0.55f - point.Y));
            (pixels[i * 4], pixels[i * 4 + 1]) = (Byte(color.R), Byte(color.G));
            (pixels[i * 4 + 2], pixels[i * 4 + 3]) = (Byte(color.B), byte.MaxValue);

            void Paint(Color paint, float outside) => color = Color.Lerp(color, paint, 0.5f - outside / edge);
        }
        return Png.Encode(width, height, pixels);
    }

    static float Distance(Vector2 point, float x, float y, float radius) => Vector2.Distance(point, new(x, y)) - radius;
    static byte Byte(float channel) => (byte)MathF.Round(channel * byte.MaxValue);
}
