namespace ZazovaZido;

/// <summary>A whole number for each quality class.</summary>
public sealed class QualityFieldInt : QualityField<int>
{
    protected override bool IsValid(int value) => true;
}
