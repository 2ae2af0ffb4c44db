namespace ZazovaZido;

/// <summary>Both sides and the score, from the start of a period until its first faceoff.</summary>
public sealed class MatchHUDPeriod : MatchHUDPanel
{
    public required TeamBadge HomeTeam, AwayTeam;
    public required Text Title;

    bool doNotShow;

    public override void Show()
    {
        if (doNotShow) return;
        HomeTeam.TeamScore?.Set(Match.HomeTeam.score);
        AwayTeam.TeamScore?.Set(Match.AwayTeam.score);
        Title.Value = Clock.currentPeriodType == Rulebook.PeriodType.Regulation
            ? Localisation.Format("HUD/PeriodStart", Clock.CurrentPeriodName)
            : Localisation.Get("HUD/OvertimeStart");
        base.Show();
    }

    protected override void Connect()
    {
        HomeTeam.Show(Match.HomeTeam);
        AwayTeam.Show(Match.AwayTeam);
        OnEnter("Period.StartPeriod", Show);
        OnEnter("Period.OutOfPlay.Faceoff", Hide);
        OnEnter("Period.EndPeriod", () => doNotShow = Match.HomeTeam.delayAdvantage != 0 || Match.AwayTeam.delayAdvantage != 0);
    }
}
