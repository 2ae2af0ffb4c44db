namespace ZazovaZido;

/// <summary>Looks at a marker.</summary>
public sealed class CameraPlayableDollyTrackBehaviour : CameraPlayableBehaviour
{
    public SceneObject? TrackLook;

    protected override Quaternion Aim(Vector3 place, float way) =>
        TrackLook is null ? Quaternion.Identity : Rotations.Look(TrackLook.Position - place);
}

/// <summary>A shot that rides between two markers and keeps a third in the middle of the picture.</summary>
public sealed class CameraPlayableDollyTrackClip : CameraPlayableClip
{
    public CameraPlayableDollyTrackBehaviour Template = new();
    public ExposedReference<SceneObject> TrackLook;

    public override ClipBehaviour CreatePlayable(TimelinePlayer owner)
    {
        var shot = CopyAndResolve(Template, owner);
        shot.TrackLook = TrackLook.Resolve(owner);
        return shot;
    }
}
