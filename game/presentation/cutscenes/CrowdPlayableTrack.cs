namespace ZazovaZido;

/// <summary>The track that sets the crowd's mood.</summary>
public sealed class CrowdPlayableTrack(string name, params IEnumerable<CrowdPlayableExcitementClip> clips)
    : TimelineTrack(name, typeof(Crowd), clips)
{
    public override TrackMixer CreateTrackMixer() => new CrowdPlayableMixerBehaviour();
}

/// <summary>The moment at which the crowd's mood changes.</summary>
public sealed class CrowdPlayableExcitementClip : TemplateClip<CrowdPlayableExcitementBehaviour>;

/// <summary>Sets the crowd's excitement in its first frame.</summary>
public sealed class CrowdPlayableExcitementBehaviour : ClipBehaviour
{
    /// <summary>From 0 to 1.</summary>
    public float Excitement;

    bool justPlaying;

    public override void OnPlay() => justPlaying = true;

    public override void ProcessFrame(in ClipFrame frame, object? bound)
    {
        if (justPlaying && bound is Crowd crowd) crowd.SetExcitementFromPlayable(Excitement);
        justPlaying = false;
    }
}

/// <summary>Moods are set, not mixed.</summary>
public sealed class CrowdPlayableMixerBehaviour : TrackMixer;
