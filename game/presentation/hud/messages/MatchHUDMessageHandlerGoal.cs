namespace ZazovaZido;

/// <summary>The banner of a goal.</summary>
public sealed class MatchHUDMessageHandlerGoal : MatchHUDMessageHandler<MatchHUDMessageGoal>
{
    /// <summary>Terms.</summary>
    public required string Goal, ShortHandedGoal, PowerplayGoal, Scorer, OneAssist, TwoAssist;
    public TeamBadge? Badge;
    public ArcadeCharacterCard? Card;

    /// <summary>Stands in the scorer's place when there is none to praise.</summary>
    public SceneObject? OwnGoalNote;

    Match? match;

    protected override void SetupForMessage(MatchHUDMessageGoal? message)
    {
        if (message is null) return;
        var team = message.ScoringTeam;
        bool ownGoal = team is not null && message.GoalScorer?.team == team.OpposingTeam;
        var scorer = ownGoal ? null : message.GoalScorer;
        SetTeamShirt(team);
        if (scorer is not null) Card?.Show(scorer.playerData, scorer.team.teamData);

        // An own goal must not be credited to the last scorer's card.
        Card?.Owner.SetActive(scorer is not null);
        OwnGoalNote?.SetActive(ownGoal);
        Params["GOALTYPE"] =
            Localisation.Get((int?)team?.currentAdvantage switch { < 0 => ShortHandedGoal, > 0 => PowerplayGoal, _ => Goal });
        Params["TEAMNAME"] = team?.teamData.TeamName;
        Params["PLAYERNAME"] = scorer?.playerData.CallName;
        Params["GOALTIME"] = StringHelpers.GetAsTimeString(message.GoalTime);
        Params["ScorerNum"] = Params["ASSISTNUM1"] = Params["ASSISTNUM2"] = "";
        Params["ASSISTNAME1"] = message.GoalAssist?.playerData.CallName;
        Params["ASSISTNAME2"] = message.GoalSecondAssist?.playerData.CallName;
        Params["ASSIST"] =
            message.GoalAssist is null ? "" : Params.Translate(message.GoalSecondAssist is null ? OneAssist : TwoAssist);
        Params["SCORER"] = scorer is null ? "" : Params.Translate(Scorer);
        if (team is null) return;
        Badge?.Show(team);
        if (match is not null) return;
        match = team.match;
        Listen(match.StateManager.StateMachine[StatePaths.PostMatch]!.OnEnterState, () => Owner.SetActive(false));
    }
}
