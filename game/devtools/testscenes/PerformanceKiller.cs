namespace ZazovaZido;

/// <summary>Does sums that nobody needs, for a look at how the game copes with a slow computer.</summary>
public sealed class PerformanceKiller : Component
{
    public const int kMaximumSquareRootKCount = 10000;

    /// <summary>Thousands of square roots a frame.</summary>
    public int SquareRootKCount;

    float sum;

    protected override void Step()
    {
        for (int i = 0; i < SquareRootKCount * 1000; i++) sum += MathF.Sqrt(i);
    }
}
