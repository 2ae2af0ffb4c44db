namespace ZazovaZido;

/// <summary>Looks over the boards at a sin bin, to show the offender taking his seat.</summary>
public sealed class CameraSinBin : GameCamera
{
    /// <summary>Where it stands and what it looks at, measured from the bench, which faces the ice.</summary>
    public Vector3 Place, Subject;

    public override bool IsSuitableReplayCamera(Vector3 interestPosition) => false;

    public void Watch(Bench sinBin)
    {
        Position = sinBin.Owner.TransformPoint(Place);
        Owner.LookAt(sinBin.Owner.TransformPoint(Subject));
    }
}
