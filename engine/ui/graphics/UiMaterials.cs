namespace Blueline.Engine;

/// <summary>Materials for graphics.</summary>
public static class UiMaterials
{
    sealed class Common
    {
        public readonly Material Portrait = New("Portrait");
    }

    /// <summary>Reads the red of the image's colour as how far the picture is greyed out: black shows it as it is.</summary>
    public static Material Portrait => World.Shared<Common>().Portrait;

    /// <summary>A material with a shader of desktop/shaders, set up for a canvas.</summary>
    public static Material New(string shader, Blend blend = Blend.Alpha) =>
        new(shader) { Blend = blend, TwoSided = true, DepthTest = false };
}
