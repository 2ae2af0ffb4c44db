namespace ZazovaZido;

/// <summary>Looks at whoever plays a position for one of the teams.</summary>
public sealed class CameraPlayableDollyTrackPlayerBehaviour : CameraPlayableBehaviour
{
    /// <summary>Metres above his skates.</summary>
    public float TrackYOffset = 1.4f;
    public bool HomeTeam = true;
    public PlayerPosition PlayerPosition;

    SceneObject? trackLook;

    public override void OnPlay()
    {
        var team = HomeTeam ? Match?.HomeTeam : Match?.AwayTeam;
        trackLook = team?.GetActivePlayer(PlayerPosition)?.Owner ?? trackLook;
    }

    public override void OnPause() => trackLook = null;

    protected override Quaternion Aim(Vector3 place, float way) =>
        trackLook is null ? Quaternion.Identity : Rotations.Look(trackLook.Position + Vector3.UnitY * TrackYOffset - place);
}

/// <summary>A shot that rides between two markers and follows a player.</summary>
public sealed class CameraPlayableDollyTrackPlayerClip : CameraPlayableClip
{
    public CameraPlayableDollyTrackPlayerBehaviour Template = new();

    public override ClipBehaviour CreatePlayable(TimelinePlayer owner) => CopyAndResolve(Template, owner);
}
