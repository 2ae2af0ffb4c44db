namespace ZazovaZido;

/// <summary>Shows the last seconds before a goal, over and over until the player skips it.</summary>
public sealed class MatchStateReplay : MatchStatePlayback
{
    public float Timescale = 0.75f;
    public readonly Event OnSwitchCameraRequested = new();

    public override void OnEnter()
    {
        if (!Active) PutOutShow();
        base.OnEnter();
    }

    public void SwitchCamera()
    {
        OnSwitchCameraRequested.Raise();
        OnEnter();
    }

    /// <summary>
    /// The goal's lights would swamp a play that happened before it, and after skipped cheers the hero is still in his.
    /// </summary>
    void PutOutShow()
    {
        Stadium.RestartMatchLights();
        foreach (var end in Stadium.teamObjects) end.goal.PutOutGoalLights();
    }

    protected override IEnumerator<Wait> Play()
    {
        Recorder.PlaybackTime = 0;
        yield return Wait.NextFrame;

        float duration = Recorder.Duration;
        for (float playTime = 0; playTime < duration;)
        {
            playTime = MathF.Min(playTime + Time.SmoothDelta * Timescale, duration);
            Recorder.PlaybackTime = playTime;
            yield return Wait.NextFrame;
        }

        // Two computers can't wait for somebody to skip it. An empty recording is held: it would start again in every frame.
        if (Match.HumanTeam is null) yield return Wait.For(SkipWhenPossible());
        else if (duration > 0) OnEnter();
    }
}
