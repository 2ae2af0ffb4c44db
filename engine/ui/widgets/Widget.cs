namespace Blueline.Engine;

/// <summary>
/// Something that answers the pointer, which a graphic at or below it must catch, and the keys while it is selected.
/// </summary>
public abstract class Widget : Component
{
    public bool Interactable = true;

    /// <summary>Whether the keys of a menu stop here.</summary>
    public bool Selectable = true;

    /// <summary>Where left and right lead, if not to the widget before and after.</summary>
    public Widget? ToLeft, ToRight;

    /// <summary>Active while the widget is selected.</summary>
    public SceneObject? SelectedMark;

    /// <summary>The box that swells when selected and gives way when pressed.</summary>
    public UiRect? Springy;

    internal bool GroupAllows = true;

    public bool IsUsable => ActiveAndEnabled && Interactable && GroupAllows;
    public bool IsPressed { get; internal set; }

    public bool IsSelected
    {
        get;
        internal set
        {
            field = value;
            SelectedMark?.SetActive(value);
        }
    }

    protected internal virtual void Pressed(in PointerEvent pointer) { }
    protected internal virtual void Dragged(in PointerEvent pointer) { }
    protected internal virtual void Released(in PointerEvent pointer) { }
    protected internal virtual void Clicked(in PointerEvent pointer) => Submit();

    /// <summary>The confirming key; false when the widget has no use for it.</summary>
    protected internal virtual bool Submit() => false;

    /// <summary>Left (-1) or right (1); false when the widget has no use for it.</summary>
    protected internal virtual bool Nudge(int direction) => false;

    protected internal override void Step()
    {
        if (Springy is null) return;
        var goal = new Vector2(IsPressed ? 0.96f : IsSelected ? 1.04f : 1);
        Springy.Scale = Maths.Lerp(Springy.Scale, goal, Time.UnscaledDelta * 20);
    }
}
