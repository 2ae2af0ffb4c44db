namespace ZazovaZido;

/// <summary>A state in which the match stands still and its recording is shown.</summary>
public abstract class MatchStatePlayback : MatchStateResetRink
{
    Routine? playback;

    protected RecorderManager Recorder => Match.RecorderManager;

    /// <summary>Called again while the state is active, it begins the playback anew.</summary>
    public override void OnEnter()
    {
        // Played things have left the match's tree, and the switch of physics outlives the match.
        if (!Active) Match.Generator.OnMatchEnded.Add(this, (_, _) => EndPlayback());

        Match.OnClearMessages.Raise();
        Recorder.SetRecordMode(Mode.Play, Recorder.MasterPlaybackStartTime, Recorder.MasterPlaybackEndTime);
        Physics.IsSimulating = false;
        playback?.Stop();
        playback = Recorder.Run(Play());
        base.OnEnter();
    }

    public override void OnExit()
    {
        EndPlayback();
        foreach (var player in StateManager.ActiveRinkPlayers) player.Frozen = false;
        PrepareForPlay();
        base.OnExit();
    }

    protected abstract IEnumerator<Wait> Play();

    protected virtual void PrepareForPlay() { }

    protected virtual void EndPlayback()
    {
        Match.Generator.OnMatchEnded.Remove(this);
        playback?.Stop();
        Recorder.SetRecordMode(Mode.Record, 0, 0);
        Recorder.ResetRecording();
        Physics.IsSimulating = true;
    }

    /// <summary>Asks for the wipe until it is free; leaving the state ends this.</summary>
    protected IEnumerator<Wait> SkipWhenPossible()
    {
        while (true)
        {
            StateManager.Skip(canTransition: true);
            yield return Wait.NextFrame;
        }
    }
}
