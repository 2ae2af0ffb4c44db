namespace Blueline.Content;

/// <summary>What else happens when the show's lights come on, for the intro, a goal or the result.</summary>
sealed class ShowCue : Component
{
    const float WashFadeSeconds = 0.5f;

    public required VideoScreenFrameAnimation Screens;
    public required Crowd Crowd;

    /// <summary>Steeps the ice in colour while the house lights are up, so that beams stand out. Replays stay clear.</summary>
    public required Renderer Wash;

    MatchStateBase? replay;
    bool due, replayHasBegun;
    float washed;

    protected override void WhenEnabled()
    {
        due = true;
        replayHasBegun = false;
        washed = 0;
        Wash.Enabled = false;
    }

    protected override void LateStep()
    {
        if (Crowd.Match is not { IsDestroyed: false } match) return;
        if (due) Begin(match);
        replayHasBegun |= replay is { Active: true };
        washed = Maths.MoveTowards(washed, 1, Time.Delta / WashFadeSeconds);
        Wash.Overrides().Set("_Alpha", washed);
        Wash.Enabled = !replayHasBegun && Light.Main is { Intensity: >= 1 };
    }

    void Begin(Match match)
    {
        due = false;
        replay = match.StateManager.StateMachine[StatePaths.Replay];
        Screens.startIntro();

        // Left alone, the crowd would show what a goal has done to it only when the clock runs again.
        Crowd.SetExcitementFromPlayable(Crowd.CurrentExcitement);
    }
}
