namespace ZazovaZido;

/// <summary>Raises the presenter's show event of a name in its first frame, and the hide event when it stops.</summary>
public sealed class UIEventPlayableBehaviour : ClipBehaviour
{
    public string EventName = "";

    MatchPresenter? presenter;

    public override void ProcessFrame(in ClipFrame frame, object? bound)
    {
        if (presenter is not null) return;
        presenter = bound as MatchPresenter;
        presenter?.GetShowEvent(EventName).Raise(presenter.Match);
    }

    public override void OnPause()
    {
        presenter?.GetHideEvent(EventName).Raise(presenter.Match);
        presenter = null;
    }
}
