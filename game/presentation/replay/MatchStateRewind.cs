namespace ZazovaZido;

/// <summary>Winds the play back like a video tape; the match then goes on from its last faceoff.</summary>
public sealed class MatchStateRewind : MatchStatePlayback
{
    /// <summary>The wipe is asked for when so many seconds are left, of the recording or of the rewind.</summary>
    const float WipeLead = 1;

    public float Timescale = 1;

    /// <summary>The longest rewind, in seconds.</summary>
    public float Timeout = 2;

    readonly MatchStateRewindFaceoffSnapshot faceoffSnapshot = new();
    RewindPostProcessEffect? tapeLook;
    VideoPlayer? tape;

    public void OnFaceoff() => BackupRelevantData();

    public override void OnEnter()
    {
        if (tapeLook is null || tape is null) GetCameraComponents();
        tapeLook?.Enabled = true;
        Match.PuckGoesLoose();
        base.OnEnter();
    }

    protected override IEnumerator<Wait> Play()
    {
        float playTime = Recorder.Duration;
        Recorder.PlaybackTime = playTime;
        yield return Wait.NextFrame;

        bool skipTriggered = false;
        for (float elapsed = 0; playTime > 0 && elapsed < Timeout;)
        {
            elapsed += Time.Delta;
            playTime = MathF.Max(playTime - Time.SmoothDelta * Timescale, 0);
            Recorder.PlaybackTime = playTime;
            if (!skipTriggered && (playTime < WipeLead || elapsed + WipeLead > Timeout))
            {
                StateManager.Skip(canTransition: true);
                skipTriggered = true;
            }
            yield return Wait.NextFrame;
        }

        // There may have been nothing to wind back, or the wipe was busy.
        yield return Wait.For(SkipWhenPossible());
    }

    protected override void EndPlayback()
    {
        tapeLook?.Enabled = false;
        base.EndPlayback();
    }

    protected override void PrepareForPlay()
    {
        MatchStateGoalScore.SetupForNormalPlaySequence(Match, null);
        RestoreRelevantData();
    }

    void GetCameraComponents()
    {
        tapeLook = Stadium.camera?.Owner.Get<RewindPostProcessEffect>();
        tape = Stadium.camera?.Owner.Get<VideoPlayer>();
        if (tapeLook is null) Log.Error("Couldn't get RewindPostProcessEffect from camera!");
        if (tape is null) Log.Error("Couldn't get VideoPlayer from camera!");
    }

    void BackupRelevantData()
    {
        faceoffSnapshot.CurrentPeriodNumber = Clock.currentPeriodNumber;
        faceoffSnapshot.CurrentPeriodType = Clock.currentPeriodType;
        faceoffSnapshot.RemainingTime = Clock.remainingTime;
        faceoffSnapshot.Location = StateManager.GetNextFaceoffLocation();
        foreach (var player in StateManager.ActiveRinkPlayers)
            if (player is { IsGoalieOrExtra: false, specialAbility: { } ability })
                faceoffSnapshot.PlayerCooldownTimeRemaining[player] = ability.CooldownTimeRemaining;
    }

    /// <summary>Who caused the rewind keeps his cooldown, and so does one who has been at no faceoff.</summary>
    void RestoreRelevantData()
    {
        Clock.currentPeriodNumber = faceoffSnapshot.CurrentPeriodNumber;
        Clock.currentPeriodType = faceoffSnapshot.CurrentPeriodType;
        Clock.remainingTime = faceoffSnapshot.RemainingTime;
        StateManager.SetNextFaceoffLocation(faceoffSnapshot.Location);
        foreach (var player in StateManager.ActiveRinkPlayers)
            if (player.specialAbility is { BackToTheFaceOffActive: false } ability
                && faceoffSnapshot.PlayerCooldownTimeRemaining.TryGetValue(player, out float cooldown))
                ability.SetRewindCooldownTimeRemainingOverride(cooldown);
    }
}

/// <summary>How the match stood at a faceoff, as far as a rewind brings it back.</summary>
public sealed class MatchStateRewindFaceoffSnapshot
{
    public int CurrentPeriodNumber;
    public Rulebook.PeriodType CurrentPeriodType;
    public float RemainingTime;
    public RinkConstants.RinkFaceoffLocation Location = RinkConstants.RinkFaceoffLocation.Center;
    public readonly Dictionary<Player, float> PlayerCooldownTimeRemaining = [];
}
