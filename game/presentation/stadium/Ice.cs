namespace ZazovaZido;

/// <summary>The visible ice, which skates dull and scratch more and more as a period runs.</summary>
public sealed class Ice : Component
{
    public Renderer[] IceRenderers = [];
    public Color CleanTint = Color.White, DirtyTint = Color.White;
    public float CleanScratches, DirtyScratches = 1;

    /// <summary>The brightness that the lighting profile gives it.</summary>
    public float TintMultiplier = 1;

    bool wears;

    public Match? Match { get; set; }

    protected override void Started() => wears = PlayerCollectionController.Instance?.ActiveGameMode is not null;

    protected override void Step()
    {
        float wear = wears && Match.Exists()
            ? Match.StateManager.timeKeeping.ElapsedPeriodTime / Match.Rulebook.RegulationPeriodDurationSeconds : 0;
        if (float.IsNaN(wear)) wear = 0;
        foreach (var renderer in IceRenderers)
        {
            renderer.Overrides().Set("_AlbedoTint", Color.Lerp(CleanTint, DirtyTint, wear).ToVector() * TintMultiplier);
            renderer.Overrides().Set("_Scratches", Maths.Lerp(CleanScratches, DirtyScratches, wear));
        }
    }
}
