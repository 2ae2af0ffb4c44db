namespace ZazovaZido;

/// <summary>The state of one thing at one moment of a recording.</summary>
public interface IReplayFrame
{
    /// <summary>Game time.</summary>
    float Time { get; }
}
