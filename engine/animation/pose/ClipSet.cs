/*
 * Turns the animations of a glTF file into clips that share one bone list, so that place i in a
 * frame is the same bone in each clip. Read collects the bones and their rest poses, then Resample
 * samples each animation at even steps. With joins several sets into a new one, widening their
 * clips to the combined bone list, and keeps the result for the next call with the same files.
 */
using System.Collections.Concurrent;
using SharpGLTF.Schema2;

namespace Blueline.Engine;

/// <summary>The clips of one glTF file. They fit any character whose bones have the same names.</summary>
public sealed class ClipSet : IFileAsset<ClipSet>
{
    const float FramesPerSecond = 30;

    readonly Dictionary<string, Clip> clips = [];
    /// <summary>
    /// Keyed by the file names in their order, because order decides which clip wins when two files
    /// share a clip name: the later one.
    /// </summary>
    readonly ConcurrentDictionary<string, ClipSet> joined = [];
    readonly string[] boneNames;
    readonly BonePose[] restPoses;

    ClipSet(string[] bones, BonePose[] rest)
    {
        boneNames = bones;
        restPoses = rest;
    }

    public static string[] Extensions => [".glb"];

    /// <summary>The bones that at least one clip moves.</summary>
    public IReadOnlyList<string> Bones => boneNames;

    public IReadOnlyDictionary<string, Clip> All => clips;

    public Clip? Find(string name) => clips.GetValueOrDefault(name);
    public Clip Require(string name) => Find(name) ?? throw new ContentException($"There is no clip \"{name}\".");

    /// <summary>These clips and those of other files as one set. A bone that a file doesn't know rests in its clips.</summary>
    public ClipSet With(string[] files) =>
        files is [] ? this
        : joined.GetOrAdd(string.Join('|', files), _ => Join([this, .. files.Select(Assets.RequireFile<ClipSet>)]));

    public static ClipSet Read(string name, string path)
    {
        var model = ModelRoot.Load(path, new ReadSettings { Validation = SharpGLTF.Validation.ValidationMode.Skip });
        var channels = model.LogicalAnimations.SelectMany(animation => animation.Channels);
        // Taken over all animations, so a bone that only one clip moves has a place in the others
        // too.
        Node[] bones = [.. channels.Select(channel => channel.TargetNode).Distinct().OrderBy(node => node.LogicalIndex)];
        var set = new ClipSet([.. bones.Select(bone => bone.Name)], [.. bones.Select(RestOf)]);
        foreach (var animation in model.LogicalAnimations) set.clips[animation.Name] = Resample(animation, bones);
        return set;
    }

    static ClipSet Join(ClipSet[] sets)
    {
        // A bone found in several sets keeps the rest pose of the first.
        var bones = sets.SelectMany(set => set.boneNames.Zip(set.restPoses)).DistinctBy(bone => bone.First).ToList();
        var whole = new ClipSet([.. bones.Select(bone => bone.First)], [.. bones.Select(bone => bone.Second)]);
        foreach (var set in sets)
        {
            // Maps a set's own bone index to the joined one: A, B joined with B, C give A, B, C,
            // so the second set's places are 1, 2.
            int[] places = [.. set.boneNames.Select(name => Array.IndexOf(whole.boneNames, name))];
            foreach (var (name, clip) in set.clips) whole.clips[name] = clip.Widened(whole.restPoses, places);
        }
        return whole;
    }

    static BonePose RestOf(Node bone)
    {
        var rest = bone.LocalTransform.GetDecomposed();
        return InWorldSpace(rest.Translation, rest.Rotation);
    }

    // glTF is right-handed and the world is left-handed: x is mirrored.
    static BonePose InWorldSpace(Vector3 place, Quaternion turn) =>
        new(place with { X = -place.X }, Quaternion.Normalize(turn with { Y = -turn.Y, Z = -turn.Z }));

    static Clip Resample(Animation animation, Node[] bones)
    {
        float seconds = animation.Duration;
        // At least one step, because sampling blends two neighbouring frames and so needs both. A
        // clip of 0.5 s gets 15 steps and thus 16 frames, the first at 0 s and the last at its
        // end.
        int steps = Math.Max(1, Maths.RoundToInt(seconds * FramesPerSecond));
        var poses = new BonePose[(steps + 1) * bones.Length];
        for (int bone = 0; bone < bones.Length; bone++)
        {
            var rest = bones[bone].LocalTransform.GetDecomposed();
            var places = animation.FindTranslationChannel(bones[bone])?.GetTranslationSampler().CreateCurveSampler(true);
            var turns = animation.FindRotationChannel(bones[bone])?.GetRotationSampler().CreateCurveSampler(true);
            for (int frame = 0; frame <= steps; frame++)
            {
                float time = seconds * frame / steps;
                // A bone that this animation has no channel for stays at its rest value.
                var place = places?.GetPoint(time) ?? rest.Translation;
                var turn = turns?.GetPoint(time) ?? rest.Rotation;
                poses[frame * bones.Length + bone] = InWorldSpace(place, turn);
            }
        }
        return new Clip(seconds, bones.Length, poses);
    }
}
