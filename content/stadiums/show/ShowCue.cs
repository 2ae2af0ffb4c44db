namespace Blueline.Content;

/// <summary>What else happens when the show's lights come on, for the intro, a goal or the result.</summary>
sealed class ShowCue : Component
{
    const float WashFadeSeconds = 0.5f;

    public required VideoScreenFrameAnimation Screens;
    public required Crowd Crowd;
    public required Ice Ice;

    /// <summary>While the house lights are up it steeps the ice, so that the beams stand out. Replays stay clear.</summary>
    public required Color Wash;

    MatchStateBase? replay;
    bool due, replayHasBegun;
    float washed;

    protected override void WhenEnabled()
    {
        due = true;
        replayHasBegun = false;
    }

    protected override void LateStep()
    {
        if (Crowd.Match is not { IsDestroyed: false } match) return;
        if (due) Begin(match);
        replayHasBegun |= replay is { Active: true };
        SetWash(replayHasBegun || Ice.TintMultiplier < 1 ? 0 : Maths.MoveTowards(washed, 1, Time.Delta / WashFadeSeconds));
    }

    protected override void WhenDisabled() => SetWash(0);

    void Begin(Match match)
    {
        due = false;
        replay = match.StateManager.StateMachine[StatePaths.Replay];
        Screens.startIntro();

        // Left alone, the crowd would show what a goal has done to it only when the clock runs again.
        Crowd.SetExcitementFromPlayable(Crowd.CurrentExcitement);
    }

    void SetWash(float share)
    {
        washed = share;
        foreach (var renderer in Ice.IceRenderers) renderer.Overrides().Set("_Wash", Color.Lerp(Color.White, Wash, share));
    }
}
