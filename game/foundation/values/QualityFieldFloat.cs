namespace ZazovaZido;

/// <summary>A number for each quality class.</summary>
public sealed class QualityFieldFloat : QualityField<float>
{
    protected override bool IsValid(float value) => true;
}
