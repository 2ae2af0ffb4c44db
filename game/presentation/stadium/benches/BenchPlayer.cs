namespace ZazovaZido;

/// <summary>A character on a bench: baked meshes that wear the look of whoever has the seat.</summary>
public sealed class BenchPlayer : Component
{
    public BenchPlayerBake? Bake;
    public int BakeIndex;

    /// <summary>For each renderer: which of the bench's materials it takes, and which part of a player's look.</summary>
    public int[] MaterialIndexes = [];
    public string[] DefinitionNames = [];

    List<MeshRenderer> Renderers => field ??= Owner.AllBelow<MeshRenderer>(includeInactive: true);

    public void AssignMaterials(Material[] materials)
    {
        foreach (var (renderer, index) in Renderers.Zip(MaterialIndexes)) renderer.SharedMaterial = materials[index];
    }

    public void AssignPlayer(Player player)
    {
        foreach (var part in player.SubDefinitions)
            for (int i = 0; i < Math.Min(Renderers.Count, DefinitionNames.Length); i++)
                if (part.Name == DefinitionNames[i]) Renderers[i].SetOverrides(part.PropertyBlock);
    }

    protected override void WhenEnabled() => ShowSample();
    protected override void Rehearse() => ShowSample();

    void ShowSample()
    {
        if (Bake is not { BakedMeshes.Length: > 0 }) return;
        var meshes = Bake.BakedMeshes[BakeIndex % Bake.SampleCount];
        for (int i = 0; i < Renderers.Count; i++) Renderers[i].Mesh = meshes[i];
    }
}
