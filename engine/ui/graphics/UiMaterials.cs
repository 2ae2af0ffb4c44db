using System.Runtime.CompilerServices;

namespace Blueline.Engine;

/// <summary>Materials for graphics.</summary>
public static class UiMaterials
{
    sealed class Common
    {
        public readonly Material Portrait = New("Portrait");
        public readonly ConditionalWeakTable<Texture, Material> PortraitsByKit = [];
    }

    /// <summary>Reads the red of the image's colour as how far the picture is greyed out: black shows it as it is.</summary>
    public static Material Portrait => World.Shared<Common>().Portrait;

    /// <summary>A portrait under a picture of its wearer's kit, which takes the image's recolouring.</summary>
    public static Material PortraitWith(Texture kit) =>
        World.Shared<Common>().PortraitsByKit.GetValue(kit, static kit => New("TeamPortrait").With("_KitTex", kit));

    /// <summary>A material with a shader of desktop/shaders, set up for a canvas.</summary>
    public static Material New(string shader, Blend blend = Blend.Alpha) =>
        new(shader) { Blend = blend, TwoSided = true, DepthTest = false };
}
