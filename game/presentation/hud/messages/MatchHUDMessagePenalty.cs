namespace ZazovaZido;

/// <summary>A whistle that sends somebody to the sin bin.</summary>
public sealed class MatchHUDMessagePenalty : MatchHUDMessageStopPlay
{
    public bool PenaltyMajor;
}
