using static ZazovaZido.CrowdAudio;

namespace ZazovaZido;

public sealed partial class MatchHUDInPlay
{
    const float MessageSeconds = 5;

    readonly List<StopPlayInfo> untoldPenalties = [];
    MatchStateFaceoff faceoff = null!;
    bool faceoffInProgress;

    /// <summary>Set by a tutorial that explains the coming faceoff itself; it holds until that faceoff ends.</summary>
    bool faceoffIsTutorial;

    bool AwaitsTap =>
        faceoffInProgress && !faceoffIsTutorial && faceoff.HitGround && faceoff.FaceoffWinningTeam is null && HasHuman;

    bool HasHuman => Match.HumanTeam is not null;

    void FollowFaceoffs()
    {
        faceoff = (MatchStateFaceoff)State(StatePaths.Faceoff);
        Listen(faceoff.OnFaceoffOutcomeTooEarly, () => FaceoffMistimed("HUD/Faceoff_TooEarly", AudioTrigger.Disappointment));
        Listen(faceoff.OnFaceoffOutcomeTooLate, () => FaceoffMistimed("HUD/Faceoff_TooLate", AudioTrigger.Boo));
        Listen(faceoff.OnEnterState, FaceoffBegan);
        Listen(faceoff.OnExitState, FaceoffEnded);
        if (Match.Observers.OfType<TutorialBase>().FirstOrDefault() is { } tutorial)
            Listen(tutorial.OnTutorialBaseTriggeredFaceoff, () => faceoffIsTutorial = true);
        if (Match.Observers.OfType<TutorialRecap>().FirstOrDefault() is { } recap)
            Listen(recap.OnTutorialRecapTriggeredFaceoff, () => faceoffIsTutorial = true);
    }

    void FaceoffBegan()
    {
        FaceOffTip?.SetActive(HasHuman);
        faceoffInProgress = true;
    }

    void FaceoffEnded()
    {
        FaceOffTip?.SetActive(false);
        if (faceoff.FaceoffWinningTeam == Match.HomeTeam) Match.Stadium.crowd?.AudioSystem.OnTrigger(AudioTrigger.GainPossession);
        faceoffInProgress = false;
        faceoffIsTutorial = false;
    }

    void FaceoffMistimed(string term, AudioTrigger reaction)
    {
        // It is about this moment, and waits for no penalty's banner.
        Root.Messenger.HideAllMessages();
        float seconds = MathF.Max(faceoff.TimeRemaining, FaceOffOutcomeMinimumMessageDuration);
        Root.Messenger.ShowMessage(new MatchHUDMessageSimple
        {
            MessageType = MessageTypes.Faceoff, Duration = seconds, MessageText = term,
        });
        FaceoffEnded();
        Match.Stadium.crowd?.AudioSystem.OnTrigger(reaction);
    }

    void PlayStopped()
    {
        if (!Clock.MatchStarted)
        {
            Show();
            FaceOffTip?.SetActive(HasHuman && !ObjectiveManager.TracksDailyObjectives);
        }
        var outOfPlay = (MatchStateOutOfPlay)State(StatePaths.OutOfPlay);
        if (outOfPlay.StopPlayInfo is not { StopReason: not StopPlayInfo.Reason.ManualStop } stop) return;
        Announce(stop);
        if (stop.Penalty) untoldPenalties.RemoveAll(penalty => penalty.TargetPlayer == stop.TargetPlayer);
    }

    void PenaltyStarted(SinBinKeeping.PlayerPenaltyTimer timer) =>
        untoldPenalties.Add(new(timer.player, timer.penaltyType, Penalty: true, timer.majorPenalty));

    /// <summary>
    /// A whistle tells of one penalty at most. Others are told as the offenders leave, in place of what the whistle was for.
    /// </summary>
    void TellOtherPenalties()
    {
        if (untoldPenalties.Count == 0 || State(StatePaths.StopPlayNormal).Active) return;
        if (!Root.Messenger.IsShowing(MessageTypes.Penalty)) Root.Messenger.HideAllMessages();
        foreach (var penalty in untoldPenalties) Announce(penalty);
        untoldPenalties.Clear();
    }

    void Announce(StopPlayInfo stop)
    {
        var message = stop is { TargetPlayer: not null, Penalty: true }
            ? new MatchHUDMessagePenalty { MessageType = MessageTypes.Penalty, PenaltyMajor = stop.Major }
            : new MatchHUDMessageStopPlay { MessageType = MessageTypes.StopPlay };
        message.Duration = MessageSeconds;
        message.PenaltyTeam = stop.TargetPlayer?.team;
        message.PenaltyCause = stop.StopReason;
        Root.Messenger.ShowMessage(message);
    }

    void GoalScored(ScoredGoalInfo goal)
    {
        WriteScores();
        Root.Messenger.ShowMessage(new MatchHUDMessageGoal
        {
            MessageType = MessageTypes.Goal,
            Duration = MessageSeconds,
            ScoringTeam = goal.OwnGoal ? goal.ScoringPlayer?.team.OpposingTeam : goal.ScoringPlayer?.team,
            GoalScorer = goal.ScoringPlayer,
            GoalAssist = goal.AssistPlayer,
            GoalSecondAssist = goal.SecondAssistPlayer,
            GoalTime = Clock.remainingTime,
        });
    }
}
