namespace ZazovaZido;

/// <summary>Lays the effect over the finished picture.</summary>
public sealed class FXRendererAdditiveState(FXRenderer renderer)
    : FXRendererCommandBufferState(renderer, ExtraDraw.Moment.AfterBlended);
