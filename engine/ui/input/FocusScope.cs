namespace Blueline.Engine;

/// <summary>
/// A page or popup, which gives keys and pad to the widgets below it. Of several, the topmost has them; the others remember
/// their selection until it is their turn again.
/// </summary>
public sealed class FocusScope : Component
{
    /// <summary>
    /// Selected when the scope opens; it also takes the confirming key where the selected widget has no use for it.
    /// </summary>
    public Widget? Default;

    /// <summary>While it is set, keys reach only the widgets at or below it.</summary>
    public SceneObject? ConfinedTo;

    readonly List<Widget> stops = new(16);
    Vector2 lastPlace;

    public Widget? Selected
    {
        get;
        set
        {
            field?.IsSelected = false;
            field = value;
            field?.IsSelected = HasKeys;
        }
    }

    internal bool HasKeys
    {
        get;
        set
        {
            field = value;
            Selected?.IsSelected = value;
        }
    }

    protected internal override void Started() => stops.EnsureCapacity(Owner.AllBelow<Widget>(includeInactive: true).Count);
    protected internal override void WhenDisabled() => Selected = null;

    /// <summary>The nearest widget at or above an object at which the keys of this scope stop.</summary>
    internal Widget? StopAround(SceneObject? thing)
    {
        var widget = thing?.Above<Widget>();
        while (widget is { IsStop: false }) widget = widget.Owner.Parent?.Above<Widget>();
        return widget?.Owner.Above<FocusScope>() == this ? widget : null;
    }

    /// <summary>Begins with the default or the first widget; from one that is gone or locked it moves to the nearest.</summary>
    internal void KeepSelectionUsable()
    {
        if (Selected.Exists()) lastPlace = Selected.Owner.Rect.ScreenCenter;
        if (Selected is { IsUsable: true }) return;
        FindStops();
        if (stops.Count == 0) return;
        if (Selected is not null) Selected = Neighbours.Nearest(lastPlace, stops);
        else Selected = Default is { IsUsable: true } ? Default : stops[0];
    }

    internal bool Submit() => Reaches(Selected) && Selected!.Submit() || Reaches(Default) && Default!.Submit();

    /// <summary>Lets the selected widget use a direction, or else moves the selection. False if nothing came of it.</summary>
    internal bool Steer(Vector2 way, bool wrapping)
    {
        if (Selected is not { IsUsable: true } from) return false;
        if (from.Nudge(way)) return true;
        FindStops();
        var next = from.LinkTowards(way) is { IsUsable: true } linked ? linked : Neighbours.Towards(way, from, stops);
        if (next is null && wrapping && way.Y != 0) next = Neighbours.AtOtherEnd(way, from, stops);
        if (next is null || !Reaches(next)) return false;
        Selected = next;
        ScrollView.Reveal(next.Owner.Rect);
        return true;
    }

    bool Reaches(Widget? widget) => widget is { IsUsable: true } && (ConfinedTo is null || widget.Owner.IsAtOrBelow(ConfinedTo));

    // They are looked for anew at each key, so that widgets may come and go.
    void FindStops()
    {
        stops.Clear();
        if (Owner.Above<UiRect>() is { } rect) FindStops(Owner, rect);
    }

    // What is scrolled far out of view has not been laid out, so the boxes on the way to a widget are placed here.
    void FindStops(SceneObject thing, UiRect rect)
    {
        if (thing.Get<Widget>() is { IsStop: true } widget) stops.Add(widget);
        bool placed = false;
        foreach (var child in thing.ChildSpan)
        {
            if (!Ui.IsPartOfCanvas(child) || child.Get<FocusScope>() is not null || child.Below<Widget>() is null) continue;
            if (!placed) Ui.PlaceChildren(thing, rect);
            placed = true;
            FindStops(child, child.Get<UiRect>() ?? rect);
        }
    }
}
