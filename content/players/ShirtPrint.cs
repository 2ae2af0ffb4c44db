using System.Globalization;

namespace Blueline.Content;

/// <summary>The crest on a shirt's chest, and the name and number on its back and sleeves.</summary>
public static class ShirtPrint
{
    // Name and number stand side by side in one small picture. It holds the distance to the letters' edges, from which the kit
    // shader draws them sharp at any size; the shader knows these proportions too.
    const int NameWidth = 320, NumberWidth = 80, Height = 64, Capital = 40, Baseline = 54;

    /// <summary>The distance in capital heights between clear and opaque.</summary>
    const float Spread = 0.25f;

    // Places are pixels of the kit picture; art/characters/layout.py says what lies there.
    const float KitSize = 1024, CrestSize = 228;

    public static void Apply(Material kit, CharacterDress dress, Texture letters)
    {
        var (ink, edge) = Colours(dress);
        kit.With(KitData.kOverlayTexture, letters).With("_Ink", ink).With("_InkEdge", edge)
            .With("_NameRect", Line(NameWidth, middle: 768, baseline: 166, capital: 38))
            .With("_NumberRect", Line(NumberWidth, middle: 768, baseline: 346, capital: 158))
            .With("_SleeveRect", Line(NumberWidth, middle: 832, baseline: 722, capital: 46));

        bool hasCrest = dress.Crest != "";
        kit.With("_CrestTex", hasCrest ? Assets.RequireFile<Texture>(dress.Crest) : null)
            .With("_CrestRect", new Vector4(hasCrest ? 256 - CrestSize / 2 : KitSize, 128, CrestSize, CrestSize) / KitSize);
    }

    public static Texture Letters(CharacterDress dress) => new($"Shirt {dress.Number}", NameWidth + NumberWidth, Height, pixels =>
    {
        Write(pixels, dress.Name.ToUpperInvariant(), 0, NameWidth);
        Write(pixels, dress.Number?.ToString(CultureInfo.InvariantCulture) ?? "", NameWidth, NumberWidth);
    });

    /// <summary>Where a part of the letters lies on the kit picture: u and v of its corner, its width and height.</summary>
    static Vector4 Line(int width, float middle, float baseline, float capital)
    {
        float scale = capital / Capital;
        return new Vector4(middle - width * scale / 2, baseline - Baseline * scale, width * scale, Height * scale) / KitSize;
    }

    /// <summary>White on a dark shirt; on a light one the second colour, if that is dark enough to be read.</summary>
    static (Color Ink, Color Edge) Colours(CharacterDress dress)
    {
        if (Brightness(dress.Base) < 0.62f) return (Color.White, Color.Lerp(dress.Base, Palette.Night, 0.8f));
        return (Brightness(dress.Second) < 0.45f ? dress.Second : Palette.Night, Color.White);
    }

    static float Brightness(Color colour) => 0.3f * colour.R + 0.59f * colour.G + 0.11f * colour.B;

    /// <summary>Text that is too long for its room is squeezed.</summary>
    static void Write(byte[] pixels, string text, int left, int width)
    {
        var lettering = new Lettering(Style.Typeface, text, spacing: 0.06f);
        float across = MathF.Min(Capital, (width - Capital * Spread - 2) / lettering.Width);
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < width; x++)
            {
                var point = new Vector2((x + 0.5f - width / 2f) / across + lettering.Width / 2, (Baseline - y - 0.5f) / Capital);
                float level = Maths.Clamp01(0.5f + lettering.Depth(point) / Spread);
                pixels[(y * (NameWidth + NumberWidth) + left + x) * 4 + 3] = (byte)(level * 255);
            }
    }
}
