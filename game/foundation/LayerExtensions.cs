namespace ZazovaZido;

/// <summary>Names and masks of the layers.</summary>
public static class LayerExtensions
{
    public static readonly string?[] kLayerNames = [.. Enumerable.Range(0, 32).Select(number => (Layer)number switch
    {
        Layer.IgnoreRaycast => "Ignore Raycast",
        Layer.IceRink => "Ice rink",
        var layer => Enum.GetName(layer),
    })];

    public static int GetLayerMask(this Layer layer) => 1 << ((int)layer & 31);
    public static string? GetName(this Layer layer) => kLayerNames[(int)layer];
}
