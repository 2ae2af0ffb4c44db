/*
 * Gathers characters into batches by mesh and parent, each with one renderer. Add bakes a pose
 * sheet at the first use of a mesh and shares it with later characters, whatever their parent.
 * LateStep then moves each member on and writes the result into the renderer's instance array,
 * where index i belongs to Members[i].
 */
namespace Blueline.Engine;

/// <summary>Draws all instanced animations; those with the same mesh and parent are drawn, or culled, together.</summary>
public sealed class InstancedAnimationManager : Singleton<InstancedAnimationManager>
{
    sealed record Batch(InstancedRenderer Renderer, List<InstancedAnimation> Members);

    readonly Dictionary<(Mesh Mesh, SceneObject? Parent), Batch> batches = [];
    readonly Dictionary<Mesh, PoseSheet> sheets = [];

    /// <summary>Forgets all characters.</summary>
    public void Clear()
    {
        foreach (var batch in batches.Values) batch.Renderer.Owner.DestroyNow();
        batches.Clear();
        sheets.Clear();
    }

    internal static InstancedAnimationManager Require() =>
        Instance ?? World.Spawn(new(nameof(InstancedAnimationManager))).Add(new InstancedAnimationManager());

    internal PoseSheet Add(InstancedAnimation animation, Properties? overrides)
    {
        var mesh = animation.Skin.Mesh!.WithBonesPerVertex(animation.BonesPerVertex);
        // The first character's clips fill the sheet, and a later one with this mesh gets the same
        // sheet. It must exist before NewBatch, which reads its texture.
        if (!sheets.ContainsKey(mesh)) sheets[mesh] = new(animation.Owner, animation.Skin, animation.Clips);
        var key = (mesh, animation.Owner.Parent);
        if (!batches.ContainsKey(key)) batches[key] = NewBatch(mesh, animation.Skin.SharedMaterial, overrides);
        batches[key].Members.Add(animation);
        return sheets[mesh];
    }

    protected internal override void LateStep()
    {
        foreach (var (renderer, members) in batches.Values)
        {
            members.RemoveAll(static member => member.IsDestroyed);
            // A changed count calls for an array of the new length. Advance(0) fills it without
            // moving time on, since the loop below adds this frame's step.
            if (renderer.Instances.Length != members.Count)
                renderer.Instances = [.. members.Select(static member => member.Advance(0))];
            for (int i = 0; i < members.Count; i++) renderer.Instances[i] = members[i].Advance(Time.Delta);
            renderer.Changed();
        }
    }

    Batch NewBatch(Mesh mesh, Material material, Properties? overrides)
    {
        var renderer = new InstancedRenderer(mesh, material.Copy().With("_Poses", sheets[mesh].Texture), []);
        renderer.SetOverrides(overrides);
        Owner.Add(Building.New(mesh.Name, renderer));
        return new(renderer, []);
    }
}
