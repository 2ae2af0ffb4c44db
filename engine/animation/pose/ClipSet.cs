using SharpGLTF.Schema2;

namespace Blueline.Engine;

/// <summary>The clips of one glTF file. They fit any character whose bones have the same names.</summary>
public sealed class ClipSet : IFileAsset<ClipSet>
{
    const float FramesPerSecond = 30;

    readonly Dictionary<string, Clip> clips = [];

    ClipSet(string[] bones) => Bones = bones;

    public static string[] Extensions => [".glb"];

    /// <summary>The bones that at least one clip moves.</summary>
    public IReadOnlyList<string> Bones { get; }

    public IReadOnlyDictionary<string, Clip> All => clips;

    public Clip? Find(string name) => clips.GetValueOrDefault(name);
    public Clip Require(string name) => Find(name) ?? throw new ContentException($"There is no clip \"{name}\".");

    public static ClipSet Read(string name, string path)
    {
        var model = ModelRoot.Load(path, new ReadSettings { Validation = SharpGLTF.Validation.ValidationMode.Skip });
        var channels = model.LogicalAnimations.SelectMany(animation => animation.Channels);
        Node[] bones = [.. channels.Select(channel => channel.TargetNode).Distinct().OrderBy(node => node.LogicalIndex)];
        var set = new ClipSet([.. bones.Select(bone => bone.Name)]);
        foreach (var animation in model.LogicalAnimations) set.clips[animation.Name] = Resample(animation, bones);
        return set;
    }

    static Clip Resample(Animation animation, Node[] bones)
    {
        float seconds = animation.Duration;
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
                var place = places?.GetPoint(time) ?? rest.Translation;
                var turn = turns?.GetPoint(time) ?? rest.Rotation;

                // glTF is right-handed and the world is left-handed: x is mirrored.
                poses[frame * bones.Length + bone] =
                    new BonePose(place with { X = -place.X }, Quaternion.Normalize(turn with { Y = -turn.Y, Z = -turn.Z }));
            }
        }
        return new Clip(seconds, bones.Length, poses);
    }
}
