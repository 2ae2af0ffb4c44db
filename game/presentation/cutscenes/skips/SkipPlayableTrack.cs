namespace ZazovaZido;

/// <summary>The track that holds the points which a skip jumps to.</summary>
public sealed class SkipPlayableTrack(string name, params IEnumerable<SkipPlayableClip> clips) : TimelineTrack(name, null, clips)
{
    public override TrackMixer CreateTrackMixer() => new SkipPlayableMixerBehaviour();
}
