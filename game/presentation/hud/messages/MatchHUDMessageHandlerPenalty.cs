namespace ZazovaZido;

/// <summary>Announces a penalty.</summary>
public sealed class MatchHUDMessageHandlerPenalty : MatchHUDMessageHandler<MatchHUDMessagePenalty>
{
    public required string MinorPenalty, MajorPenalty;

    /// <summary>The name of each reason and a line that explains it: terms, in the order of the reasons.</summary>
    public required string[] PenaltyCauses, Explanations;

    protected override void SetupForMessage(MatchHUDMessagePenalty? message)
    {
        if (message is null) return;
        SetTeamShirt(message.PenaltyTeam);
        Params["TEAMNAME"] = message.PenaltyTeam?.teamData.TeamName;
        Params["OUTCOME"] = Localisation.Get(message.PenaltyMajor ? MajorPenalty : MinorPenalty);
        Params["PENALTY_MSG"] = Localisation.Get(PenaltyCauses[(int)message.PenaltyCause]);
        Params["EXPLANATION"] = Localisation.Get(Explanations[(int)message.PenaltyCause]);
    }
}
