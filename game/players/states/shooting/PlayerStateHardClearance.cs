namespace ZazovaZido;

/// <summary>A hard clearance that meets the boards just before the corner ahead and runs round it.</summary>
public sealed class PlayerStateHardClearance : PlayerStateClearance
{
    const float ShortOfCorner = 7.5f;

    protected override float SpeedAt(float intensity) => Player.GetHardClearanceSpeed(intensity);

    protected override Vector2 ChooseBestClearanceTarget()
    {
        var corner = CornerAhead;
        var way = Vector2.Abs(corner - Player.RinkPosition);
        return way.X > way.Y
            ? corner with { X = Maths.MoveTowards(corner.X, 0, ShortOfCorner) }
            : corner with { Y = Maths.MoveTowards(corner.Y, 0, ShortOfCorner) };
    }
}
