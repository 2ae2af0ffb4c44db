namespace ZazovaZido;

/// <summary>Merges the bones of several source models by their names, and copies that one skeleton into a character.</summary>
public sealed class BoneHierarchy
{
    /// <summary>One bone: the first of its name among the sources, and its counterpart in the character.</summary>
    public sealed class BoneInfo(SceneObject source)
    {
        public readonly List<BoneInfo> Children = [];
        public SceneObject? Target;

        public SceneObject Source => source;
        public SceneObject? Parent => source.Parent;
        public string Name => source.Name;
        public string? ParentName => Parent?.Name;

        public override string ToString() => $"{Name} (parent {ParentName}), with {Children.Count} children";
    }

    readonly OrderedDictionary<string, BoneInfo> bones = [];
    BoneInfo? root;
    SceneObject? instantiatedRoot;

    public SceneObject? GetRootBoneTransform() => root?.Target;
    public SceneObject? GetInstantiatedBonesRoot() => instantiatedRoot;

    /// <summary>None for a bone that the character lacks.</summary>
    public SceneObject? GetBoneTransformByName(string name) => bones.GetValueOrDefault(name)?.Target;

    public void AddBonesFromMeshList(SceneObject? source, string[] meshNames)
    {
        foreach (string name in meshNames)
            if (ModelHelpers.GetMeshRendererFromMeshName(source, name) is SkinnedMeshRenderer skin) AddBonesFromSkinnedMesh(skin);
    }

    public void AddBonesFromSkinnedMesh(SkinnedMeshRenderer skin)
    {
        foreach (var bone in skin.Bones) Add(bone);
    }

    public void RecurseChildrenForRequiredBones(SceneObject top, IReadOnlyList<string>? names)
    {
        if (names is null or []) return;
        if (names.Contains(top.Name)) Add(top);
        foreach (var child in top.Children) RecurseChildrenForRequiredBones(child, names);
    }

    /// <summary>Links the collected bones into a tree, and adds those that lie between them and the models' roots.</summary>
    public void DeriveBoneHierarchy(IReadOnlyList<SceneObject> sourceRoots)
    {
        root = null;
        foreach (var bone in bones.Values.ToArray())
        {
            if (sourceRoots.Contains(bone.Parent)) root = bone;
            else LinkUpwards(bone, sourceRoots);
        }
    }

    /// <summary>Bones of these names that the target has already are used, and not copied.</summary>
    public void AddTargetBones(SceneObject target, IEnumerable<string> names)
    {
        foreach (string name in names)
            if (target.Child(name) is { } present && bones.TryGetValue(name, out var bone)) bone.Target = present;
    }

    public SceneObject? InstantiateBoneHierarchy(SceneObject target)
    {
        instantiatedRoot = root is null ? null : DuplicateBoneHierarchy(root, target);
        return instantiatedRoot;
    }

    static SceneObject DuplicateBoneHierarchy(BoneInfo bone, SceneObject parent)
    {
        bone.Target ??= bone.Source.CopyWithoutChildren();
        bone.Target.SetParent(parent);
        bone.Target.SetLocalPose(bone.Source.LocalPosition, bone.Source.LocalRotation);
        bone.Target.LocalScale = bone.Source.LocalScale;
        foreach (var child in bone.Children) DuplicateBoneHierarchy(child, bone.Target);
        return bone.Target;
    }

    void Add(SceneObject bone)
    {
        if (!bones.ContainsKey(bone.Name)) bones.Add(bone.Name, new(bone));
    }

    void LinkUpwards(BoneInfo bone, IReadOnlyList<SceneObject> sourceRoots)
    {
        if (bone.Parent is not { } parent) return;
        if (bones.TryGetValue(parent.Name, out var known)) known.Children.Add(bone);
        else if (sourceRoots.Any(sourceRoot => sourceRoot.Name == parent.Name)) root = bone;
        else
        {
            var link = new BoneInfo(parent) { Children = { bone } };
            bones.Add(parent.Name, link);
            LinkUpwards(link, sourceRoots);
        }
    }
}
