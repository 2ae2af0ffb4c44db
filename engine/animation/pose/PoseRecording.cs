namespace Blueline.Engine;

/// <summary>The last so many poses of a skeleton, as they were shown. A new pose takes the place of the oldest.</summary>
public sealed class PoseRecording(SceneObject[] bones, int capacity)
{
    readonly BonePose[] poses = new BonePose[bones.Length * capacity];
    int oldest, count;

    public void Clear()
    {
        oldest = 0;
        count = 0;
    }

    public void Add()
    {
        var frame = Frame(count);
        for (int i = 0; i < bones.Length; i++) frame[i] = new(bones[i].LocalPosition, bones[i].LocalRotation);
        if (count < capacity) count++;
        else oldest = (oldest + 1) % capacity;
    }

    /// <summary>Poses the skeleton this share of the way from one frame, counted from the oldest, to the next.</summary>
    public void Show(int index, float share)
    {
        var from = Frame(index);
        var to = Frame(Math.Min(index + 1, count - 1));
        for (int i = 0; i < bones.Length; i++)
        {
            var pose = BonePose.Lerp(from[i], to[i], share);
            bones[i].SetLocalPose(pose.Place, pose.Turn.AsQuaternion());
        }
    }

    Span<BonePose> Frame(int index) => poses.AsSpan((oldest + index) % capacity * bones.Length, bones.Length);
}
