namespace Blueline.Engine;

/// <summary>Mixes what an animator's layers play into one pose and writes it to the bones.</summary>
sealed class Poser
{
    readonly Animator animator;
    readonly LayerPlayer[] layers;
    readonly SceneObject?[] bones;
    readonly bool[][] masks;
    readonly BonePose[] played, shown, easedFrom, sum;
    readonly List<(Clip Clip, float Weight)> weighted = new(16);
    readonly int rootBone;
    float easeSeconds, easeElapsed;

    public Poser(Animator animator, LayerPlayer[] layers)
    {
        this.animator = animator;
        this.layers = layers;
        var graph = animator.Graph;
        var clips = graph.Clips;
        foreach (var leaf in graph.Leaves) leaf.Bound = clips?.Find(leaf.Name!);

        string[] names = [.. clips?.Bones ?? []];
        rootBone = Array.IndexOf(names, graph.RootBone);
        bones = [.. names.Select(name => name == graph.RootBone ? null : animator.Owner.Named(name))];
        masks = [.. layers.Select(layer => MaskOf(layer.Layer))];
        played =
            [.. bones.Select(bone => new BonePose(bone?.LocalPosition ?? default, bone?.LocalRotation ?? Quaternion.Identity))];
        shown = [.. played];
        easedFrom = [.. played];
        sum = [.. played];
        animator.Ik.Bind(animator.Owner, graph.IkBones);
    }

    public IEnumerable<SceneObject> Bones => bones.OfType<SceneObject>();

    /// <summary>Fades from the pose that is shown now into whatever is played from here on.</summary>
    public void Ease(float seconds)
    {
        shown.CopyTo(easedFrom, 0);
        easeSeconds = seconds;
        easeElapsed = 0;
    }

    /// <summary>False when there is nothing to pose. Where a state's clips are missing, the last pose is held.</summary>
    public bool Pose(float seconds)
    {
        if (bones.Length == 0) return false;
        for (int i = 0; i < layers.Length; i++)
            if (layers[i].Weight > 0) MixIn(i);

        easeElapsed += seconds;
        float eased = easeElapsed < easeSeconds ? Maths.SmoothStep(0, 1, easeElapsed / easeSeconds) : 1;
        for (int i = 0; i < bones.Length; i++)
        {
            shown[i] = eased < 1 ? BonePose.Lerp(easedFrom[i], played[i], eased) : played[i];
            bones[i]?.SetLocalPose(shown[i].Place, shown[i].Turn.AsQuaternion());
        }
        return true;
    }

    /// <summary>Moves the object as the base layer's clips moved the root bone in the last advance.</summary>
    public void MoveRoot()
    {
        if (rootBone < 0) return;
        var layer = layers[0];
        MoveRoot(layer.Current, 1 - layer.NextWeight);
        if (layer.Blending) MoveRoot(layer.Next, layer.NextWeight);
    }

    bool[] MaskOf(GraphLayer layer)
    {
        var tops = layer.Mask.Select(animator.Owner.Named).OfType<SceneObject>().ToList();
        return [.. bones.Select(bone => layer.Mask.Length == 0 || bone is not null && tops.Any(bone.IsAtOrBelow))];
    }

    void MixIn(int index)
    {
        var layer = layers[index];
        Array.Clear(sum);
        float total = Add(layer.Current, 1 - layer.NextWeight) + (layer.Blending ? Add(layer.Next, layer.NextWeight) : 0);
        if (total == 0) return;

        float share = index == 0 ? 1 : layer.Weight * total;
        for (int i = 0; i < sum.Length; i++)
        {
            if (!masks[index][i]) continue;
            var pose = new BonePose(sum[i].Position / total, Vector4.Normalize(sum[i].Turn));
            played[i] = share < 0.999f ? BonePose.Lerp(played[i], pose, share) : pose;
        }
    }

    float Add(in Playback playback, float stateWeight)
    {
        float total = 0;
        foreach (var (clip, weight) in Gather(playback, stateWeight))
        {
            clip.AddTo(sum, playback.Phase, weight);
            total += weight;
        }
        return total;
    }

    List<(Clip Clip, float Weight)> Gather(in Playback playback, float weight)
    {
        weighted.Clear();
        playback.State.Clips?.Gather(weight, weighted);
        return weighted;
    }

    void MoveRoot(in Playback playback, float stateWeight)
    {
        int lastLap = playback.State.IsLoop ? (int)playback.Time : 0;
        foreach (var (clip, weight) in Gather(playback, stateWeight))
            for (int lap = playback.State.IsLoop ? (int)playback.TimeBefore : 0; lap <= lastLap; lap++)
            {
                var from = clip.Sample(rootBone, playback.PhaseAt(playback.TimeBefore - lap));
                var to = clip.Sample(rootBone, playback.PhaseAt(playback.Time - lap));
                var owner = animator.Owner;
                owner.Position += owner.TransformDirection((to.Place - from.Place).Rotated(from.Rotation.Inverse())) * weight;
                owner.Rotation *= Rotations.Slerp(Quaternion.Identity, from.Rotation.Inverse() * to.Rotation, weight);
            }
    }
}
