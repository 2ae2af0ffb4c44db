namespace ZazovaZido;

/// <summary>Makes one mesh of the pieces of a character's part, and levels of detail of those meshes.</summary>
public static class ModelHelpers
{
    public const string kCombinedSkinnedMeshTag = "CombinedMesh";

    /// <summary>One bone slot of a combined mesh. Pieces share it if they were bound to the bone in the same pose.</summary>
    readonly record struct BoneBinding(SceneObject Bone, Matrix4x4 BindPose);

    public static MeshRenderer? GetMeshRendererFromMeshName(SceneObject? source, string meshName) =>
        source?.Child(meshName) is { ActiveSelf: true } found ? found.Below<MeshRenderer>() : null;

    /// <summary>A part that is one rigid mesh is copied; of any other, the skinned pieces are merged.</summary>
    public static MeshRenderer CombineMeshes(SceneObject? source, SceneObject target, string[] meshNames, string combinedName,
        Material?[] materials, BoneHierarchy skeleton, bool useMeshPool)
    {
        MeshRenderer[] pieces = [.. meshNames.Select(name => GetMeshRendererFromMeshName(source, name)).OfType<MeshRenderer>()];
        if (pieces is not [not SkinnedMeshRenderer and var rigid])
            return CombineMeshes(target, [.. pieces.OfType<SkinnedMeshRenderer>()], combinedName, materials,
                skeleton, useMeshPool);

        var copy = rigid.Owner.CopyWithChildren();
        copy.Name = combinedName;
        var renderer = target.Add(copy).Get<MeshRenderer>()!;
        renderer.SharedMaterials = WholeOrNone(materials);
        return renderer;
    }

    public static SkinnedMeshRenderer CombineMeshes(SceneObject target, SkinnedMeshRenderer[] pieces, string combinedName,
        Material?[] materials, BoneHierarchy skeleton, bool useMeshPool)
    {
        var mesh = useMeshPool ? MeshPool.CreatePooledMesh(combinedName) : new Mesh(combinedName);
        var bindings = new List<BoneBinding>(pieces.Sum(piece => piece.Bones.Length));
        mesh.Weights = new BoneWeights[pieces.Sum(piece => piece.Mesh!.Vertices.Length)];
        Bounds bounds = default;
        foreach (var piece in pieces)
        {
            byte[] slots = SlotsOf(piece, bindings, skeleton);
            int firstVertex = mesh.Vertices.Length;
            var weights = piece.Mesh!.Weights;
            for (int i = 0; i < weights.Length; i++) mesh.Weights[firstVertex + i] = weights[i].Renumbered(slots);
            mesh.Append(piece.Mesh);
            bounds = bounds.Enclosing(piece.LocalBounds);
        }
        mesh.BindPoses = [.. bindings.Select(binding => binding.BindPose)];

        var renderer = new SkinnedMeshRenderer
        {
            Mesh = mesh, Bones = [.. bindings.Select(binding => binding.Bone)],
            SharedMaterials = WholeOrNone(materials), LocalBounds = bounds,
        };
        target.Add(Building.New(combinedName, renderer).Tagged(kCombinedSkinnedMeshTag));
        return renderer;
    }

    /// <summary>For a character who is no longer needed.</summary>
    public static void ReleaseCombinedMeshes(SceneObject character)
    {
        foreach (var skin in character.AllBelow<SkinnedMeshRenderer>(includeInactive: true))
            if (skin.Owner.Tag == kCombinedSkinnedMeshTag) skin.Mesh?.Release();
    }

    /// <param name="renderers">A row for each level, with a renderer for each part.</param>
    public static void GroupMeshesIntoLODs(SceneObject target, Renderer[][] renderers, float[] lodSettings)
    {
        if (target.Below<LodGroup>() is not { } group) return;
        bool keepsOwn = group.Levels.Length == lodSettings.Length;
        group.Levels =
        [
            .. lodSettings.Select((screenHeight, level) =>
                new LodGroup.Level(screenHeight, [.. keepsOwn ? group.Levels[level].Renderers : [], .. renderers[level]])),
        ];
    }

    /// <summary>For each bone of a piece, its slot in the combined mesh; new slots are added to the bindings.</summary>
    static byte[] SlotsOf(SkinnedMeshRenderer piece, List<BoneBinding> bindings, BoneHierarchy skeleton)
    {
        var slots = new byte[piece.Bones.Length];
        for (int i = 0; i < slots.Length; i++)
        {
            var bone = skeleton.GetBoneTransformByName(piece.Bones[i].Name)
                ?? throw new ContentException($"The bone {piece.Bones[i]} does not hang below its model's top bone.");
            var binding = new BoneBinding(bone, piece.Mesh!.BindPoses[i]);
            if (!bindings.Contains(binding)) bindings.Add(binding);
            slots[i] = (byte)bindings.IndexOf(binding);
        }
        return slots;
    }

    static Material[] WholeOrNone(Material?[] materials) => materials.Contains(null) ? [] : [.. materials.OfType<Material>()];
}
