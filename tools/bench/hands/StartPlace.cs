namespace Blueline.Bench;

/// <summary>Somewhere to start from, as the player sees it: up is the way he attacks.</summary>
/// <param name="Heading">In degrees from up, to the right.</param>
/// <param name="Before">Where he has been steering until then, if anywhere.</param>
/// <param name="Neighbour">Who stands right above him.</param>
sealed record StartPlace(
    string Name, Vector2 Place, float Heading, Vector2 Before = default, Neighbour Neighbour = Neighbour.None)
{
    /// <summary>Nothing is in his way there.</summary>
    public const string OpenIce = "open ice";

    const float ToNeighbour = 1.05f;
    const string AtSpeed = "at speed";

    public static readonly StartPlace[] All =
    [
        new(OpenIce, default, 0),
        new($"{OpenIce} {AtSpeed}", new(0, -6), 0, new(0, 1)),
        new("right boards", new(11, 0), 90, new(1, 0)),
        new("left boards", new(-11, 0), 270, new(-1, 0)),
        new($"right boards {AtSpeed}", new(12, -14), 0, new(0, 1)),
        new("end boards", new(6, 28), 0, new(0, 1)),
        new("own end boards", new(-6, -28), 180, new(0, -1)),
        new("upper right corner", new(8, 25), 45, new Vector2(1, 1).Normalized()),
        new("upper left corner", new(-8, 25), 315, new Vector2(-1, 1).Normalized()),
        new("lower right corner", new(8, -25), 135, new Vector2(1, -1).Normalized()),
        new("lower left corner", new(-8, -25), 225, new Vector2(-1, -1).Normalized()),
        new("behind their net", new(0, 29.2f), 180, new(0, -1)),
        new("behind the own net", new(0, -29.2f), 0, new(0, 1)),
        new("beside their net", new(2.5f, 27.9f), 270, new(-1, 0)),
        new("beside the own net", new(-2.5f, -27.9f), 90, new(1, 0)),
        new("before their net", new(0, 25), 0),
        new("before the own net", new(0, -25), 180),
        new("at a mate who stands", default, 0, Neighbour: Neighbour.Mate),
        new("at an opponent who stands", default, 0, Neighbour: Neighbour.Opponent),
    ];

    /// <summary>What he does in the open is measured by what keys do there.</summary>
    public bool IsOpen => Name.StartsWith(OpenIce);

    public Vector2 NeighboursPlace => Place + new Vector2(0, ToNeighbour);

    /// <summary>The same start where nothing is in his way for a while.</summary>
    public StartPlace InTheOpen(Vector2 way)
    {
        const float Room = 8, RunUp = 4;
        return Name.EndsWith(AtSpeed)
            ? new(OpenIce, way * -Room - Before * RunUp, Heading, Before)
            : new(OpenIce, way * -Room, Heading);
    }
}

enum Neighbour { None, Mate, Opponent }
