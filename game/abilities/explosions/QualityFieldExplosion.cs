namespace ZazovaZido;

/// <summary>The template of an <see cref="Explosion"/> for each quality class.</summary>
public sealed class QualityFieldExplosion : QualityField<Template>
{
    protected override bool IsValid(Template? value) => value is not null;
}
