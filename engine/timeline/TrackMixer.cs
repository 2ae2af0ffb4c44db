namespace Blueline.Engine;

/// <summary>Sees all clips of a track with their weights, once a frame, after each has had its turn.</summary>
public abstract class TrackMixer
{
    public virtual void ProcessFrame(ReadOnlySpan<MixerInput> inputs, object? bound) { }
}
