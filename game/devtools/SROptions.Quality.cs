using System.ComponentModel;
using TollmarkPackages.AutoQualitySettings;

namespace ZazovaZido;

// How finely and how often the window draws. What it could not do is taken as the nearest thing that it can.
public sealed partial class SROptions
{
    const float LeastLodBias = 0.01f;

    [Category(Quality)]
    public QualitySettingsManager.BenchmarkClassification BenchmarkClassification =>
        QualitySettingsManager.instance.GetDeviceBenchmarkClassification();

    [Category(Quality)]
    public int TargetFrameRate
    {
        get => Graphics.TargetFrameRate;
        set => Graphics.TargetFrameRate = Math.Max(1, value);
    }

    /// <summary>Samples a pixel, in the rich picture.</summary>
    [Category(Quality)]
    public int Antialiasing
    {
        get => Graphics.Samples;
        set => Graphics.Samples = value switch { < 2 => 0, < 4 => 2, < 8 => 4, _ => 8 };
    }

    /// <summary>0 is the plain picture, 1 the rich one.</summary>
    [Category(Quality)]
    public int QualityLevel
    {
        get => Graphics.IsRich ? 1 : 0;
        set
        {
            Graphics.ShaderDetail = value > 0 ? GraphicsDevice.RichDetail : GraphicsDevice.PlainDetail;
            Graphics.RehearsalWanted = true;
        }
    }

    [Category(Quality)]
    public float LODBias
    {
        get => Graphics.LodBias;
        set => Graphics.LodBias = MathF.Max(LeastLodBias, value);
    }

    [Category(Quality)]
    public int MaximumLODLevel
    {
        get => Graphics.FinestLodLevel;
        set => Graphics.FinestLodLevel = Math.Max(0, value);
    }

    static GraphicsDevice Graphics => GraphicsDevice.Current;
}
