namespace ZazovaZido;

/// <summary>Templates of stadium lights for each quality class.</summary>
public sealed class QualityFieldStadiumLightSequence : QualityField<Template[]>
{
    protected override bool IsValid(Template[]? value) => value is { Length: > 0 };
}
