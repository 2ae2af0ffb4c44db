namespace ZazovaZido;

/// <summary>Lets one of a chain's sounds be heard each time it is raised.</summary>
public sealed class WallChainRandomSound : Component
{
    /// <summary>Each plays its sound when it is shown.</summary>
    public required SceneObject[] Sounds;

    protected override void Created() => HideAll();
    protected override void WhenEnabled() => Rng.Cosmetic.Pick(Sounds)?.SetActive(true);
    protected override void WhenDisabled() => HideAll();

    void HideAll()
    {
        foreach (var sound in Sounds) sound.SetActive(false);
    }
}
