namespace ZazovaZido;

/// <summary>Draws the effect before all else; an opaque one then hides what lies behind it.</summary>
public sealed class FXRendererPreGeometryState(FXRenderer renderer)
    : FXRendererCommandBufferState(renderer, ExtraDraw.Moment.BeforeOpaque);
