namespace ZazovaZido;

/// <summary>The ring under a heap of coins, in its team's colour; it always lies flat on the ice.</summary>
public sealed class CoinHeapHighlighter : ObjectHighlighter
{
    public override bool IsOffscreenPlayerHighlight => false;
}
