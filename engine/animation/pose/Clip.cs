namespace Blueline.Engine;

/// <summary>A movement as evenly spaced poses of all its file's bones, from its first moment to its last.</summary>
public sealed class Clip
{
    readonly BonePose[] poses;
    readonly int boneCount, lastFrame;

    internal Clip(float seconds, int bones, BonePose[] frames)
    {
        Seconds = seconds;
        boneCount = bones;
        poses = frames;
        lastFrame = frames.Length / bones - 1;

        // A rotation and its negative are the same; neighbours must agree on one to be blended without a test.
        for (int i = bones; i < poses.Length; i++)
            if (Vector4.Dot(poses[i].Turn, poses[i - bones].Turn) < 0) poses[i].Turn = -poses[i].Turn;
    }

    /// <summary>The length as it was authored; in a state the graph's length counts.</summary>
    public float Seconds { get; }

    /// <summary>Puts a character into the pose at a phase from 0 to 1, without a machine.</summary>
    public void Pose(SceneObject character, ClipSet from, float phase)
    {
        for (int bone = 0; bone < boneCount; bone++)
        {
            var pose = Sample(bone, phase);
            character.Named(from.Bones[bone])?.SetLocalPose(pose.Place, pose.Rotation);
        }
    }

    /// <summary>The same movement for more bones, among which its own have these places.</summary>
    internal Clip Widened(BonePose[] rest, int[] places)
    {
        var frames = new BonePose[(lastFrame + 1) * rest.Length];
        for (int frame = 0; frame <= lastFrame; frame++)
        {
            rest.CopyTo(frames, frame * rest.Length);
            for (int bone = 0; bone < boneCount; bone++)
                frames[frame * rest.Length + places[bone]] = poses[frame * boneCount + bone];
        }
        return new(Seconds, rest.Length, frames);
    }

    internal BonePose Sample(int bone, float phase)
    {
        var (frame, share) = Locate(phase);
        return BonePose.Lerp(poses[frame * boneCount + bone], poses[(frame + 1) * boneCount + bone], share);
    }

    /// <summary>Adds the weighted pose at a phase from 0 to 1 to a sum of poses.</summary>
    internal void AddTo(Span<BonePose> sum, float phase, float weight)
    {
        var (frame, share) = Locate(phase);
        ReadOnlySpan<BonePose> early = poses.AsSpan(frame * boneCount, sum.Length);
        ReadOnlySpan<BonePose> late = poses.AsSpan((frame + 1) * boneCount, sum.Length);
        float earlyWeight = weight * (1 - share), lateWeight = weight * share;
        for (int i = 0; i < sum.Length; i++)
        {
            var turn = early[i].Turn * earlyWeight + late[i].Turn * lateWeight;
            sum[i].Turn += Vector4.Dot(sum[i].Turn, turn) < 0 ? -turn : turn;
            sum[i].Position += early[i].Position * earlyWeight + late[i].Position * lateWeight;
        }
    }

    (int Frame, float Share) Locate(float phase)
    {
        int frame = Math.Min((int)(phase * lastFrame), lastFrame - 1);
        return (frame, phase * lastFrame - frame);
    }
}
