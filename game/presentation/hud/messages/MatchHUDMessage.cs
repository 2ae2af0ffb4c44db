namespace ZazovaZido;

/// <summary>Something to announce: the name of the handler that shows it, and for how many seconds.</summary>
public class MatchHUDMessage
{
    public string MessageType = "";
    public float Duration;
}
