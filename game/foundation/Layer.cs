namespace ZazovaZido;

/// <summary>The layers of scenes and templates; the numbers are fixed.</summary>
public enum Layer
{
    Default = 0,
    TransparentFX = 1,
    IgnoreRaycast = 2,
    Water = 4,
    UI = 5,
    IceRink = 8,
    Light = 9,
    CollisionIce = 10,
    CollisionRink = 11,
    CollisionPlayer = 12,
    CollisionPossessionPlayer = 13,
    CollisionPuckSphere = 14,
    CollisionPuckBox = 15,
    CollisionPlayerSimple = 16,
    LightingPlayer = 17,
    CollisionPlayerGoal = 18,
    Temporary = 30,
    TransitionUI = 31,
}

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
