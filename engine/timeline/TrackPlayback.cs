/*
 * Plays the clips of one track, with inputs and running matched to track.Clips by index. The
 * player calls PauseClipsThatMiss on every track before Evaluate on any, and needs to: Evaluate
 * starts and processes clips but ends none.
 */
namespace Blueline.Engine;

/// <summary>One track of a player's graph: the behaviours of its clips, which of them are running, and its mixer.</summary>
sealed class TrackPlayback(TimelineTrack track, TimelinePlayer owner)
{
    readonly TrackMixer mixer = track.CreateTrackMixer();
    readonly MixerInput[] inputs = [.. track.Clips.Select(clip => new MixerInput(clip.CreatePlayable(owner), 0))];
    readonly bool[] running = new bool[track.Clips.Count];

    public void PauseAll()
    {
        for (int i = 0; i < inputs.Length; i++) Pause(i);
    }

    public void PauseClipsThatMiss(float time)
    {
        for (int i = 0; i < inputs.Length; i++)
            if (!Covers(i, time)) Pause(i);
    }

    public void Evaluate(float time)
    {
        object? bound = owner.GetBinding(track);
        for (int i = 0; i < inputs.Length; i++)
            if (Covers(i, time)) Prepare(i, time);
        // Asks running and not Covers, because a behaviour may pause the player, and PauseAll then
        // takes the later clips out of this frame.
        for (int i = 0; i < inputs.Length; i++)
            if (running[i]) inputs[i].Behaviour.ProcessFrame(FrameOf(i, time), bound);
        mixer.ProcessFrame(inputs, bound);
    }

    /// <summary>
    /// The end is left out: with clips from 0 to 2 and from 2 to 4, time 2 belongs to the second
    /// alone.
    /// </summary>
    bool Covers(int index, float time) => time >= track.Clips[index].Start && time < track.Clips[index].End;

    ClipFrame FrameOf(int index, float time) =>
        new(time - track.Clips[index].Start, track.Clips[index].Duration, inputs[index].Weight);

    void Prepare(int index, float time)
    {
        inputs[index] = inputs[index] with { Weight = WeightOf(track.Clips[index], time) };
        if (!running[index])
        {
            running[index] = true;
            inputs[index].Behaviour.OnPlay();
        }
        inputs[index].Behaviour.PrepareFrame(FrameOf(index, time));
    }

    void Pause(int index)
    {
        if (!running[index]) return;
        running[index] = false;
        inputs[index] = inputs[index] with { Weight = 0 };
        inputs[index].Behaviour.OnPause();
    }

    float WeightOf(TimelineClip clip, float time)
    {
        if ((clip.Capabilities & ClipCapabilities.Blending) == 0) return 1;
        float easeIn = clip.EaseIn, easeOut = clip.EaseOut;
        for (int i = 0; i < track.Clips.Count; i++)
        {
            // With no eases of their own, a clip from 2 to 6 after one from 0 to 3 eases in for 3
            // - 2 = 1 second, and at 2.5 both weigh 0.5.
            var other = track.Clips[i];
            if (other.Start < clip.Start && other.End < clip.End) easeIn = MathF.Max(easeIn, other.End - clip.Start);
            if (other.Start > clip.Start && other.End > clip.End) easeOut = MathF.Max(easeOut, clip.End - other.Start);
        }
        return Ramp(time - clip.Start, easeIn) * Ramp(clip.End - time, easeOut);
    }

    /// <summary>
    /// A length of 0 gives 1 without dividing, since seconds is not negative within a clip.
    /// </summary>
    static float Ramp(float seconds, float length) => seconds < length ? seconds / length : 1;
}
