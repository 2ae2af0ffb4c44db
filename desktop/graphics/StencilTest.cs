namespace Blueline.Desktop;

/// <summary>Sets the graphics card to a material's <see cref="Stencil"/> properties.</summary>
sealed unsafe class StencilTest
{
    const uint Never = 0x0200, Keep = 0x1E00;

    /// <summary>By <see cref="Stencil.Change"/>.</summary>
    static readonly uint[] Operations = [Keep, 0, 0x1E01, 0x1E02, 0x1E03, 0x150A, 0x8507, 0x8508];

    bool isOn;

    public void Follow(Material material)
    {
        var compare = (Stencil.Comparison)material.GetFloat(Stencil.Compare);
        bool wanted = compare != Stencil.Comparison.Disabled;
        if (wanted != isOn) Gl.Switch(Gl.StencilTest, wanted);
        isOn = wanted;
        if (!wanted) return;

        // OpenGL numbers its comparisons in the same order.
        uint function = Never + (uint)(compare - Stencil.Comparison.Never);
        Gl.StencilFunc(function, (int)material.GetFloat(Stencil.Reference), (uint)material.GetFloat(Stencil.ReadMask));
        Gl.StencilOp(Keep, Keep, Operations[(int)material.GetFloat(Stencil.PassOperation)]);
        Gl.StencilMask((uint)material.GetFloat(Stencil.WriteMask));
    }
}
