namespace Blueline.Engine;

/// <summary>
/// Something that answers the pointer, which a graphic at or below it must catch, and the keys while it is selected.
/// </summary>
public abstract class Widget : Component, IPressHandler, IClickHandler
{
    const float PressedScale = 0.96f, SelectedScale = 1.04f, SpringRate = 20;

    /// <summary>
    /// So long after it appears, it is deaf to the second half of a double click, which was meant for what lay there before. What
    /// costs is deaf to any click.
    /// </summary>
    const float DeafSeconds = 0.35f;

    /// <summary>Whether keys stop here.</summary>
    public bool Selectable = true;

    /// <summary>
    /// Its press spends, sells or throws something away at once. The selection comes to it only by the player's own hand.
    /// </summary>
    public bool Costs;

    float shownSince;

    /// <summary>Where a direction leads, if not to the nearest widget that lies that way.</summary>
    public Widget? ToLeft, ToRight, ToUp, ToDown;

    /// <summary>Active while the widget is selected, and while it is not interactable.</summary>
    public SceneObject? SelectedMark, LockedMark;

    /// <summary>The box that swells when selected and gives way when pressed.</summary>
    public UiRect? Springy;

    public bool Interactable
    {
        get;
        set
        {
            field = value;
            LockedMark?.SetActive(!value);
        }
    } = true;

    /// <summary>It is shown and interactable, and neither a group above it nor its canvas locks it.</summary>
    public bool IsUsable => ActiveAndEnabled && Interactable && !IsLockedFromAbove(Owner);
    public bool IsPressed { get; private set; }

    public bool IsSelected
    {
        get;
        internal set
        {
            field = value;
            SelectedMark?.SetActive(value);
        }
    }

    /// <summary>Whether keys can stop here now.</summary>
    internal virtual bool IsStop => Selectable && IsUsable;

    /// <summary>Where it lies for keys that look for a neighbour.</summary>
    internal virtual Rect PlaceForKeys => Owner.Rect.ScreenBounds;

    /// <summary>Makes it the selected widget of its focus scope.</summary>
    public void Select() => Owner.Above<FocusScope>()?.Selected = this;

    public virtual void Pressed(PointerEvent pointer) => IsPressed = IsUsable;
    public void Released(PointerEvent pointer) => IsPressed = false;

    public virtual void Clicked(PointerEvent pointer)
    {
        bool isNew = Time.RealNow < shownSince + DeafSeconds;
        bool isLate = pointer.IsSecondPress && (isNew || UiInput.Current.IsReading);
        if (!IsUsable || isLate || isNew && Costs) return;
        UiInput.Current.EndReading();
        Submit();
    }

    internal Widget? LinkTowards(Vector2 way) => way switch
    {
        { X: < 0 } => ToLeft,
        { X: > 0 } => ToRight,
        { Y: > 0 } => ToUp,
        _ => ToDown,
    };

    /// <summary>The confirming key; false when the widget has no use for it.</summary>
    protected internal virtual bool Submit() => false;

    /// <summary>One step along x or y, with y upwards; false when the widget has no use for it.</summary>
    protected internal virtual bool Nudge(Vector2 way) => false;

    protected internal override void WhenEnabled() => shownSince = Time.RealNow;
    protected internal override void WhenDisabled() => IsPressed = false;

    protected internal override void Step()
    {
        if (Springy is null) return;
        var goal = new Vector2(IsPressed ? PressedScale : IsSelected ? SelectedScale : 1);
        Springy.Scale = Maths.Lerp(Springy.Scale, goal, Time.UnscaledDelta * SpringRate);
    }

    static bool IsLockedFromAbove(SceneObject? thing)
    {
        for (; thing is not null; thing = thing.Parent)
        {
            foreach (var component in thing.ComponentSpan)
                if (component is CanvasGroup { Enabled: true, Interactable: false }) return true;
            if (thing.Get<Canvas>() is { } canvas) return !canvas.ReceivesPointer;
        }
        return false;
    }
}
