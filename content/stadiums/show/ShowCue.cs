namespace Blueline.Content;

/// <summary>What else happens when the show's lights come on, for the intro, a goal or the result.</summary>
sealed class ShowCue : Component
{
    const float WashFadeSeconds = 0.5f;

    public required VideoScreenFrameAnimation Screens;
    public required Crowd Crowd;
    public required Ice Ice;

    /// <summary>While the house lights are up it steeps the ice, so that the beams stand out.</summary>
    public required Color Wash;

    bool due;
    float washed;

    protected override void WhenEnabled() => due = true;

    protected override void LateStep()
    {
        if (!Crowd.Match.Exists()) return;
        if (due) Begin();
        SetWash(Ice.TintMultiplier < 1 ? 0 : Maths.MoveTowards(washed, 1, Time.Delta / WashFadeSeconds));
    }

    protected override void WhenDisabled() => SetWash(0);

    void Begin()
    {
        due = false;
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
