namespace ZazovaZido;

/// <summary>Both sides and the score: from the start of a period until its first faceoff, and after a watched match.</summary>
public sealed class MatchHUDPeriod : MatchHUDPanel
{
    public required TeamBadge HomeTeam, AwayTeam;
    public required Text HomeTeamScoreText, AwayTeamScoreText, Title;

    bool doNotShow;

    public override void Show()
    {
        if (doNotShow) return;
        ShowScore(Clock.currentPeriodType == Rulebook.PeriodType.Regulation
            ? Localisation.Format("HUD/PeriodStart", Clock.CurrentPeriodName)
            : Localisation.Get("HUD/OvertimeStart"));
    }

    protected override void Connect()
    {
        HomeTeam.Show(Match.HomeTeam);
        AwayTeam.Show(Match.AwayTeam);
        OnEnter(StatePaths.StartPeriod, Show);
        OnEnter(StatePaths.Faceoff, Hide);
        OnEnter(StatePaths.EndPeriod, PeriodEnded);
    }

    void PeriodEnded()
    {
        doNotShow = Match.HomeTeam.delayAdvantage != 0 || Match.AwayTeam.delayAdvantage != 0;

        // No result screen follows a match between two computers, so the score stands under the winners' celebration.
        if (Match.HumanTeam is not null || Clock.MorePeriodsToPlay()) return;
        Root.Messenger.HideAllMessages();
        ShowScore(Localisation.Get("HUD/FinalScore"));
    }

    void ShowScore(string title)
    {
        HomeTeamScoreText.Set(Match.HomeTeam.score);
        AwayTeamScoreText.Set(Match.AwayTeam.score);
        Title.Value = title;
        base.Show();
    }
}
