namespace ZazovaZido;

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
