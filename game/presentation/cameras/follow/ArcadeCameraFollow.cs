namespace ZazovaZido;

/// <summary>The usual camera of play, which gives way to the computer's attacks.</summary>
public sealed class ArcadeCameraFollow : CameraFollow
{
    public PossessionShift Shift = new();

    protected override Vector3 Shifted(Match match, Vector3 target) => Shift.Apply(match, target, forwardZ);
}
