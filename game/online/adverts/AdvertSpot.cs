namespace ZazovaZido;

/// <summary>A short advert over the whole screen, which can be closed at any time.</summary>
public sealed class AdvertSpot : Component
{
    public const float Seconds = 5;

    public required Image Progress;
    public required Button Close;

    /// <summary>Says that closing forfeits the reward.</summary>
    public required SceneObject RewardHint;

    float shown;
    bool isClosed;

    public bool WasSeenToTheEnd => shown >= Seconds;
    public bool IsOver => isClosed || WasSeenToTheEnd;

    /// <summary>The back key is this screen's before it is a menu's.</summary>
    protected override StepOrder Order => StepOrder.Services;

    protected override void Created() => Listen(Close.OnClick, () => isClosed = true);

    protected override void Step()
    {
        if (BackKey.Take()) Close.Click();
        if (!isClosed) shown += Time.UnscaledDelta;
        Progress.FillAmount = shown / Seconds;
    }
}
