namespace ZazovaZido;

/// <summary>One cut-scene of a stadium. Its script is asked anew at every playing, since its cast and its end change.</summary>
public abstract class TimelineControlBase : Component
{
    public required TimelinePlayer Timeline;
    public required PlayableGameCamera Camera;
    public required Func<CutSceneSet, Timeline> Script;

    public Match Match { get; private set; } = null!;
    public bool Playing => Timeline.Playing;
    public float Duration => Script(Cast()).Duration;

    public virtual void Setup(Match match)
    {
        Match = match;

        // Whoever takes the view away ends the cut-scene, which would else go on ordering the players about.
        Listen(match.Presenter.Mixer.OnCutToCamera, Stop);
    }

    public void Play()
    {
        Match.Presenter.Mixer.CutToCamera(Camera);
        Timeline.Play(Script(Cast()));
    }

    public void Stop() => Timeline.Stop();

    /// <summary>Jumps to the next section; false when there is none.</summary>
    public bool SkipNext() => Timeline.SkipNext();

    protected abstract CutSceneSet Cast();
}
