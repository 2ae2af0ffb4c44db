namespace Blueline.Engine;

/// <summary>A picture file such as "Sprites/panel". With a border, in its own pixels, only its middle is stretched.</summary>
public sealed class Sprite(string name, float border = 0)
{
    /// <summary>Borders are drawn for screens twice as fine as the canvas.</summary>
    public const float PixelsPerUnit = 2;

    public string Name { get; } = name;
    public float Border => border;

    /// <summary>Found when the sprite is made, so that a hidden screen's missing picture is an error at load.</summary>
    public Texture Texture { get; } = Request(name) ?? Assets.RequireFile<Texture>(name);

    /// <summary>Lets the game supply a sprite's picture before the assets folder is asked.</summary>
    public static Event<string, Action<Texture?>> OnAtlasRequested => World.Shared<Requests>().Event;

    sealed class Requests
    {
        public readonly Event<string, Action<Texture?>> Event = new();
    }

    static Texture? Request(string name)
    {
        Texture? answer = null;
        OnAtlasRequested.Raise(name, atlas => answer = atlas);
        return answer;
    }
}
