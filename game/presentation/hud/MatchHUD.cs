namespace ZazovaZido;

/// <summary>The root of a match's panels. Once they are set up, each shows and hides itself.</summary>
public class MatchHUD : MatchObserver
{
    public required MatchHUDVersus Versus;
    public required MatchHUDIntroPlayerDetails IntroPlayerDetails;
    public required MatchHUDFirstLine FirstLine;
    public required MatchHUDLines Lines;
    public required MatchHUDPeriod PeriodStart;
    public required MatchHUDInPlay InPlay;
    public required MatchHUDReplay Replay;
    public required MatchHUDMessenger Messenger;
    public required MatchHUDEndPeriodStats PeriodStats;
    public required MatchHUDShootoutMinigame Shootout;

    public override Match Match
    {
        set
        {
            base.Match = value;
            Setup();
        }
    }

    protected override StepOrder Order => StepOrder.Screens;

    public virtual void Setup() => SetUp(Versus, FirstLine, Lines, PeriodStart, InPlay, Replay, Messenger, Shootout);

    protected void SetUp(params ReadOnlySpan<MatchHUDPanel> panels)
    {
        foreach (var panel in panels) panel.Setup(this);
    }
}
