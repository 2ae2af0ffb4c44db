namespace ZazovaZido;

/// <summary>The camera of the cut-scenes, which stands wherever their dollies put it.</summary>
public sealed class PlayableGameCamera : GameCamera
{
    public override bool IsSuitableReplayCamera(Vector3 interestPosition) => false;
}
