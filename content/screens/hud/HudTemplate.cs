namespace Blueline.Content;

/// <summary>The whole HUD of a match, on three canvases: over the players, over the controls, and the menus over all.</summary>
public static class HudTemplate
{
    public static SceneObject Build() => New("HUD",
        Screen("Energy", ScreenOrder.OverPlayers,
            EnergyBars.Build().Take(out MatchHUDPlayersEnergy energy),
            ReplayScreen.Build().Take(out MatchHUDReplay replay)),
        Screen("Match", ScreenOrder.Hud,
            Scoreboard.Build().Take(out MatchHUDInPlay inPlay),
            ObjectivesPanel.Build().Take(out MatchHUDObjectives objectives),
            IntroCaptions.Arena().Take(out MatchHUDIntroArena arena),
            IntroCaptions.Opposition().Take(out MatchHUDIntroOpposition opposition),
            IntroCaptions.Star().Take(out MatchHUDIntroCharacterCard star),
            IntroCaptions.PlayerDetails().Take(out MatchHUDIntroPlayerDetails details),
            IntroCaptions.Welcome().Take(out MatchHUDVersusTutorialWelcome welcome),
            VersusPanels.Match().Take(out MatchHUDVersus versus),
            VersusPanels.Tutorial().Take(out MatchHUDVersusTutorial tutorialVersus),
            LinePanels.FirstLine().Take(out MatchHUDFirstLine firstLine),
            LinePanels.Comparison().Take(out MatchHUDLines lines),
            PeriodPanels.Start().Take(out MatchHUDPeriod period),
            PeriodPanels.Summary().Take(out MatchHUDEndPeriodStats periodStats),
            MessageBanners.Build().Take(out MatchHUDMessenger messenger),
            ShootoutScreen.Build().Take(out MatchHUDShootoutMinigame shootout),
            ResultScreen.Build().Take(out MatchHUDPostMatchRewards result)),
        Screen("Menus", ScreenOrder.Menus,
            PauseScreen.Build().Take(out MatchHUDPause pause),
            QuestionScreen.Build(pause).Take(out MatchHUDConfirmQuit question)),
        new MatchHUDGame
        {
            Versus = versus, FirstLine = firstLine, PeriodStart = period, InPlay = inPlay, Messenger = messenger,
            Shootout = shootout, Replay = replay, Lines = lines, PeriodStats = periodStats,
            IntroArena = arena, PostMatchRewards = result, Pause = pause, ConfirmQuit = question, PlayersEnergy = energy,
            IntroOpposition = opposition, IntroCharacterCard = star, IntroPlayerDetails = details,
            VersusTutorial = tutorialVersus, VersusWelcomeTutorial = welcome, Objectives = objectives,
        }).Inactive();
}
