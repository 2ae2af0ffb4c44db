namespace ZazovaZido;

/// <summary>The part that one player acts in a cut-scene.</summary>
public sealed class PlayerPlayableTrack(string name, params IEnumerable<TimelineClip> clips)
    : TimelineTrack(name, typeof(Player), clips)
{
    public override TrackMixer CreateTrackMixer() => new PlayerPlayableMixerBehaviour();
}

/// <summary>Commands are given, not mixed.</summary>
public sealed class PlayerPlayableMixerBehaviour : TrackMixer;
