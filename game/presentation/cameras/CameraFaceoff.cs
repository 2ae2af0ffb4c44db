namespace ZazovaZido;

/// <summary>Stands beside the next faceoff's spot, on the side of the rink's middle.</summary>
public sealed class CameraFaceoff : GameCamera
{
    const float WidestAngle = 45;

    public float LookAtHeight, CameraHeight = 1, CameraDistance = 1, CameraFOV = 80;
    public bool RandomiseAngle = true;

    public RinkConstants.RinkFaceoffLocation FaceoffLocation =>
        Match?.StateManager.GetNextFaceoffLocation() ?? RinkConstants.RinkFaceoffLocation.Center;

    public override bool IsSuitableReplayCamera(Vector3 interestPosition) => false;

    protected override void WhenEnabled()
    {
        var spot = RinkConstants.GetPosition(FaceoffLocation, 1).RinkToWorldVector(0);
        float angle = RandomiseAngle ? Rng.Cosmetic.Range(-WidestAngle, WidestAngle) : 0;
        float away = -Maths.Sign(spot.X - 0.001f) * CameraDistance;
        Position = spot + new Vector3(away * Maths.Cos(angle), CameraHeight, away * Maths.Sin(angle));
        Owner.LookAt(spot + Vector3.UnitY * LookAtHeight);
        FOV = CameraFOV;
    }
}
