namespace Blueline.Engine;

/// <summary>On or off. Below a toggle group, switching it on switches the others off.</summary>
public class Toggle : Widget
{
    /// <summary>Active while it is on.</summary>
    public SceneObject? OnMark;

    /// <summary>Raised at every change, at once and also for one made by code.</summary>
    public readonly Event<Toggle> OnChanged = new();

    public bool IsOn
    {
        get => State;
        set => Set(value);
    }

    public ToggleGroup? Group => Owner?.Above<ToggleGroup>();

    /// <summary>The bare value: setting it tells nobody and shows nothing.</summary>
    protected bool State { get; set; }

    /// <summary>The last one that is on stays on, unless its group allows all to be off.</summary>
    public void Set(bool on, bool notify = true)
    {
        if (on == State || !on && Group?.MayGoOff(this) == false) return;
        State = on;
        if (on) Group?.SwitchOffAllBut(this, notify);
        PlayEffect(instant: false);
        if (notify) OnChanged.Raise(this);
    }

    /// <summary>Called after an animation has written to the toggle, so that its look agrees with its state again.</summary>
    public virtual void OnDidApplyAnimationProperties() => OnMark?.SetActive(State);

    internal void SetByAnimation(bool on)
    {
        State = on;
        OnDidApplyAnimationProperties();
    }

    /// <summary>Shows the state: instantly when the toggle appears, and with a transition, if it has one, at a change.</summary>
    protected virtual void PlayEffect(bool instant) => OnMark?.SetActive(State);

    protected internal override void WhenEnabled() => PlayEffect(instant: true);

    protected internal override bool Submit()
    {
        IsOn = !IsOn;
        return true;
    }
}
