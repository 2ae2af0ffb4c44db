namespace ZazovaZido;

/// <summary>The track that holds the points which a skip jumps to.</summary>
public sealed class SkipPlayableTrack(string name, params IEnumerable<SkipPlayableClip> clips) : TimelineTrack(name, null, clips)
{
    public override TrackMixer CreateTrackMixer() => new SkipPlayableMixerBehaviour();
}

/// <summary>Gives a name to the moment at which it starts.</summary>
public sealed class SkipPlayableClip : TemplateClip<SkipPlayableBehaviour>
{
    public string SkipName = "";
}

/// <summary>A skip point does nothing when it is passed.</summary>
public sealed class SkipPlayableBehaviour : ClipBehaviour;

/// <summary>Skip points have nothing to mix.</summary>
public sealed class SkipPlayableMixerBehaviour : TrackMixer;
