namespace ZazovaZido;

/// <summary>A character on a bench: baked meshes that wear the look of whoever has the seat.</summary>
public sealed class BenchPlayer : Component
{
    public BenchPlayerBake? Bake;
    public int BakeIndex;

    /// <summary>For each renderer: which of the bench's materials it takes, and which part of a player's look.</summary>
    public int[] MaterialIndexes = [];
    public string[] DefinitionNames = [];

    Mesh[]? ownMeshes;

    List<MeshRenderer> Renderers => field ??= Owner.AllBelow<MeshRenderer>(includeInactive: true);

    public void AssignMaterials(Material[] materials)
    {
        foreach (var (renderer, index) in Renderers.Zip(MaterialIndexes)) renderer.SharedMaterial = materials[index];
    }

    public void AssignPlayer(Player player)
    {
        foreach (var (renderer, name) in Renderers.Zip(DefinitionNames))
        {
            if (player.characterDefinition.GetSubDefinition(name) is not { } part) continue;
            renderer.SetOverrides(part.PropertyBlock);
            if (part.Materials is [{ } material, ..]) renderer.SharedMaterial = material;
        }

        // His costume's picture fits no meshes but his own.
        SkinnedMeshRenderer?[] skins =
            [.. Renderers.Select(seated => player.Owner.Child(seated.Owner.Name)?.Get<SkinnedMeshRenderer>())];
        ownMeshes = skins.Contains(null) ? null : Bake?.BakeSeated(player.Owner, skins!);
        ShowSample();
    }

    protected override void WhenEnabled() => ShowSample();
    protected override void Rehearse() => ShowSample();

    void ShowSample()
    {
        if (Bake is not { BakedMeshes.Length: > 0 }) return;
        var meshes = ownMeshes ?? Bake.BakedMeshes[BakeIndex % Bake.SampleCount];
        for (int i = 0; i < Renderers.Count; i++) Renderers[i].Mesh = meshes[i];
    }
}
