namespace Blueline.Engine;

/// <summary>
/// The properties by which a material tests and changes the marks that earlier ones have left in the picture. The pictures of
/// dioramas keep such marks; where a picture keeps none, every test is passed.
/// </summary>
public static class Stencil
{
    public enum Comparison { Disabled, Never, Less, Equal, LessEqual, Greater, NotEqual, GreaterEqual, Always }

    public enum Change { Keep, Zero, Replace, IncrementSaturate, DecrementSaturate, Invert, IncrementWrap, DecrementWrap }

    public const string Reference = "_Stencil", Compare = "_StencilComp", PassOperation = "_StencilOp";
    public const string ReadMask = "_StencilReadMask", WriteMask = "_StencilWriteMask";

    public static Material WithStencil(
        this Material material, int reference, Comparison compare, Change onPass, int readMask, int writeMask) =>
        material.With(Reference, reference).With(Compare, (int)compare).With(PassOperation, (int)onPass)
            .With(ReadMask, readMask).With(WriteMask, writeMask);
}
