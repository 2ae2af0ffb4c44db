namespace ZazovaZido;

/// <summary>Waits at the puck for the parrot, and goes along as it carries the puck off.</summary>
public sealed class CameraSpecialPrettyPollyStrikesAgain : DramaticCamera
{
    /// <summary>Degrees round the puck from the follow camera's side; the best first. At the boards it looks along them.</summary>
    static readonly float[] Turns = [0, 30, -30, 60, -60, 90, -90];

    public float LookAtHeight, CameraHeight = 2.5f, CameraDistance = 2.5f;

    float round;

    public override void UpdateCamera(float delta)
    {
        var puck = Match!.Puck.Position with { Y = 0 };
        Frame(puck + FromPuck(round), puck + Vector3.UnitY * LookAtHeight);
    }

    protected override void WhenEnabled()
    {
        var puck = Match!.Puck.Position;
        round = Array.Find(Turns, turn => !Boards.IsBeyond((puck + FromPuck(turn)).WorldToRinkVector(), margin: 0));
        base.WhenEnabled();
    }

    Vector3 FromPuck(float degrees) =>
        new Vector3(0, CameraHeight, -CameraDistance * ViewSign).Rotated(Rotations.Yaw(degrees));
}
