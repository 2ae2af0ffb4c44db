namespace Blueline.Engine;

/// <summary>Hands the pointer to the widget under it, and keys and pad to the open menu.</summary>
public sealed class UiInput
{
    const float FirstRepeat = 0.4f, NextRepeat = 0.13f, StickThreshold = 0.6f;
    static readonly Key[] ConfirmingKeys = [Key.Enter, Key.Space, Key.PadSouth];

    public bool Enabled = true;

    /// <summary>For the sounds of menus: the selection or a value moved; something was confirmed or clicked.</summary>
    public readonly Event OnMoved = new(), OnConfirmed = new();

    readonly List<(int Finger, Widget Widget, Vector2 At)> presses = [];
    Vector2 mouse;
    (int X, int Y) heldWay;
    FocusScope? wayBeganIn;
    float untilRepeat;

    public static UiInput Current => World.Shared<UiInput>();

    static FocusScope? OpenMenu => World.Running<FocusScope>().FindLast(static menu => menu.IsShown);

    internal void Dispatch()
    {
        if (!Enabled) return;
        try
        {
            Hover();
            foreach (var record in Input.Pointers) Point(record);
            Steer();
            Confirm();
        }
        catch (Exception fault) when (Log.Survives(fault, Addressee ?? (object)this)) { }
    }

    /// <summary>The widget that this frame's input is meant for.</summary>
    static Widget? Addressee => Input.Pointers is [.., var last] ? WidgetAt(last.Position) : OpenMenu?.Selected;

    void Confirm()
    {
        foreach (var key in ConfirmingKeys)
        {
            if (!Input.WentDown(key) || OpenMenu?.Submit() != true) continue;
            // The key that closes a menu must not also play the puck.
            Input.Swallow(key);
            OnConfirmed.Raise();
        }
    }

    static Widget? WidgetAt(Vector2 point) =>
        Ui.Current.Hit(point)?.Owner.Above<Widget>() is { IsUsable: true } widget ? widget : null;

    void Hover()
    {
        if (mouse == Input.MousePosition) return;
        mouse = Input.MousePosition;
        if (OpenMenu is not { } menu || presses.Count > 0) return;
        var widget = WidgetAt(mouse);
        while (widget is not null && !menu.Offers(widget)) widget = widget.Owner.Parent?.Above<Widget>();
        if (widget is null || widget == menu.Selected) return;
        menu.Selected = widget;
        OnMoved.Raise();
    }

    void Point(PointerRecord record)
    {
        int index = presses.Count - 1;
        while (index >= 0 && presses[index].Finger != record.Finger) index--;
        if (index >= 0) Follow(index, record);
        if (record.Phase != PointerPhase.Down || WidgetAt(record.Position) is not { } widget) return;
        presses.Add((record.Finger, widget, record.Position));
        widget.IsPressed = true;
        widget.Pressed(new(record.Finger, record.Position, record.Position));
    }

    void Follow(int index, PointerRecord record)
    {
        var (finger, widget, at) = presses[index];
        var pointer = new PointerEvent(finger, record.Position, at);
        if (record.Phase is PointerPhase.Move or PointerPhase.Stationary or PointerPhase.Invalid)
        {
            if (record.Phase == PointerPhase.Move && widget.IsUsable) widget.Dragged(pointer);
            return;
        }
        presses.RemoveAt(index);
        widget.IsPressed = false;
        if (widget.Exists()) widget.Released(pointer);
        if (record.Phase != PointerPhase.Up || WidgetAt(record.Position) != widget) return;
        widget.Clicked(pointer);
        OnConfirmed.Raise();
    }

    // A direction that is still held from skating when a menu opens doesn't run through it.
    void Steer()
    {
        int y = Held(Key.Up, Key.W, Key.PadUp, Input.Stick.Y) - Held(Key.Down, Key.S, Key.PadDown, -Input.Stick.Y);
        int x = Held(Key.Right, Key.D, Key.PadRight, Input.Stick.X) - Held(Key.Left, Key.A, Key.PadLeft, -Input.Stick.X);
        if (y != 0) x = 0;
        if ((x, y) != heldWay)
        {
            heldWay = (x, y);
            wayBeganIn = OpenMenu;
            untilRepeat = FirstRepeat;
        }
        else if ((untilRepeat -= Time.UnscaledDelta) <= 0) untilRepeat = NextRepeat;
        else return;

        if ((x, y) == (0, 0) || OpenMenu is not { } menu || menu != wayBeganIn) return;
        if (y != 0) menu.Move(-y);
        else menu.Sideways(x);
        OnMoved.Raise();
    }

    static int Held(Key arrow, Key letter, Key pad, float stick) =>
        Input.Held(arrow) || Input.Held(letter) || Input.Held(pad) || stick > StickThreshold ? 1 : 0;
}
