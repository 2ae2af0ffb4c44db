namespace ZazovaZido;

/// <summary>A soft, high clearance most of the way to the corner ahead.</summary>
public sealed class PlayerStateFloatClearance : PlayerStateClearance
{
    const float ShareOfTheWay = 0.6f;

    protected override float SpeedAt(float intensity) => Player.GetFloatClearanceSpeed(intensity);
    protected override Vector2 ChooseBestClearanceTarget() => Maths.Lerp(Player.RinkPosition, CornerAhead, ShareOfTheWay);
}
