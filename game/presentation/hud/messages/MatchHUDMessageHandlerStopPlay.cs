namespace ZazovaZido;

/// <summary>Says why play was stopped.</summary>
public sealed class MatchHUDMessageHandlerStopPlay : MatchHUDMessageHandler<MatchHUDMessageStopPlay>
{
    /// <summary>A term for each reason, in their order.</summary>
    public required string[] PenaltyCauses;

    protected override void SetupForMessage(MatchHUDMessageStopPlay? message)
    {
        if (message is null) return;
        SetTeamShirt(message.PenaltyTeam);
        Params["TEAMNAME"] = message.PenaltyTeam?.teamData.TeamName;
        Params["PENALTY_MSG"] = Localisation.Get(PenaltyCauses[(int)message.PenaltyCause]);
    }
}
