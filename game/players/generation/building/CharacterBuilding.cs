/*
 * Builds a character in two calls that share one skeleton. BuildBones gathers the bones that the
 * meshes of every level of detail use and makes them below the target; BuildCharacter then binds
 * the combined meshes to them and adds the extra objects and attachments. Both need the same
 * definition, number of levels and naming choice, because merging throws when a mesh uses a bone
 * that the skeleton lacks. The names from GetAttachmentRequiredBones can be handed to BuildBones
 * as forced bones, for bones that carry attachments but move no mesh.
 */
namespace ZazovaZido;

/// <summary>Turns a <see cref="CharacterDefinition"/> into bones, meshes and attachments below a target object.</summary>
public static class CharacterBuilding
{
    /// <summary>
    /// Level 1 of Body is Body_LOD1. The source models must name their objects in this form, since
    /// a piece that is not found is left out of the merge without an error.
    /// </summary>
    public static string CreateLODName(string name, int level) => $"{name}_LOD{level}";
    public static string[] CreateLODNames(string[] names, int level) => [.. names.Select(name => CreateLODName(name, level))];

    /// <summary>
    /// Adds to the caller's list and keeps what it holds; a bone name that several parts share goes
    /// in once.
    /// </summary>
    public static void GetAttachmentRequiredBones(CharacterDefinition definition, List<string> boneNames)
    {
        foreach (var part in definition.SubDefinitions)
        {
            if (part.Source?.Get<CharacterAttachmentRoot>() is not { } root) continue;
            root.EnsureBoneLookup();
            foreach (var bone in root.AttachmentBones)
                if (!boneNames.Contains(bone.Owner.Name)) boneNames.Add(bone.Owner.Name);
        }
    }

    /// <param name="forcedBones">Are copied though no mesh uses them.</param>
    /// <param name="targetBones">Are taken from the target's children where it has them.</param>
    /// <param name="useLODNames">The finest level too bears its number in its name.</param>
    public static BoneHierarchy BuildBones(SceneObject target, CharacterDefinition definition, float[] lodSettings,
        IReadOnlyList<string> forcedBones, IReadOnlyList<string> targetBones, bool useLODNames)
    {
        var skeleton = new BoneHierarchy();
        // Empty lodSettings mean zero levels, so no mesh then contributes bones.
        AddBonesToHierarchy(skeleton, definition, lodSettings.Length, useLODNames);
        // Parts without a source drop out here; a model that serves several parts is listed once
        // for each.
        SceneObject[] sources = [.. definition.SubDefinitions.Select(part => part.Source).OfType<SceneObject>()];
        foreach (var source in sources) skeleton.RecurseChildrenForRequiredBones(source, forcedBones);
        skeleton.DeriveBoneHierarchy(sources);
        skeleton.AddTargetBones(target, targetBones);
        // The objects are made last, when the needed names, their hierarchy and the target's own
        // bones have been gathered.
        skeleton.InstantiateBoneHierarchy(target);
        return skeleton;
    }

    /// <param name="generated">Gains the objects of the combined meshes and the copies of the extra objects.</param>
    public static void BuildCharacter(SceneObject target, CharacterDefinition definition, float[] lodSettings,
        BoneHierarchy skeleton, List<SceneObject> generated, bool useMeshPool, bool useLODNames)
    {
        var grid = CombineAndBuildBaseMeshes(target, definition, lodSettings.Length, skeleton, useMeshPool, useLODNames);
        MeshRenderer[] renderers = [.. grid.SelectMany(level => level)];
        generated.AddRange(renderers.Select(renderer => renderer.Owner));
        // Waits until all levels are combined, as the shared box spans them all.
        RebuildMeshBounds(renderers);
        // Without settings the grid has no rows either, and the target's own LOD group stays as it
        // is.
        if (lodSettings is not []) ModelHelpers.GroupMeshesIntoLODs(target, grid, lodSettings);
        BuildExtras(target, definition, skeleton, generated);
        AddAttachments(target, definition);
        RebuildAnimator(target);
    }

    /// <summary>
    /// Only level 0 can keep its plain name: Body gives Body and Body_LOD1 for levels 0 and 1, or
    /// Body_LOD0 and Body_LOD1 with useLODNames.
    /// </summary>
    static string[] NamesAt(string[] names, int level, bool useLODNames) =>
        level == 0 && !useLODNames ? names : CreateLODNames(names, level);

    static void AddBonesToHierarchy(BoneHierarchy skeleton, CharacterDefinition definition, int levels, bool useLODNames)
    {
        for (int level = 0; level < levels; level++)
            foreach (var part in definition.SubDefinitions)
                skeleton.AddBonesFromMeshList(part.Source, NamesAt(part.ObjectNames, level, useLODNames));
    }

    /// <summary>A row for each level of detail, with a renderer for each part.</summary>
    static MeshRenderer[][] CombineAndBuildBaseMeshes(SceneObject target, CharacterDefinition definition, int levels,
        BoneHierarchy skeleton, bool useMeshPool, bool useLODNames)
    {
        return [.. Enumerable.Range(0, levels).Select(BuildLevel)];

        MeshRenderer[] BuildLevel(int level) => [.. definition.SubDefinitions.Select(part => CombineMeshes(part, level))];

        MeshRenderer CombineMeshes(CharacterSubDefinition part, int level)
        {
            string name = NamesAt([part.Name], level, useLODNames)[0];
            string[] pieces = NamesAt(part.ObjectNames, level, useLODNames);
            var renderer = ModelHelpers.CombineMeshes(part.Source, target, pieces, name, part.Materials, skeleton, useMeshPool);
            renderer.SetOverrides(part.PropertyBlock);
            return renderer;
        }
    }

    /// <summary>All parts and levels get one box, which holds the origin too.</summary>
    static void RebuildMeshBounds(MeshRenderer[] renderers)
    {
        var bounds = renderers.Aggregate(default(Bounds), (box, renderer) => box.Enclosing(renderer.Mesh!.Bounds));
        // Replaces the box from the merge, which spans only that skin's own pieces. Rigid copies
        // are not skinned and keep theirs.
        foreach (var skin in renderers.OfType<SkinnedMeshRenderer>()) skin.LocalBounds = bounds;
    }

    static void BuildExtras(
        SceneObject target, CharacterDefinition definition, BoneHierarchy skeleton, List<SceneObject> generated)
    {
        foreach (var extra in definition.ExtraObjects)
        {
            // The extra's parent in the source model is matched by name to a new bone; without a
            // match the copy hangs on the target itself. An extra must therefore have a parent.
            var holder = skeleton.GetBoneTransformByName(extra.Parent!.Name) ?? target;
            generated.Add(holder.Add(extra.CopyWithChildren()));
        }
    }

    static void AddAttachments(SceneObject target, CharacterDefinition definition)
    {
        var root = target.Add(new CharacterAttachmentRoot());
        // Where Attach returns null, nothing is renamed and the loop goes on.
        foreach (var attachment in definition.AttachmentDefinitions)
            root.Attach(attachment.ObjectName, attachment.BoneVariantIndex)?.Name = attachment.Name;
    }

    // The animator stays, because the template's other components know it. It finds its bones by their names.
    static void RebuildAnimator(SceneObject target)
    {
        if (target.Get<Animator>() is not { } animator) return;
        animator.ApplyRootMotion = true;
        animator.Rebind();
    }
}
