namespace ZazovaZido;

/// <summary>Asks the HUD, by name, to show something for as long as the clip lasts.</summary>
public sealed class UIEventClip(Match match, string eventName, float start, float end) : TimelineClip(start, end)
{
    protected override void Play() => match.Presenter.GetShowEvent(eventName).Raise(match);
    protected override void Pause() => match.Presenter.GetHideEvent(eventName).Raise(match);
}
