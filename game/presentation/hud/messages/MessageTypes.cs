namespace ZazovaZido;

/// <summary>The types of message, which are also the names of their handlers' objects.</summary>
public static class MessageTypes
{
    public const string Goal = "Goal", Penalty = "Penalty", StopPlay = "StopPlay", Faceoff = "Faceoff";
}
