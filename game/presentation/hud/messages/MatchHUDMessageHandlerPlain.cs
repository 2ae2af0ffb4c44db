namespace ZazovaZido;

/// <summary>Says any message in one untranslated line, for those that have no panel of their own.</summary>
public sealed class MatchHUDMessageHandlerPlain : MatchHUDMessageHandler
{
    public required Text Text;

    public override void SetupForMessage(MatchHUDMessage? message) => Text.Value = message switch
    {
        MatchHUDMessageGoal goal => $"Goal scored by {goal.GoalScorer?.playerData.FullName}!",
        MatchHUDMessagePenalty penalty => $"{penalty.PenaltyCause} caused by {penalty.PenaltyTeam?.teamData.TeamName}",
        MatchHUDMessageSimple simple => simple.MessageText,
        _ => "",
    };
}
