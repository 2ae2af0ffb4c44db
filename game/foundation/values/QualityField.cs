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
