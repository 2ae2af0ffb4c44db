namespace Blueline.Content;

/// <summary>The ways to face on the ice, as a script sees them.</summary>
static class Facing
{
    public static readonly Vector2 AwayEnd = Vector2.UnitY, HomeEnd = -Vector2.UnitY;
    public static readonly Vector2 Gate = Vector2.UnitX, Benches = -Vector2.UnitX;
}
