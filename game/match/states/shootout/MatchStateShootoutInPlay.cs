using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>
/// One attempt, without a clock, until the taker has shot or lost the puck. A shot at the human's goal stops time for the
/// goalkeeping minigame.
/// </summary>
public sealed class MatchStateShootoutInPlay : MatchStateBase
{
    /// <summary>Real seconds from the shot until the minigame shows where it goes.</summary>
    public const float kMinigamePrePuckDuration = 1;

    /// <summary>Real seconds that bring a mouse's pointer to the puck, while a key or a stick is under the finger.</summary>
    const float PointingTime = 0.22f;

    static readonly bool kDebugOutput = true;

    bool minigameNeeded, minigamePuckShown, minigameInProgress, matchPaused;
    float minigameElapsed, pointingTime;

    /// <summary>Of the usual time, for this shot. With always the same, who is just quick enough would save them all.</summary>
    float shareOfSavingTime = 1;

    public bool IsSuddenDeath => HasUsedItsShots(Match.HomeTeam) && HasUsedItsShots(Match.AwayTeam);

    Player Taker => Match.ShootingTeam!.CurrentShootoutTaker!;
    Team Defenders => Match.ShootingTeam!.OpposingTeam;

    public float GetMinigameTotalDuration()
    {
        float window = Defenders.teamDifficultySettings.shootoutMinigameSavingTapDuration * shareOfSavingTime
            * Match.ShootoutMinigameDurationAdjustment;
        return kMinigamePrePuckDuration + MathF.Max(window, Hundredths("shootoutMiniGameHardLimit", 25));
    }

    public override void OnEnter()
    {
        base.OnEnter();
        RinkLayers.PlayersHitPlayers(false);
        Match.OnClearMessages.Raise();
        Match.PossessionPlayer = Taker;
        if (Defenders.GetActivePlayer(PlayerPosition.GoalieOrExtra)?.stateManager is GoalieStateManager goalie)
        {
            goalie.EndHoldToChest();
            goalie.StartIdle(AvoidanceOption.AllNormal);
        }

        minigamePuckShown = false;
        minigameInProgress = false;
        matchPaused = false;
        minigameElapsed = 0;
        minigameNeeded = Defenders.humanControl;
        UpdateDifficulty();
        if (!minigameNeeded) return;
        float spread = Defenders.teamDifficultySettings.shootoutMinigameSavingSpread;
        shareOfSavingTime = Rng.Range(1 - spread, 1 + spread);
        Match.Puck.OnShot.Add(this, OnPuckShot);
        Match.OnPauseRequest.Add(this, OnPauseRequested);
        Match.OnResumeRequest.Add(this, OnResumeRequested);
    }

    public override void OnUpdate()
    {
        if (matchPaused) return;
        if (Match.Puck.PossessionPlayer == Taker) LosePuckToGoalie();
        if (minigameInProgress) UpdateMinigame();
        if (!minigameInProgress && Match.Puck.PossessionPlayer != Taker) Leave();
    }

    public override void OnExit()
    {
        base.OnExit();
        Match.Puck.OnShot.Remove(this);
        Match.OnPauseRequest.Remove(this);
        Match.OnResumeRequest.Remove(this);
    }

    void LosePuckToGoalie()
    {
        var puck = Match.Puck;
        if (Defenders.GetActivePlayer(PlayerPosition.GoalieOrExtra) is not { stateManager: GoalieStateManager manager } goalie
            || !goalie.Stops(Taker)) return;
        var velocity = puck.GetRinkVelocity();
        Taker.stateManager.CancelSlapShot();
        manager.StartHoldToChest();
        Match.PossessionPlayer = goalie;
        Match.OnShotSaved.Raise(goalie, velocity);
    }

    void OnPauseRequested() => matchPaused = true;
    void OnResumeRequested() => matchPaused = false;

    void OnPuckShot(Vector2? target)
    {
        Match.OnShootoutMinigameStart.Raise(target);
        minigameInProgress = true;
    }

    void UpdateMinigame()
    {
        minigameElapsed += Time.UnscaledDelta;
        if (!minigamePuckShown && minigameElapsed > kMinigamePrePuckDuration)
        {
            minigamePuckShown = true;
            pointingTime = Input.LastDevice == InputDevice.Mouse ? PointingTime : 0;
            Match.OnShootoutMinigameShowPuck.Raise();
        }
        else if (minigameElapsed > GetMinigameTotalDuration() + pointingTime)
        {
            Trace($"GetMinigameTotalDuration() == {GetMinigameTotalDuration()}");
            Match.OnShootoutMinigameEnd.Raise();
            minigameInProgress = false;
        }
    }

    /// <summary>In sudden death every turn leaves the goalies less of a chance, so that it comes to an end.</summary>
    void UpdateDifficulty()
    {
        if (!IsSuddenDeath)
        {
            Match.ShootoutMinigameDurationAdjustment = 1;
            Match.ShootoutAIGoalieSavePercentAdjustment = 1;
        }
        else if (minigameNeeded) UpdateDifficultyAdjustmentMinigame();
        else UpdateDifficultyAdjustmentAIGoalie();
    }

    void UpdateDifficultyAdjustmentMinigame()
    {
        float factor = MathF.Max(
            Match.ShootoutMinigameDurationAdjustment * Hundredths("shootoutMiniGameAdjustment", 94),
            Hundredths("shootoutMiniGameAdjustmentMin", 20));
        Match.ShootoutMinigameDurationAdjustment = factor;
        Trace($"UpdateDifficultyAdjustmentMinigame() - Match.ShootoutMinigameDurationAdjustment == {factor}");
    }

    void UpdateDifficultyAdjustmentAIGoalie()
    {
        float factor = MathF.Max(
            Match.ShootoutAIGoalieSavePercentAdjustment * Hundredths("shootoutAIGoalieSaveAdjustement", 87),
            Hundredths("shootoutAIGoalieSaveAdjustementM", 20));
        Match.ShootoutAIGoalieSavePercentAdjustment = factor;
        Trace($"UpdateDifficultyAdjustmentAIGoalie() - Match.ShootoutAIGoalieSavePercentAdjustment == {factor}");
    }

    bool HasUsedItsShots(Team team) =>
        Match.MatchStats.GetShootoutStats(team).TurnsTaken >= Match.Rulebook.penaltyShootoutShotCount;

    static float Hundredths(string key, int usual) => KeyValues.GetKeyValue(key, usual) * 0.01f;

    static void Trace(string line)
    {
        if (kDebugOutput) Log.Info(line);
    }
}
