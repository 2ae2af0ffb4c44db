namespace ZazovaZido;

/// <summary>The two axes of the stick and the direction keys.</summary>
public static class AxisNames
{
    public const string Horizontal = "Horizontal", Vertical = "Vertical";
}
