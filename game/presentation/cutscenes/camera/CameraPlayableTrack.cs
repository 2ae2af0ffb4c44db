namespace ZazovaZido;

/// <summary>A row of shots for the cut-scene's camera.</summary>
public sealed class CameraPlayableTrack(string name, params IEnumerable<CameraPlayableClip> clips)
    : TimelineTrack(name, typeof(PlayableGameCamera), clips)
{
    public override TrackMixer CreateTrackMixer() => new CameraPlayableMixerBehaviour();
}
