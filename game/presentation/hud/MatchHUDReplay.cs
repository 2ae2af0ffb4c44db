namespace ZazovaZido;

/// <summary>Marks a replay as one, and fades through its jump back to the beginning.</summary>
public sealed class MatchHUDReplay : MatchHUDPanel
{
    public const float kFadeDuration = 0.15f;

    /// <summary>Carries an image that fills the screen.</summary>
    public required SceneObject FadeTransition;

    Image Fade => field ??= FadeTransition.Get<Image>()!;

    public override void Show()
    {
        base.Show();
        SetFade();
    }

    protected override void Connect()
    {
        OnEnter(StatePaths.Replay, Show);
        OnExit(StatePaths.Replay, Hide);
    }

    // Late, because the playback moves on after the per-frame steps.
    protected override void LateStep() => SetFade();

    /// <summary>An empty recording is held, and must not be held behind a black screen.</summary>
    static float FadeAt(float time, float duration) =>
        duration <= 0 ? 0 : 1 - Maths.Clamp01((time < kFadeDuration ? time : duration - time) / kFadeDuration);

    void SetFade()
    {
        float alpha = FadeAt(Match.RecorderManager.PlaybackTime, Match.RecorderManager.Duration);
        Fade.Color = Fade.Color with { A = alpha };
        FadeTransition.SetActive(alpha > 0);
    }
}
