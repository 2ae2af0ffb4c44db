namespace ZazovaZido;

/// <summary>Shows a line of text.</summary>
public sealed class MatchHUDMessageHandlerSimple : MatchHUDMessageHandler<MatchHUDMessageSimple>
{
    Text Text => field ??= Owner.Below<Text>(includeInactive: true)!;

    protected override void SetupForMessage(MatchHUDMessageSimple? message)
    {
        SetTeamShirt(null);
        Text.Value = message is null ? "" : Localisation.Find(message.MessageText) is { Length: > 0 } text ? text : message.MessageText;
    }
}
