namespace ZazovaZido;

/// <summary>The whistle, the horns and the organ, on a few channels. It also holds the match's sounds in a pause.</summary>
public sealed class MatchAudio : Component
{
    public AudioClip? AudioClipEndPeriod, AudioClipSuddenDeath, AudioClipGoalBuzzer, AudioClipGoalScored;
    public AudioClip? AudioClipWhistle, AudioClipPuckDropped, AudioClipTransition;

    /// <summary>While the next taker of a shootout comes up.</summary>
    public AudioClip? AudioClipShootoutTurn;

    /// <summary>While time stands still for the goalie, and when he sees the puck.</summary>
    public AudioClip? AudioClipMinigame, AudioClipMinigamePuck;
    public AudioClip[] AudioClipChainWallCollision = [];
    public AudioClip[] AudioClipPrepareFaceoff = [], AudioClipsPostMatchWin = [], AudioClipsPostMatchLose = [];
    public float VolumePrepareFaceoff = 0.7f, FadeOutDurationPrepareFaceoff = 2;
    public AudioSource[] Channels = [];

    const float PauseFade = 0.4f, SuspenseFade = 0.3f, ResultFade = 0.2f;

    Match match = null!;
    AudioSource? faceoffMusic, resultMusic, suspense;
    float noiseFadesUntil;

    TimeKeeping Clock => match.StateManager.timeKeeping;

    /// <summary>Gives the channel that took the clip; when all are busy, it is dropped.</summary>
    public AudioSource? PlayEffect(AudioClip? clip, float? volume = null)
    {
        if (clip is null || Array.Find(Channels, static channel => channel.Voices.Count == 0) is not { } free) return null;
        free.Clip = clip;
        free.Volume = volume ?? free.Volume;
        free.Play();
        return free;
    }

    public void PlayPostMatchWin() => PlayResult(AudioClipsPostMatchWin);
    public void PlayPostMatchLose() => PlayResult(AudioClipsPostMatchLose);
    public void OnTransition() => PlayEffect(AudioClipTransition);

    protected override void Started()
    {
        if (Owner.Above<Match>() is not { } found) return;
        match = found;
        var flow = match.StateManager;
        Listen(flow.State(StatePaths.PrepareFaceoff).OnEnterState, OnPrepareFaceOff);
        Listen(flow.State(StatePaths.PostGoalTimelineCelebration).OnEnterState, OnGoalCelebration);
        Listen(flow.State(StatePaths.InPlay).OnEnterState, OnInPlay);
        Listen(((MatchStateFaceoff)flow.State(StatePaths.Faceoff)).OnFaceoffPuckDropped, OnPuckDropped);
        Listen(Clock.onEndPeriod, OnPeriodEnd);
        Listen(flow.State(StatePaths.ShootoutCelebrate).OnEnterState, OnMatchDecided);
        foreach (var end in match.Stadium.teamObjects) Listen(end.goal.onPuckEnteredGoal, OnPuckEnteredGoal);
        Listen(match.OnStopPlay, OnStopPlay);
        Listen(match.OnChainWallCollision, OnChainWallCollision);
        Listen(flow.State(StatePaths.ShootoutSkateOn).OnEnterState, () => HoldBreath(AudioClipShootoutTurn));
        Listen(flow.State(StatePaths.ShootoutEndPlay).OnEnterState, Exhale);
        Listen(match.OnShootoutMinigameStart, _ => HoldBreath(AudioClipMinigame));
        Listen(match.OnShootoutMinigameShowPuck, () => PlayEffect(AudioClipMinigamePuck));
        Listen(match.OnShootoutMinigameEnd, Exhale);
        Listen(match.OnPauseRequest, Pause);
        Listen(match.OnResumeRequest, () => Hold(false));
    }

    // A channel that once got music may have gone on to something else.
    static bool Plays(AudioSource? channel, AudioClip[] tunes) =>
        channel is { IsPlaying: true } && Array.IndexOf(tunes, channel.Clip) >= 0;

