namespace Blueline.Engine;

/// <summary>Draws all instanced animations, with one renderer for each mesh.</summary>
public sealed class InstancedAnimationManager : Singleton<InstancedAnimationManager>
{
    sealed record Batch(InstancedRenderer Renderer, PoseSheet Sheet, List<InstancedAnimation> Members);

    readonly Dictionary<Mesh, Batch> batches = [];

    /// <summary>Forgets all characters.</summary>
    public void Clear()
    {
        foreach (var batch in batches.Values) batch.Renderer.Owner.DestroyNow();
        batches.Clear();
    }

    internal static InstancedAnimationManager Require() =>
        Instance ?? World.Spawn(new(nameof(InstancedAnimationManager))).Add(new InstancedAnimationManager());

    internal PoseSheet Add(InstancedAnimation animation, Properties? overrides)
    {
        var mesh = animation.Skin.Mesh!.WithBonesPerVertex(animation.BonesPerVertex);
        if (!batches.TryGetValue(mesh, out var batch))
        {
            batch = NewBatch(mesh, animation, overrides);
            batches.Add(mesh, batch);
        }
        batch.Members.Add(animation);
        return batch.Sheet;
    }

    protected internal override void LateStep()
    {
        foreach (var (renderer, _, members) in batches.Values)
        {
            members.RemoveAll(static member => member.IsDestroyed);
            if (renderer.Instances.Length != members.Count) renderer.Instances = [.. members.Select(member => member.Advance(0))];
            for (int i = 0; i < members.Count; i++) renderer.Instances[i] = members[i].Advance(Time.Delta);
            renderer.Changed();
        }
    }

    Batch NewBatch(Mesh mesh, InstancedAnimation first, Properties? overrides)
    {
        var sheet = new PoseSheet(first.Owner, first.Skin, first.Clips);
        var renderer = new InstancedRenderer(mesh, first.Skin.SharedMaterial.Copy().With("_Poses", sheet.Texture), []);
        renderer.SetOverrides(overrides);
        Owner.Add(Building.New(mesh.Name, renderer));
        return new(renderer, sheet, []);
    }
}
