namespace Blueline.Engine;

/// <summary>
/// The key light, shining along its object's z axis, and the light that fills its shadows. The one enabled last counts.
/// </summary>
public sealed class Light : Component
{
    public Color Color = Color.Hex("#FFF3E0");
    public float Intensity = 1;

    /// <summary>The ambient light on what faces up, and on what faces the ground.</summary>
    public Color AmbientAbove = Color.Hex("#8E96B8"), AmbientBelow = Color.Hex("#7F93B5");

    /// <summary>The gleam along the edges of rounded things.</summary>
    public Color Rim = Color.Hex("#7CC4FF");

    public static Light? Main => World.Running<Light>() is [.., var last] ? last : null;
}
