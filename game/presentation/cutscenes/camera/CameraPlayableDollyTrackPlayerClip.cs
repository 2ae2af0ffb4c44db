namespace ZazovaZido;

/// <summary>A shot that rides between two markers and follows a player.</summary>
public sealed class CameraPlayableDollyTrackPlayerClip : CameraPlayableClip
{
    public CameraPlayableDollyTrackPlayerBehaviour Template = new();

    public override ClipBehaviour CreatePlayable(TimelinePlayer owner) => CopyAndResolve(Template, owner);
}
