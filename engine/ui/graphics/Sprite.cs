namespace Blueline.Engine;

/// <summary>A picture or a part of one. With a border, in its own pixels, only its middle is stretched.</summary>
public sealed class Sprite
{
    /// <summary>Borders are drawn for screens twice as fine as the canvas.</summary>
    public const float PixelsPerUnit = 2;

    readonly Rect part;

    /// <summary>A file such as "Sprites/panel". It is found now, so that a missing one is an error at load.</summary>
    public Sprite(string name, float border = 0) : this(Request(name) ?? Assets.RequireFile<Texture>(name), null, border) =>
        Name = name;

    /// <summary>Any texture, also one that is painted or rendered at run time.</summary>
    /// <param name="part">In pixels from its top left corner; none takes all of it.</param>
    public Sprite(Texture texture, Rect? part = null, float border = 0)
    {
        this.part = part ?? new(0, 0, texture.Width, texture.Height);
        Texture = texture;
        Name = texture.Name;
        Border = border;
    }

    /// <summary>Lets the game supply a sprite's picture before the assets folder is asked.</summary>
    public static Event<string, Action<Texture?>> OnAtlasRequested => World.Shared<Requests>().Event;

    public string Name { get; set; }
    public Texture Texture { get; }
    public float Border { get; }

    /// <summary>In pixels.</summary>
    public Vector2 Size => part.Size;

    /// <summary>Where a point of the sprite, given as fractions from its lower left corner, lies in the texture.</summary>
    public Vector2 Uv(Vector2 point) => (part.Min + part.Size * new Vector2(point.X, 1 - point.Y)) / Texture.Size;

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
