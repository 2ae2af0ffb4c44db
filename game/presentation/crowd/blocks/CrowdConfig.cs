namespace ZazovaZido;

/// <summary>How rich the spectators of the blocks are.</summary>
/// <param name="Density">The share of the seats that is taken.</param>
/// <param name="BoneQuality">Bones for each vertex.</param>
/// <param name="PersonVariation">The share of the person templates that is used.</param>
public sealed record CrowdConfig(float Density = 0.5f, int BoneQuality = 2, float PersonVariation = 1);

/// <summary>A crowd config for each quality class.</summary>
public sealed class QualityFieldCrowdConfig : QualityField<CrowdConfig>
{
    protected override bool IsValid(CrowdConfig? value) => value is not null;
}
