namespace Blueline.Pictures;

// The panels that an intro can ask for.
public static partial class Samples
{
    public static void IntroArena(ScreenStage stage) => AskFor(stage, PanelEvents.IntroArena);
    public static void IntroOpposition(ScreenStage stage) => AskFor(stage, PanelEvents.IntroOpposition);
    public static void IntroStar(ScreenStage stage) => AskFor(stage, PanelEvents.IntroCharacterCardLeftWing);
    public static void IntroVersus(ScreenStage stage) => AskFor(stage, PanelEvents.TeamAtTeam);
    public static void IntroTutorialVersus(ScreenStage stage) => AskFor(stage, PanelEvents.TeamAtTeamTutorial);
    public static void IntroWelcome(ScreenStage stage) => AskFor(stage, PanelEvents.TeamAtTeamTutorialWelcome);

    public static void IntroPlayerDetails(ScreenStage stage) =>
        AskFor(stage, PanelEvents.ShowAwayCenterDetails, hud => hud.IntroPlayerDetails.Setup(hud));

    public static void IntroLineup(ScreenStage stage) => AskFor(stage, PanelEvents.TeamAtTeam, hud =>
    {
        hud.Versus.Owner.Parent!.Add(VersusPanels.Lineup()).Get<MatchHUDPanel>()!.Setup(hud);
        hud.Versus.Owner.DestroyNow();
    });

    /// <summary>Holds a real intro on its first picture.</summary>
    static void AskFor(ScreenStage stage, string panel, Action<MatchHUD>? prepare = null)
    {
        var match = stage.Studio.WatchMatch();
        match.Stadium.matchTimelines.Intro.Timeline.Pause();
        prepare?.Invoke(World.Find<MatchHUD>()!);
        match.Presenter.GetShowEvent(panel).Raise(match);
    }
}
