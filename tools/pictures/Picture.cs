using System.Diagnostics;

namespace Blueline.Pictures;

/// <summary>Red, green, blue and alpha, top row first.</summary>
public sealed record Picture(int Width, int Height, byte[] Pixels)
{
    const byte Solid = byte.MaxValue;

    /// <summary>All of it is one colour, or nearly so.</summary>
    public bool IsEmpty => Enumerable.Range(0, Width * Height / 16).Select(i => Pixels[i * 64 + 1] / 16).Distinct().Count() < 3;

    /// <summary>Pictures of one size side by side, in rows.</summary>
    public static Picture Sheet(IReadOnlyList<Picture> cells, int columns)
    {
        var width = cells[0].Width;
        var height = cells[0].Height;
        var rows = (cells.Count + columns - 1) / columns;
        var pixels = new byte[width * columns * height * rows * 4];
        for (int i = 0; i < cells.Count; i++)
            for (int y = 0; y < height; y++)
                Array.Copy(cells[i].Pixels, y * width * 4, pixels,
                    ((i / columns * height + y) * columns + i % columns) * width * 4, width * 4);
        return new(width * columns, height * rows, pixels);
    }

    /// <summary>Half as wide and high, each pixel the mean of four.</summary>
    public Picture Halved()
    {
        int width = Width / 2, height = Height / 2, row = Width * 4;
        var pixels = new byte[width * height * 4];
        for (int i = 0; i < pixels.Length; i++)
        {
            var (y, x) = Math.DivRem(i / 4, width);
            int from = 2 * y * row + 2 * x * 4 + i % 4;
            pixels[i] = (byte)((Pixels[from] + Pixels[from + 4] + Pixels[from + row] + Pixels[from + row + 4]) / 4);
        }
        return new(width, height, pixels);
    }

    /// <summary>Of a thing before black: its shape in black on white, which is what stays the same before white.</summary>
    public Picture Outline(Picture onWhite)
    {
        var pixels = new byte[Pixels.Length];
        for (int i = 0; i < pixels.Length; i++)
        {
            int green = i / 4 * 4 + 1;
            pixels[i] = onWhite.Pixels[green] - Pixels[green] > Solid / 2 ? Solid : byte.MinValue;
        }
        return this with { Pixels = pixels };
    }

    /// <summary>The middle columns.</summary>
    public Picture Narrowed(int width) =>
        new(width, Height, [.. Pixels.Chunk(Width * 4).SelectMany(row => row.Skip((Width - width) / 2 * 4).Take(width * 4))]);

    /// <summary>As .png or .jpg, by the file's ending.</summary>
    public void Save(string file)
    {
        if (file.EndsWith(".jpg", StringComparison.Ordinal)) SaveJpeg(file, [.. Pixels.Where((_, i) => i % 4 != 3)]);
        else File.WriteAllBytes(file, Png.Encode(Width, Height, [.. Pixels.Select((level, i) => i % 4 == 3 ? Solid : level)]));
    }

    void SaveJpeg(string file, byte[] rgb)
    {
        using var encoder = Process.Start(
            new ProcessStartInfo("cjpeg", ["-quality", "85", "-sample", "1x1", "-outfile", file]) { RedirectStandardInput =
                true })!;
        using (var input = encoder.StandardInput.BaseStream)
            input.Write([.. System.Text.Encoding.ASCII.GetBytes($"P6 {Width} {Height} 255\n"), .. rgb]);
        encoder.WaitForExit();
        if (encoder.ExitCode != 0) throw new IOException($"{file} could not be written.");
    }
}
