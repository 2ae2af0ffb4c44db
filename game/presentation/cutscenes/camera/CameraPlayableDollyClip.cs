namespace ZazovaZido;

/// <summary>A shot that goes from one marker's pose to another's.</summary>
public sealed class CameraPlayableDollyClip : CameraPlayableClip
{
    public CameraPlayableDollyBehaviour Template = new();

    public override ClipBehaviour CreatePlayable(TimelinePlayer owner) => CopyAndResolve(Template, owner);
}
