using System.Globalization;
using System.Runtime.InteropServices;

namespace ZazovaZido;

/// <summary>
/// The square picture of a team's numbers and, below them, its surnames, each in the tile of its player's place in the roster.
/// Its alpha is the distance to the letters' edges, from which the kit shader draws them sharp at any size.
/// </summary>
public sealed class KitOverlay(int size, int namePadding, Font font, IReadOnlyList<PlayerData?> players)
{
    public const int kNumbersPerRow = 6, kNamesPerRow = 4, kReferenceSize = 1024;
    public const int kNumberReferenceWidth = 170, kNumberReferenceHeight = 152;
    public const int kNameReferenceWidth = 256, kNameReferenceHeight = 64;

    /// <summary>What the kit shader is told: a player's place in the roster, and the <see cref="Grid"/>.</summary>
    public const string TileProperty = "_OverlayTile", GridProperty = "_OverlayGrid";

    /// <summary>At the reference size, in pixels: the height of the capitals, and their baseline below the tile's top.</summary>
    public const float NumberCapital = 85, NumberBaseline = 118, NameCapital = 32, NameBaseline = 54;

    /// <summary>In capital heights: from clear to opaque, and between two letters.</summary>
    const float Spread = 0.25f, Spacing = 0.06f;

    /// <summary>As shares of the side: a number's width and height, a name's height, and where the names begin.</summary>
    public Vector4 Grid => new Vector4(NumberWidth, NumberHeight, NameHeight, NamesTop) / size;

    int NumberWidth => size / kNumbersPerRow;
    int NumberHeight => NumberWidth * kNumberReferenceHeight / kNumberReferenceWidth;
    int NameWidth => size / kNamesPerRow;
    int NameHeight => NameWidth * kNameReferenceHeight / kNameReferenceWidth;
    int NamesTop => (int)MathF.Ceiling(players.Count / (float)kNumbersPerRow) * NumberHeight;

    public Rect NumberTile(int index) =>
        new(index % kNumbersPerRow * NumberWidth, index / kNumbersPerRow * NumberHeight, NumberWidth, NumberHeight);

    public Rect NameTile(int index) =>
        new(index % kNamesPerRow * NameWidth, NamesTop + index / kNamesPerRow * NameHeight, NameWidth, NameHeight);

    /// <summary>It is painted when it is first drawn, and so never without a window.</summary>
    public Texture ToTexture(string name, Color ink) => new(name, size, size, pixels =>
    {
        var bytes = ink.ToVector() * byte.MaxValue;
        uint clear = BitConverter.ToUInt32([(byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z, 0]);
        MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()).Fill(clear);
        List<Action> writings = [];
        foreach (var (index, player) in players.Index())
        {
            if (player is null) continue;
            string number = player.ShirtNumber.ToString(CultureInfo.InvariantCulture);
            string name = player.LastName.ToUpperInvariant().Replace('ı', 'I');
            writings.Add(Writing(pixels, number, NumberTile(index), NumberCapital, NumberBaseline));
            writings.Add(Writing(pixels, name, NameTile(index), NameCapital, NameBaseline));
        }
        Parallel.Invoke([.. writings]);
    });

    /// <summary>Text that is too long for its tile is squeezed; a tile below the picture's edge is left out.</summary>
    Action Writing(byte[] pixels, string text, Rect tile, float capital, float baseline)
    {
        if (text == "" || tile.Max.Y > size) return () => { };
        var lettering = new Lettering(font, text, Spacing);
        float scale = size / (float)kReferenceSize;
        var stretch = new Vector2(MathF.Min(capital * scale, (tile.Width - 2 * namePadding) / lettering.Width), -capital * scale);
        var origin = new Vector2(tile.Center.X - lettering.Width * stretch.X / 2, tile.Y + baseline * scale);
        return () =>
        {
            for (int y = (int)tile.Y; y < tile.Max.Y; y++)
                for (int x = (int)tile.X; x < tile.Max.X; x++)
                {
                    float depth = lettering.Depth((new Vector2(x + 0.5f, y + 0.5f) - origin) / stretch);
                    pixels[(y * size + x) * 4 + 3] = (byte)(Maths.Clamp01(0.5f + depth / Spread) * byte.MaxValue);
                }
        };
    }
}
