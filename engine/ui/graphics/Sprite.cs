namespace Blueline.Engine;

/// <summary>A picture, mostly a file such as "Sprites/panel". With a border, in pixels, only its middle is stretched.</summary>
public sealed class Sprite(Texture texture, float border = 0)
{
    /// <summary>Borders are drawn for screens twice as fine as the canvas.</summary>
    public const float PixelsPerUnit = 2;

    /// <summary>Finds the picture at once, so that a hidden screen's missing one is an error at load.</summary>
    public Sprite(string name, float border = 0) : this(Request(name) ?? Assets.RequireFile<Texture>(name), border) => Name = name;

    public string Name { get; set; } = texture.Name;
    public float Border => border;
    public Texture Texture { get; } = texture;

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
