namespace ZazovaZido;

/// <summary>Turns a few poses of the rig below it into rigid meshes, so that sitting costs no skinning.</summary>
public sealed class BenchPlayerBake : Component
{
    const int FramesASecond = 30, FirstFrames = 1024;

    public required ClipSet Clips;
    public required string[] ClipNames;
    public int SampleCount = 3;

    /// <summary>For each sample, a mesh for each skinned renderer that the rig had.</summary>
    public Mesh[][] BakedMeshes { get; private set; } = [];

    /// <summary>Bakes once, however many benches ask.</summary>
    public void Initialise()
    {
        if (BakedMeshes is not []) return;
        var skins = Owner.AllBelow<SkinnedMeshRenderer>(includeInactive: true);
        int firstFrame = Rng.Cosmetic.Range(0, FirstFrames);
        BakedMeshes = new Mesh[SampleCount][];
        for (int sample = 0; sample < SampleCount; sample++)
        {
            var clip = Clips.Require(Rng.Cosmetic.Pick(ClipNames)!);
            int frames = Maths.RoundToInt(clip.Seconds * FramesASecond);
            clip.Pose(Owner, Clips, (firstFrame + sample) % frames / (float)frames);
            BakedMeshes[sample] = [.. skins.Select(skin => skin.Bake())];
        }
        foreach (var skin in skins) skin.Remove();
    }

    /// <summary>Another character's skins in one of the poses; he is left standing as he was.</summary>
    public Mesh[] BakeSeated(SceneObject character, SkinnedMeshRenderer[] skins)
    {
        var before = Clips.Bones.Select(character.Named).OfType<SceneObject>()
            .Select(bone => (Bone: bone, bone.LocalPosition, bone.LocalRotation)).ToList();
        Clips.Require(Rng.Cosmetic.Pick(ClipNames)!).Pose(character, Clips, Rng.Cosmetic.Value);
        Mesh[] meshes = [.. skins.Select(skin => skin.Bake())];
        foreach (var (bone, position, rotation) in before) bone.SetLocalPose(position, rotation);
        return meshes;
    }

    protected override void Destroyed() => BakedMeshes = [];
}
