namespace ZazovaZido;

/// <summary>The glare of a lamp, which stands a little in front of it so that the lamp doesn't cut it.</summary>
public class StadiumLightFlare : StadiumLightBase
{
    public float ForwardMoveDistance = 0.25f;

    protected override void Created()
    {
        base.Created();
        MovePositionInDirection(Owner.Forward, ForwardMoveDistance);
    }
}
