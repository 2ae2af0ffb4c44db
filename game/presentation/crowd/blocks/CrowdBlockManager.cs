using static TollmarkPackages.AutoQualitySettings.QualitySettingsManager;

namespace ZazovaZido;

/// <summary>Fills the blocks with spectators in the round, and lets them follow the crowd's intensity.</summary>
public sealed class CrowdBlockManager : Component
{
    /// <summary>A lower variation uses only the first ones.</summary>
    public required Template[] PersonTemplates;
    public required CrowdAnimationConfig Animation;
    public required CrowdBlock[] CrowdBlocks;
    public required Material LegacyMaterial;

    /// <summary>The width of a seat.</summary>
    public float TemplateWidth = 1;

    /// <summary>Instanced spectators differ by showing other rows of their picture.</summary>
    public float TextureVOffsetStep = 0.1f;
    public int TextureVOffsetStepCount = 1;

    public QualityFieldCrowdConfig InstancedConfigs = new(), LegacyConfigs = new();
    public bool UseDebugClassification, DebugForceLegacy;
    public BenchmarkClassification DebugClassification;

    /// <summary>Holds over the material of every spectator: the teams' colours.</summary>
    public readonly Properties Colours = new();

    readonly List<CrowdAnimator> crowdAnimators = [];
    CrowdBlockManagerDebugger? debugger;

    /// <summary>From 0 to 1.</summary>
    public float CrowdIntensity { get; set; }
    public bool InstancingSupported => GraphicsDevice.Current.SupportsInstancing && !DebugForceLegacy;

    /// <summary>Before the crowd returns to the state of play, or nobody would see a moment's cause for joy.</summary>
    protected override StepOrder Order => StepOrder.Spectators;

    public void GenerateCrowd()
    {
        var configs = InstancingSupported ? InstancedConfigs : LegacyConfigs;
        GenerateCrowd((UseDebugClassification ? configs.GetValueForQuality(DebugClassification) : configs.GetValue())
            ?? throw new ContentException($"{this} has no crowd config for this quality class."));
    }

    public void GenerateCrowd(CrowdConfig config)
    {
        ClearCrowd();
        var legacyMaterialCopy = LegacyMaterial.Copy();
        foreach (var block in CrowdBlocks)
            block.GenerateCrowd(this, config, InstancingSupported, legacyMaterialCopy, crowdAnimators);
    }

    /// <summary>The spectators' objects stay until their blocks are filled again.</summary>
    public void ClearCrowd()
    {
        InstancedAnimationManager.Instance?.Clear();
        crowdAnimators.Clear();
    }

    protected override void Started()
    {
        GenerateCrowd();
        if (DebugPanel.Instance is not { } panel) return;
        debugger = new(this);
        panel.OptionContainers.Add(debugger);
    }

    protected override void Step()
    {
        foreach (var animator in crowdAnimators) animator.Update(Time.Delta, CrowdIntensity);
    }

    protected override void Destroyed()
    {
        ClearCrowd();
        if (debugger is not null) DebugPanel.Instance?.OptionContainers.Remove(debugger);
    }
}
