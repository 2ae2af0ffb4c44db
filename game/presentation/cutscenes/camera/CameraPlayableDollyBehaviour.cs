namespace ZazovaZido;

/// <summary>Turns from the way the first marker faces to the way the second does.</summary>
public sealed class CameraPlayableDollyBehaviour : CameraPlayableBehaviour
{
    protected override Quaternion Aim(Vector3 place, float way) => StartLocation is not null && EndLocation is not null
        ? Rotations.Slerp(StartLocation.Rotation, EndLocation.Rotation, way)
        : (StartLocation ?? EndLocation)?.Rotation ?? Quaternion.Identity;
}

/// <summary>A shot that goes from one marker's pose to another's.</summary>
public sealed class CameraPlayableDollyClip : CameraPlayableClip
{
    public CameraPlayableDollyBehaviour Template = new();

    public override ClipBehaviour CreatePlayable(TimelinePlayer owner) => CopyAndResolve(Template, owner);
}
