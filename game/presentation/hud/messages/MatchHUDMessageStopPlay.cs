namespace ZazovaZido;

/// <summary>Why the whistle blew, and against whom.</summary>
public class MatchHUDMessageStopPlay : MatchHUDMessage
{
    public Team? PenaltyTeam;
    public StopPlayInfo.Reason PenaltyCause;
}
