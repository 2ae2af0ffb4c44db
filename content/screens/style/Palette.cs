namespace Blueline.Content;

/// <summary>The colours of Blueline, the same as those of the art scripts.</summary>
public static class Palette
{
    public static readonly Color
        Night = Color.Hex("#0B1330"), Navy = Color.Hex("#16265C"), Blue = Color.Hex("#1E6BFF"), Sky = Color.Hex("#4CC9FF"),
        Ice = Color.Hex("#D8ECFA"), White = Color.White, Steel = Color.Hex("#8FA3C8"), Red = Color.Hex("#F0303F"),
        Orange = Color.Hex("#FF8A1E"), Gold = Color.Hex("#FFC72C"), Green = Color.Hex("#2FD073"), Violet = Color.Hex("#8A4DFF");

    public static Color Faded(this Color color, float alpha) => color with { A = alpha };
}
