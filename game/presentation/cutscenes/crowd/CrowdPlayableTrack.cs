namespace ZazovaZido;

/// <summary>The track that sets the crowd's mood.</summary>
public sealed class CrowdPlayableTrack(string name, params IEnumerable<CrowdPlayableExcitementClip> clips)
    : TimelineTrack(name, typeof(Crowd), clips)
{
    public override TrackMixer CreateTrackMixer() => new CrowdPlayableMixerBehaviour();
}
