namespace ZazovaZido;

/// <summary>The track through which a cut-scene asks the HUD for its panels.</summary>
public sealed class UIEventPlayableTrack(string name, params IEnumerable<UIEventPlayableClip> clips)
    : TimelineTrack(name, typeof(MatchPresenter), clips)
{
    public override TrackMixer CreateTrackMixer() => new UIEventPlayableMixerBehaviour();
}

/// <summary>The stretch for which a panel is shown.</summary>
public sealed class UIEventPlayableClip : TemplateClip<UIEventPlayableBehaviour>;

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

/// <summary>Panels have nothing to mix.</summary>
public sealed class UIEventPlayableMixerBehaviour : TrackMixer;
