namespace ZazovaZido;

/// <summary>Announces a penalty.</summary>
public sealed class MatchHUDMessageHandlerPenalty : MatchHUDMessageHandler<MatchHUDMessagePenalty>
{
    public required string MinorPenalty, MajorPenalty;

    /// <summary>A term for each reason, in their order.</summary>
    public required string[] PenaltyCauses;

    protected override void SetupForMessage(MatchHUDMessagePenalty? message)
    {
        if (message is null) return;
        SetTeamShirt(message.PenaltyTeam);
        Params["TEAMNAME"] = message.PenaltyTeam?.teamData.TeamName;
        Params["OUTCOME"] = Localisation.Get(message.PenaltyMajor ? MajorPenalty : MinorPenalty);
        Params["PENALTY_MSG"] = Localisation.Get(PenaltyCauses[(int)message.PenaltyCause]);
    }
}
