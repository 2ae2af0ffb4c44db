namespace ZazovaZido;

/// <summary>Shows a line of text.</summary>
public sealed class MatchHUDMessageHandlerSimple : MatchHUDMessageHandler<MatchHUDMessageSimple>
{
    Text Text => field ??= Owner.Below<Text>(includeInactive: true)!;

    protected override void SetupForMessage(MatchHUDMessageSimple? message)
    {
        SetTeamShirt(null);
        string term = message?.MessageText ?? "";
        Text.Value = Localisation.Find(term) is { Length: > 0 } text ? text : term;
    }
}
