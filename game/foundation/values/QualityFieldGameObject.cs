namespace ZazovaZido;

/// <summary>A template for each quality class.</summary>
public sealed class QualityFieldGameObject : QualityField<Template>
{
    protected override bool IsValid(Template? value) => value is not null;
}
