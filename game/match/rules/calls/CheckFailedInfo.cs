namespace ZazovaZido;

/// <summary>A check that found nobody in reach, or that lost its contest.</summary>
public readonly record struct CheckFailedInfo(Player Player, CheckFailedInfo.FailedReason Reason)
{
    public enum FailedReason { OutOfRange, Decision }
}
