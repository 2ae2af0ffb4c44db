namespace ZazovaZido;

/// <summary>A text for each quality class.</summary>
public sealed class QualityFieldString : QualityField<string>
{
    protected override bool IsValid(string? value) => !string.IsNullOrEmpty(value);
}
