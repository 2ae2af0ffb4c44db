namespace ZazovaZido;

/// <summary>Something to announce: the name of the handler that shows it, and for how many seconds.</summary>
public class MatchHUDMessage
{
    public string MessageType = "";
    public float Duration;
}

/// <summary>A message of one term, or of plain text.</summary>
public sealed class MatchHUDMessageSimple : MatchHUDMessage
{
    public string MessageText = "";
}

/// <summary>Who scored, who helped, and what the clock showed.</summary>
public sealed class MatchHUDMessageGoal : MatchHUDMessage
{
    public Team? ScoringTeam;
    public Player? GoalScorer, GoalAssist, GoalSecondAssist;
    public float GoalTime;
}

/// <summary>Why the whistle blew, and against whom.</summary>
public class MatchHUDMessageStopPlay : MatchHUDMessage
{
    public Team? PenaltyTeam;
    public StopPlayInfo.Reason PenaltyCause;
}

/// <summary>A whistle that sends somebody to the sin bin.</summary>
public sealed class MatchHUDMessagePenalty : MatchHUDMessageStopPlay
{
    public bool PenaltyMajor;
}

/// <summary>The types of message, which are also the names of their handlers' objects.</summary>
public static class MessageTypes
{
    public const string Goal = "Goal", Penalty = "Penalty", StopPlay = "StopPlay", Faceoff = "Faceoff";
}
