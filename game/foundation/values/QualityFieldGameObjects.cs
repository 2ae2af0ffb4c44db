namespace ZazovaZido;

/// <summary>Several templates for each quality class.</summary>
public sealed class QualityFieldGameObjects : QualityField<Template[]>
{
    protected override bool IsValid(Template[]? value) => value is { Length: > 0 };
}
