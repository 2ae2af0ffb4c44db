/*
 * Declares CrowdAudio as the binding type, since the clips' behaviours start, fade and stop their
 * cries on that object themselves.
 */
namespace ZazovaZido;

/// <summary>The track of the crowd's cries.</summary>
public sealed class CrowdAudioPlayableTrack(string name, params IEnumerable<CrowdAudioPlayableTriggerClip> clips)
    : TimelineTrack(name, typeof(CrowdAudio), clips)
{
    public override TrackMixer CreateTrackMixer() => new CrowdAudioPlayableMixerBehaviour();
}
