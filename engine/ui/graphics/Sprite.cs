namespace Blueline.Engine;

/// <summary>A picture file such as "Sprites/panel". With a border, in its own pixels, only its middle is stretched.</summary>
public sealed class Sprite(string name, float border = 0)
{
    /// <summary>Borders are drawn for screens twice as fine as the canvas.</summary>
    public const float PixelsPerUnit = 2;

    public string Name => name;
    public float Border => border;

    /// <summary>Read when the sprite is first drawn.</summary>
    public Texture Texture => field ??= Assets.RequireFile<Texture>(name);
}
