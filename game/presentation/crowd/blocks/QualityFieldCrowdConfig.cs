namespace ZazovaZido;

/// <summary>A crowd config for each quality class.</summary>
public sealed class QualityFieldCrowdConfig : QualityField<CrowdConfig>
{
    protected override bool IsValid(CrowdConfig? value) => value is not null;
}
