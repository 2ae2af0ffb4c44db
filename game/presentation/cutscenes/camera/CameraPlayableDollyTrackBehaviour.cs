namespace ZazovaZido;

/// <summary>Looks at a marker.</summary>
public sealed class CameraPlayableDollyTrackBehaviour : CameraPlayableBehaviour
{
    public SceneObject? TrackLook;

    protected override Quaternion Aim(Vector3 place, float way) =>
        TrackLook is null ? Quaternion.Identity : Rotations.Look(TrackLook.Position - place);
}
