namespace Blueline.Engine;

/// <summary>A decoded clip, in mono, or in stereo with the samples of left and right in turn.</summary>
public sealed record Recording(short[] Samples, int SampleRate, int Channels = 1)
{
    /// <summary>In samples of one side.</summary>
    public int Length => Samples.Length / Channels;
}
