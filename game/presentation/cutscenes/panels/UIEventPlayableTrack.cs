namespace ZazovaZido;

/// <summary>The track through which a cut-scene asks the HUD for its panels.</summary>
public sealed class UIEventPlayableTrack(string name, params IEnumerable<UIEventPlayableClip> clips)
    : TimelineTrack(name, typeof(MatchPresenter), clips)
{
    public override TrackMixer CreateTrackMixer() => new UIEventPlayableMixerBehaviour();
}
