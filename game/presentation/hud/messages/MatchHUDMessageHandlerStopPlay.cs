namespace ZazovaZido;

/// <summary>Says why play was stopped.</summary>
public sealed class MatchHUDMessageHandlerStopPlay : MatchHUDMessageHandler<MatchHUDMessageStopPlay>
{
    /// <summary>The name of each reason and a line that explains it: terms, in the order of the reasons.</summary>
    public required string[] PenaltyCauses, Explanations;

    protected override void SetupForMessage(MatchHUDMessageStopPlay? message)
    {
        if (message is null) return;
        SetTeamShirt(message.PenaltyTeam);
        Params["TEAMNAME"] = message.PenaltyTeam?.teamData.TeamName;
        Params["PENALTY_MSG"] = Localisation.Get(PenaltyCauses[(int)message.PenaltyCause]);
        Params["EXPLANATION"] = Localisation.Get(Explanations[(int)message.PenaltyCause]);
    }
}
