using Blueline.Tools;

namespace Blueline.Pictures;

// The panels of the HUD, each over a real match that is held at the right moment.
public static partial class Samples
{
    public static void HudFaceoff(ScreenStage stage)
    {
        var match = stage.Studio.PlayMatch();
        stage.Studio.Until(() => HudOf(match).InPlay is { FaceOffTapTip.ActiveSelf: true });
        Hold();
    }

    public static void HudObjectives(ScreenStage stage)
    {
        stage.Start(ObjectiveScripts.HalfADay);
        stage.Studio.Reach(stage.PlayLadder(), StatePaths.PrepareFaceoff);
    }

    public static void HudFlags(ScreenStage stage)
    {
        var match = InPlay(stage);
        var offender = match.AwayTeam.players[2];
        MatchScripts.Foul(offender, major: true);
        match.PossessionPlayer = offender;
        stage.Studio.Until(() => offender.sinBinned);
        stage.Studio.Reach(match, StatePaths.InPlay, thenSeconds: 1.5f);
        Hold();
        HudOf(match).InPlay.AwayTeamHUD.DelayedPenalty.SetActive(true);
        HudOf(match).InPlay.SuddenDeath.SetActive(true);
    }

    /// <summary>The first moment of a match at which the human's goalie is behind the buttons.</summary>
    public static void HudOwnGoalie(ScreenStage stage)
    {
        var match = stage.Studio.PlayMatch();
        var goalie = match.HomeTeam.players[0];
        stage.Studio.Until(() =>
        {
            if (match.StateManager.State(StatePaths.Replay).Active) match.StateManager.StateMachine.Skip();
            return World.Running<FadeOverPlayers>().Exists(fade => fade.Group.Alpha < 0.2f && IsDrawn(fade) && fade.Covers(goalie));
        }, mostSeconds: 600);
        Hold();

        static bool IsDrawn(Component box) => box.Owner.Above<Canvas>() is { Enabled: true };
    }

    public static void HudSpecialReady(ScreenStage stage) => OfferSpecial(stage, cooldownLeft: 0.1f);
    public static void HudSpecialCooling(ScreenStage stage) => OfferSpecial(stage, cooldownLeft: 14);

    static void OfferSpecial(ScreenStage stage, float cooldownLeft)
    {
        var caster = AbilityScripts.CasterOf(InPlay(stage));
        AbilityScripts.Stage(caster, metresBeforeGoal: 30);
        caster.specialAbility!.CooldownTimeRemaining = cooldownLeft;
        stage.Studio.Seconds(0.35f);
        Hold();
    }

    /// <summary>A charged shot, raised and lowered powers, and opponents who have lost sight of the carrier.</summary>
    public static void HudEnergy(ScreenStage stage)
    {
        var match = InPlay(stage);
        var shooter = match.HomeTeam.players[1];
        match.PossessionPlayer = shooter;
        stage.Studio.Seconds(0.1f);
        shooter.stateManager.StartSlapShot();
        stage.Studio.Seconds(0.5f);
        Hold();
        shooter.arcadeAttributes.AddModifiers(shotPower: 1.5f, bodyCheckPower: 0.5f, hp: 1.5f, rescaleEnergy: false);
        shooter.specialAbility!.ShinobiSkillsEffectActive = true;
        match.OnEnergyChangedNotFromRegen.Raise(shooter);
    }

    public static void HudGoal(ScreenStage stage) => Say(stage, match => new MatchHUDMessageGoal
    {
        MessageType = MessageTypes.Goal, GoalTime = 754, ScoringTeam = match.HomeTeam,
        GoalScorer = match.HomeTeam.players[1], GoalAssist = match.HomeTeam.players[2],
        GoalSecondAssist = match.HomeTeam.players[3],
    });

    public static void HudPenalty(ScreenStage stage) => Say(stage, match => new MatchHUDMessagePenalty
    {
        MessageType = MessageTypes.Penalty, PenaltyTeam = match.AwayTeam, PenaltyCause = StopPlayInfo.Reason.CheckFromBehind,
    });

    public static void HudWhistle(ScreenStage stage) => Say(stage, match => new MatchHUDMessageStopPlay
    {
        MessageType = MessageTypes.StopPlay, PenaltyCause = StopPlayInfo.Reason.PuckOutOfBounds,
    });

    public static void HudTooEarly(ScreenStage stage) =>
        Say(stage, _ => new MatchHUDMessageSimple { MessageType = MessageTypes.Faceoff, MessageText = "HUD/Faceoff_TooEarly" });

    public static void HudFirstLine(ScreenStage stage) => AskFor(stage, PanelEvents.Line1Players);
    public static void HudLines(ScreenStage stage) => AskFor(stage, PanelEvents.LineComparison);

    public static void HudPeriod(ScreenStage stage)
    {
        var match = InPlay(stage);
        match.StateManager.timeKeeping.remainingTime = 0.01f;
        stage.Studio.Reach(match, StatePaths.StartPeriod, thenSeconds: 1);
        Hold();
    }

    public static void HudPeriodStats(ScreenStage stage)
    {
        var match = stage.Studio.WatchMatch();
        stage.Studio.Reach(match, StatePaths.EndPeriod);
        Hold();
        var hud = HudOf(match);
        hud.InPlay.Hide();
        hud.PeriodStats.Setup(hud);
        hud.PeriodStats.Show();
    }

    public static void HudReplay(ScreenStage stage)
    {
        var match = InPlay(stage);
        MatchScripts.DropPuckIntoNet(match.AwayTeam);
        stage.Studio.Until(() => match.StateManager.State(StatePaths.Replay).Active);
        stage.Studio.Seconds(1);
        Hold();
    }

    public static void HudShootout(ScreenStage stage)
    {
        var match = stage.Studio.PlayMatch();
        MatchScripts.SkipToShootout(match);
        var player = new KeyPlayer(match, World.Current.Seed);
        stage.Studio.Until(() =>
        {
            player.Step();
            return HudOf(match).Shootout.MinigamePuckImages.Exists(puck => puck.Owner.ActiveSelf);
        });
        match.StateManager.Enabled = false;
        Hold();
    }

    static MatchHUD HudOf(Match match) => match.Observers.OfType<MatchHUD>().Single();

    /// <summary>Entrances go on, since they count real time.</summary>
    static void Hold() => Time.Scale = 0;

    static Match InPlay(ScreenStage stage)
    {
        var match = stage.Studio.PlayMatch();
        stage.Studio.Reach(match, StatePaths.InPlay, thenSeconds: 3);
        return match;
    }

    static void Say(ScreenStage stage, Func<Match, MatchHUDMessage> write)
    {
        var match = InPlay(stage);
        var message = write(match);
        message.Duration = float.PositiveInfinity;
        Hold();
        match.OnClearMessages.Raise();
        HudOf(match).Messenger.ShowMessage(message);
    }
}