    void OnStopPlay() => PlayEffect(AudioClipWhistle);
    void OnPuckDropped() => PlayEffect(AudioClipPuckDropped);
    void OnChainWallCollision(Player player, WallChain chain) => PlayEffect(TakePicker.Pick(AudioClipChainWallCollision));

    void OnPrepareFaceOff()
    {
        if (Plays(faceoffMusic, AudioClipPrepareFaceoff)) return;

        // There is one organ, and after a skipped intro its tune is still dying away.
        match.Stadium.introAudio?.FadeOut(ResultFade, inRealTime: true);
        faceoffMusic = PlayMusic(AudioClipPrepareFaceoff);
    }

    void OnGoalCelebration()
    {
        match.Stadium.crowd?.OnGoalCelebration();
        OnPrepareFaceOff();
    }

    void OnInPlay()
    {
        if (Plays(faceoffMusic, AudioClipPrepareFaceoff)) faceoffMusic!.FadeOut(FadeOutDurationPrepareFaceoff);
    }

    void OnPuckEnteredGoal(Puck puck, Goal goal)
    {
        if (!Clock.MatchStarted) return;
        PlayEffect(AudioClipGoalBuzzer);
        PlayEffect(AudioClipGoalScored);
    }

    void OnPeriodEnd()
    {
        bool playGoesOn = Clock.MorePeriodsToPlay();
        bool regulationIsOver = Clock.InRegulation && Clock.currentPeriodNumber == match.Rulebook.regulationPeriodCount;
        PlayEffect(regulationIsOver && playGoesOn ? AudioClipSuddenDeath : AudioClipEndPeriod);
        if (!playGoesOn) OnMatchDecided();
    }

    void OnMatchDecided()
    {
        bool humanWon = match.WinningTeamAtMatchComplete is { humanControl: true };
        match.Stadium.crowd?.OnResult(humanWon);
        PlayResult(humanWon ? AudioClipsPostMatchWin : AudioClipsPostMatchLose);
    }

    void PlayResult(AudioClip[] tunes)
    {
        if (Plays(resultMusic, AudioClipsPostMatchWin) || Plays(resultMusic, AudioClipsPostMatchLose)) return;

        // A goal may just have decided it, and there is one organ.
        FadeOut(AudioClipGoalScored, ResultFade);
        resultMusic = PlayMusic(tunes);
    }

    AudioSource? PlayMusic(AudioClip[] tunes) => PlayEffect(TakePicker.Pick(tunes), VolumePrepareFaceoff);

    void HoldBreath(AudioClip? clip)
    {
        Exhale();
        suspense = PlayEffect(clip, volume: 1);
    }

    void Exhale()
    {
        if (suspense is not null && (suspense.Clip == AudioClipShootoutTurn || suspense.Clip == AudioClipMinigame))
            suspense.FadeOut(SuspenseFade, inRealTime: true);
        suspense = null;
    }

    /// <summary>A goal's noise dies away with the pause: nobody wants to hear the rest of a horn afterwards.</summary>
    void Pause()
    {
        Hold(true);

        // A second fade of the same sound would take its lowered volume for the usual one.
        if (Time.RealNow < noiseFadesUntil) return;
        noiseFadesUntil = Time.RealNow + 2 * PauseFade;
        match.Stadium.crowd?.AudioSystem.FadeNonAmbient(PauseFade);
        FadeOut(AudioClipGoalBuzzer, PauseFade);
        FadeOut(AudioClipGoalScored, PauseFade);
    }

    void FadeOut(AudioClip? clip, float seconds)
    {
        foreach (var channel in Channels)
        {
            if (channel.Clip != clip || channel.Voices.Count == 0) continue;
            channel.IsPaused = false;
            channel.FadeOut(seconds, inRealTime: true);
        }
    }

    /// <summary>The crowd murmurs on.</summary>
    static void Hold(bool paused)
    {
        foreach (var source in World.Running<AudioSource>())
            if (source.Group == AudioGroup.Effects) source.IsPaused = paused;
    }
}
