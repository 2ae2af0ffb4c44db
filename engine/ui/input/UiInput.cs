namespace Blueline.Engine;

/// <summary>Hands the pointer to what lies under it, and keys and pad to the topmost focus scope or a text field.</summary>
public sealed class UiInput
{
    const float RepeatInterval = 0.13f, ReadingSeconds = 0.7f;
    static readonly Key[] ConfirmingKeys = [Key.Enter, Key.Space, Key.PadSouth];

    /// <summary>While it is off, nothing on any canvas answers, and presses that were under way come to nothing.</summary>
    public bool Enabled = true;

    /// <summary>For the sounds of menus: the selection or a value moved; something was confirmed or clicked.</summary>
    public readonly Event OnMoved = new(), OnConfirmed = new();

    /// <summary>For the same, raised by whoever answers the key that leads back.</summary>
    public readonly Event OnLeft = new();

    readonly PointerDispatch pointers;
    FocusScope? scope, wayBeganIn;
    Vector2 heldWay;
    KeyRepeat repeat;
    float readUntil;

    /// <summary>Whoever moves the selection by W, A, S and D can't begin to write with them.</summary>
    bool steersByLetters;

    public UiInput() => pointers = new(this);

    public static UiInput Current => World.Shared<UiInput>();

    /// <summary>When a confirming key, the mouse or a finger last went down, whether or not anything answered.</summary>
    public float PressedAt { get; private set; }

    /// <summary>
    /// Keys that confirm or lead back come to nothing, and so do further clicks in one place: they were meant for what was there
    /// before.
    /// </summary>
    public bool IsReading => Time.RealNow <= readUntil;

    /// <summary>Where the pad's stick is pushed.</summary>
    internal StickWay Stick;

    /// <summary>The field that has the keyboard to itself.</summary>
    public TextField? Typing { get; internal set; }

    /// <summary>Leaves what has just come up on the screen for a moment, however fast the player presses on.</summary>
    public void LetRead() => readUntil = Time.RealNow + ReadingSeconds;

    /// <summary>
    /// The player has clicked, so the next key is meant for what that brings. In the same frame it can't be: it would press what
    /// the click has just closed, and pay twice.
    /// </summary>
    internal void EndReading() => readUntil = Time.RealNow;

    internal void Dispatch()
    {
        Stick.Follow(Input.Stick);
        if (IsPressing()) PressedAt = Time.RealNow;
        FollowTopScope();
        if (!Enabled)
        {
            if (IsReading) LetRead();
            pointers.CancelAll();
            return;
        }
        try
        {
            pointers.Dispatch();
            BeginWriting();
            EndWriting();
            Steer();
            if (Typing is null) Confirm();
            else Typing.TakeKeys();
        }
        catch (Exception fault) when (Log.Survives(fault, Typing ?? scope?.Selected ?? (object)this)) { }
    }

    /// <summary>The selection follows the mouse, so that keys go on from where it was.</summary>
    internal void PointedAt(SceneObject? thing)
    {
        if (Typing is not null || scope?.StopAround(thing) is not { } widget || widget == scope.Selected) return;
        scope.Selected = widget;
        OnMoved.Raise();
    }

    internal void PressedOn(SceneObject? thing)
    {
        if (Typing is not null && thing?.IsAtOrBelow(Typing.Owner) != true) Typing.EndEditing();
        if (scope?.StopAround(thing) is { } widget) scope.Selected = widget;
    }

    static bool IsPressing()
    {
        foreach (var record in Input.Pointers)
            if (record.Phase == PointerPhase.Down) return true;
        return Array.Exists(ConfirmingKeys, Input.WentDown);
    }

    void FollowTopScope()
    {
        var top = Ui.Current.TopScope;
        if (top != scope)
        {
            scope?.HasKeys = false;
            scope = top;
            scope?.HasKeys = true;
            steersByLetters = false;
            if (Typing?.Owner.Above<FocusScope>() != top) Typing?.EndEditing();
        }
        scope?.KeepSelectionUsable();
    }

    void Confirm()
    {
        if (IsReading || !Array.Exists(ConfirmingKeys, Input.WentDown) || scope?.Submit() != true) return;

        // The key that closes a menu must not also play the puck.
        foreach (var key in ConfirmingKeys)
            if (Input.WentDown(key)) Input.Swallow(key);
        OnConfirmed.Raise();
    }

    void BeginWriting()
    {
        if (Typing is null && !steersByLetters && !Input.Typed.IsWhiteSpace() && scope?.Selected is TextField field)
            field.BeginEditing();
    }

    /// <summary>One line has no use for these keys, so they lead out of it.</summary>
    void EndWriting()
    {
        if (Input.WentDown(Key.Up) || Input.WentDown(Key.Down)) Typing?.EndEditing();
    }

    // A direction that is still held from skating when a menu opens doesn't run through it.
    void Steer()
    {
        var listening = Typing is null ? scope : null;
        var way = HeldWay();
        bool fresh = way != heldWay;
        if (fresh)
        {
            heldWay = way;
            wayBeganIn = listening;
            repeat.Begin();
        }
        if (way == Vector2.Zero || listening is null || listening != wayBeganIn) return;
        if (!fresh && !repeat.Fires(RepeatInterval) || !listening.Steer(way, wrapping: fresh)) return;
        steersByLetters = Input.Held(Key.W) || Input.Held(Key.A) || Input.Held(Key.S) || Input.Held(Key.D);
        OnMoved.Raise();
    }

    Vector2 HeldWay()
    {
        int y = Held(Key.Up, Key.W, Key.PadUp) - Held(Key.Down, Key.S, Key.PadDown);
        int x = Held(Key.Right, Key.D, Key.PadRight) - Held(Key.Left, Key.A, Key.PadLeft);
        return y != 0 ? new(0, y) : x != 0 ? new(x, 0) : Stick.Now;
    }

    static int Held(Key arrow, Key letter, Key pad) => Input.Held(arrow) || Input.Held(letter) || Input.Held(pad) ? 1 : 0;
}
