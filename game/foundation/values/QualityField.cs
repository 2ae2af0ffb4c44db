using static TollmarkPackages.AutoQualitySettings.QualitySettingsManager;

namespace ZazovaZido;

/// <summary>One value for each quality class; a class without a usable value takes the next lower one's.</summary>
public abstract class QualityField<T>
{
    public T? Low, Medium, High, VeryHigh;

    public T? GetValue() => GetValueForQuality(instance.GetDeviceBenchmarkClassification());
    public T? GetValueForQuality(BenchmarkClassification quality) => ValueOf(GetActualQualityForQuality(quality));
    public BenchmarkClassification GetActualQuality() => GetActualQualityForQuality(instance.GetDeviceBenchmarkClassification());

    public BenchmarkClassification GetActualQualityForQuality(BenchmarkClassification quality) =>
        quality is <= BenchmarkClassification.Low or > BenchmarkClassification.VeryHigh ? BenchmarkClassification.Low
        : IsValid(ValueOf(quality)) ? quality
        : GetActualQualityForQuality(quality - 1);

    protected abstract bool IsValid(T? value);

    T? ValueOf(BenchmarkClassification quality) => quality switch
    {
        BenchmarkClassification.VeryHigh => VeryHigh,
        BenchmarkClassification.High => High,
        BenchmarkClassification.Medium => Medium,
        _ => Low,
    };
}

/// <summary>A whole number for each quality class.</summary>
public sealed class QualityFieldInt : QualityField<int>
{
    protected override bool IsValid(int value) => true;
}

/// <summary>A number for each quality class.</summary>
public sealed class QualityFieldFloat : QualityField<float>
{
    protected override bool IsValid(float value) => true;
}

/// <summary>A text for each quality class.</summary>
public sealed class QualityFieldString : QualityField<string>
{
    protected override bool IsValid(string? value) => !string.IsNullOrEmpty(value);
}

/// <summary>A template for each quality class.</summary>
public sealed class QualityFieldGameObject : QualityField<Template>
{
    protected override bool IsValid(Template? value) => value is not null;
}

/// <summary>Several templates for each quality class.</summary>
public sealed class QualityFieldGameObjects : QualityField<Template[]>
{
    protected override bool IsValid(Template[]? value) => value is { Length: > 0 };
}

/// <summary>Templates of stadium lights for each quality class.</summary>
public sealed class QualityFieldStadiumLightSequence : QualityField<Template[]>
{
    protected override bool IsValid(Template[]? value) => value is { Length: > 0 };
}
