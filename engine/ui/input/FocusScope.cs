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

    /// <summary>
    /// A button that closes the page, at which keys stop only if there is nothing else, or nothing that costs nothing.
    /// </summary>
    public Widget? WayOut;

    /// <summary>While it is set, keys reach only the widgets at or below it.</summary>
    public SceneObject? ConfinedTo;

    readonly List<Widget> stops = new(16);
    Vector2 lastPlace;
    Widget? leftAt;
    bool resumes, staysOnWayOut;

    public Widget? Selected
    {
        get;
        set
        {
            field?.IsSelected = false;
            staysOnWayOut = false;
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

    /// <summary>The next time that it is shown, it begins where it was left.</summary>
    public void Resume() => resumes = true;

    /// <summary>Leaves the selection on the way out until the player takes it elsewhere.</summary>
    public void SelectWayOut()
    {
        Selected = WayOut;
        staysOnWayOut = true;
    }

    protected internal override void WhenDisabled()
    {
        leftAt = Selected;
        Selected = null;
    }

    /// <summary>The nearest widget at or above an object at which the keys of this scope stop.</summary>
    internal Widget? StopAround(SceneObject? thing)
    {
        var widget = thing?.Above<Widget>();
        while (widget is { IsStop: false }) widget = widget.Owner.Parent?.Above<Widget>();
        return widget?.Owner.Above<FocusScope>() == this ? widget : null;
    }

    /// <summary>
    /// Begins with the default or the first widget; from one that is gone or locked it moves to the nearest. Either way to
    /// none that costs anything: a key that was meant for something else must not spend.
    /// </summary>
    internal void KeepSelectionUsable()
    {
        if (Selected.Exists()) lastPlace = PlaceOf(Selected);
        bool isOnWayOut = !staysOnWayOut && Selected is not null && Selected == WayOut;
        if (Selected is { IsUsable: true } && !isOnWayOut) return;
        FindStops();
        stops.RemoveAll(static stop => stop.Costs);
        if (stops.Count == 0 || isOnWayOut && stops.Contains(WayOut!)) return;
        if (Selected is not null && !isOnWayOut) Selected = Neighbours.Nearest(lastPlace, stops);
        else Selected = resumes && MayBegin(leftAt) ? leftAt : MayBegin(Default) ? Default : FirstInView();
        resumes = false;
        if (Neighbours.IsScrolledAway(Selected!)) ScrollView.Reveal(Selected!.Owner.Rect);
    }

    /// <summary>When the pointer scrolls a list, the selection doesn't leave the window with its widget.</summary>
    internal void KeepSelectionInView(ScrollView list)
    {
        if (Selected is not { } gone || !gone.Owner.IsAtOrBelow(list.Owner) || list.Spans(PlaceOf(gone))) return;
        FindStops();
        for (int i = stops.Count - 1; i >= 0; i--)
            if (stops[i].Costs || !stops[i].Owner.IsAtOrBelow(list.Owner) || !list.Spans(PlaceOf(stops[i]))) stops.RemoveAt(i);
        if (stops.Count > 0) Selected = Neighbours.Nearest(PlaceOf(gone), stops);
    }

    internal bool Submit() =>
        Reaches(Selected) && Selected!.Submit() || Reaches(Default) && !Default!.Costs && Default.Submit();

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

    static Vector2 PlaceOf(Widget widget) => widget.Owner.Rect.ScreenCenter;
    static bool MayBegin(Widget? widget) => widget is { IsUsable: true, Costs: false };

    bool Reaches(Widget? widget) => widget is { IsUsable: true } && (ConfinedTo is null || widget.Owner.IsAtOrBelow(ConfinedTo));

    Widget FirstInView() => stops.Find(static stop => !Neighbours.IsScrolledAway(stop)) ?? stops[0];

    // They are looked for anew at each key, so that widgets may come and go.
    void FindStops()
    {
        stops.Clear();
        if (Owner.Above<UiRect>() is { } rect) FindStops(Owner, rect);
        if (WayOut is { IsUsable: true } && stops.TrueForAll(static stop => stop.Costs)) stops.Add(WayOut);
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
