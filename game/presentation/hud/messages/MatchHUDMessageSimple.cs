namespace ZazovaZido;

/// <summary>A message of one term, or of plain text.</summary>
public sealed class MatchHUDMessageSimple : MatchHUDMessage
{
    public string MessageText = "";
}
