namespace ZazovaZido;

/// <summary>One shot, which names its markers and its match and leaves it to the timeline's player to find them.</summary>
public abstract class CameraPlayableClip : TimelineClip
{
    public ExposedReference<SceneObject> StartLocation, EndLocation;
    public ExposedReference<Match> Match;

    protected T CopyAndResolve<T>(T template, TimelinePlayer owner) where T : CameraPlayableBehaviour
    {
        var shot = ClipBehaviour.Copy(template);
        shot.StartLocation = StartLocation.Resolve(owner);
        shot.EndLocation = EndLocation.Resolve(owner);
        shot.Match = Match.Resolve(owner);
        return shot;
    }
}
