namespace Blueline.Engine;

/// <summary>A picture file such as "Sprites/panel". With a border, in its own pixels, only its middle is stretched.</summary>
public sealed class Sprite(string name, float border = 0)
{
    /// <summary>Borders are drawn for screens twice as fine as the canvas.</summary>
    public const float PixelsPerUnit = 2;

    public string Name => name;
    public float Border => border;

    /// <summary>Read when the sprite is first drawn.</summary>
    public Texture Texture => field ??= Request() ?? Assets.RequireFile<Texture>(name);

    /// <summary>Lets the game supply a sprite's picture before the assets folder is asked.</summary>
    public static Event<string, Action<Texture?>> OnAtlasRequested => World.Shared<Requests>().Event;

    sealed class Requests
    {
        public readonly Event<string, Action<Texture?>> Event = new();
    }

    Texture? Request()
    {
        Texture? answer = null;
        OnAtlasRequested.Raise(name, atlas => answer = atlas);
        return answer;
    }
}
