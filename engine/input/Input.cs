using System.Runtime.InteropServices;

namespace Blueline.Engine;

/// <summary>
/// Keys, pad and pointers as they are in this frame, and the named buttons and axes that content binds to them.
/// </summary>
public static class Input
{
    sealed class State
    {
        public ulong Held, HeldBefore;
        public InputDevice Device;
        public Vector2 MouseAtRest, ScreenSize;
        public float MouseSettlesAt;
        public readonly List<PointerRecord> Pointers = [];
        public readonly List<int> FingersDown = [];
        public bool MultiTouch = true, DragSteers;
        public readonly List<char> Typed = new(16);
        public Vector2 Wheel;
        public readonly Dictionary<string, ulong> Buttons = [];
        public readonly Dictionary<string, (ulong Negative, ulong Positive, Vector2 Stick)> Axes = [];
    }

    /// <summary>A nudge is no sign of another hand.</summary>
    const float NudgePixels = 12, SettlingSeconds = 1;

    static State Now => World.Shared<State>();

    public static InputFeed Feed => World.Shared<InputFeed>();

    /// <summary>What was last pressed, moved or pushed.</summary>
    public static InputDevice LastDevice => Now.Device;
    public static Vector2 Stick => Feed.Stick;
    public static Vector2 MousePosition => Feed.MousePosition;
    public static IReadOnlyList<string> Pads => Feed.Pads;

    /// <summary>What fingers and mouse did since the last frame, in order.</summary>
    public static ReadOnlySpan<PointerRecord> Pointers => CollectionsMarshal.AsSpan(Now.Pointers);

    /// <summary>The window has just opened or changed its size. The mouse lies elsewhere in it then, without having moved.</summary>
    public static bool MouseSettles => Time.RealNow < Now.MouseSettlesAt;

    /// <summary>Without it, one that comes down while another is there goes unnoticed.</summary>
    public static bool MultiTouch { get => Now.MultiTouch; set => Now.MultiTouch = value; }

    /// <summary>In this frame the mouse's drag gives a direction, not a place. So it may go on where the screen ends.</summary>
    public static bool DragSteers { get => Now.DragSteers; set => Now.DragSteers = value; }

    /// <summary>What was written, and how many notches the wheel was turned, since the last frame.</summary>
    public static ReadOnlySpan<char> Typed => CollectionsMarshal.AsSpan(Now.Typed);
    public static Vector2 Wheel => Now.Wheel;

    public static bool Held(Key key) => (Now.Held & Bit(key)) != 0;
    public static bool WentDown(Key key) => WentDown(Bit(key));
    public static bool WentUp(Key key) => WentUp(Bit(key));

    public static bool Held(string button) => (Now.Held & KeysOf(button)) != 0;
    public static bool WentDown(string button) => WentDown(KeysOf(button));
    public static bool WentUp(string button) => WentUp(KeysOf(button));

    /// <summary>From -1 to 1: the keys if any is held, else the stick.</summary>
    public static float Axis(string name)
    {
        var (negative, positive, stick) = Now.Axes.GetValueOrDefault(name);
        int keys = ((Now.Held & positive) != 0 ? 1 : 0) - ((Now.Held & negative) != 0 ? 1 : 0);
        return keys != 0 ? keys : Vector2.Dot(Stick, stick);
    }

    /// <summary>Takes a press away: for all who ask later, the key is up until it is pressed again.</summary>
    public static void Swallow(Key key) => Now.Held &= ~Bit(key);

    public static void SwallowAll() => Now.Held = 0;

    public static void BindButton(string name, params ReadOnlySpan<Key> keys) => Now.Buttons[name] = Bits(keys);

    public static void BindAxis(string name, ReadOnlySpan<Key> negative, ReadOnlySpan<Key> positive, Vector2 stickDirection) =>
        Now.Axes[name] = (Bits(negative), Bits(positive), stickDirection);

    internal static void BeginFrame()
    {
        var now = Now;
        var feed = Feed;
        now.Pointers.Clear();
        foreach (var record in feed.Pointers)
            if (Heeds(now, record)) now.Pointers.Add(record);
        feed.Pointers.Clear();
        now.Typed.Clear();
        now.Typed.AddRange(feed.Typed);
        feed.Typed.Clear();
        now.Wheel = feed.Wheel;
        feed.Wheel = Vector2.Zero;
        now.DragSteers = false;
        if (now.Pointers.Count > 0 || MouseMoved(now)) Use(now, InputDevice.Mouse);
        if (feed.Stick != Vector2.Zero) Use(now, InputDevice.Pad);
        TakeKeyChanges(now, feed.KeyChanges);
    }

    static bool MouseMoved(State now)
    {
        if (now.ScreenSize != World.Current.ScreenSize) now.MouseSettlesAt = Time.RealNow + SettlingSeconds;
        now.ScreenSize = World.Current.ScreenSize;
        if (MouseSettles) now.MouseAtRest = MousePosition;
        return Vector2.Distance(MousePosition, now.MouseAtRest) > NudgePixels;
    }

    // Who steers by keys and shoots by the mouse would else see every hint change at each press.
    static void Use(State now, InputDevice device)
    {
        now.MouseAtRest = MousePosition;
        if (!IsHeld(now, now.Device)) now.Device = device;
    }

    static bool IsHeld(State now, InputDevice device) => device switch
    {
        InputDevice.Pad => Stick != Vector2.Zero || now.Held >= Bit(Key.PadSouth),
        InputDevice.Mouse => now.FingersDown.Count > 0 || (now.Held & Bits([Key.MouseRight, Key.MouseWheel])) != 0,
        _ => (now.Held & Bit(Key.MouseRight) - 1) != 0,
    };

    // A finger that came down unnoticed stays so until it is lifted.
    static bool Heeds(State now, PointerRecord record)
    {
        var down = now.FingersDown;
        bool isKnown = down.Contains(record.Finger);
        if (record.Phase is PointerPhase.Up or PointerPhase.Cancel) down.Remove(record.Finger);
        if (record.Phase != PointerPhase.Down || isKnown) return isKnown || now.MultiTouch;
        if (!now.MultiTouch && down.Count > 0) return false;
        down.Add(record.Finger);
        return true;
    }

    // A key changes once a frame at most and further changes wait, so a tap shorter than a frame is still a press and a release.
    static void TakeKeyChanges(State now, List<(Key Key, bool Down)> changes)
    {
        now.HeldBefore = now.Held;
        int waiting = 0;
        for (int i = 0; i < changes.Count; i++)
        {
            var (key, down) = changes[i];
            if (((now.Held ^ now.HeldBefore) & Bit(key)) != 0)
            {
                changes[waiting++] = changes[i];
                continue;
            }
            now.Held = down ? now.Held | Bit(key) : now.Held & ~Bit(key);
            if (down) Use(now, DeviceOf(key));
        }
        changes.RemoveRange(waiting, changes.Count - waiting);
    }

    static InputDevice DeviceOf(Key key) => key switch
    {
        >= Key.PadSouth => InputDevice.Pad,
        >= Key.MouseRight => InputDevice.Mouse,
        _ => InputDevice.Keyboard,
    };

    static bool WentDown(ulong keys) => (Now.Held & keys) != 0 && (Now.HeldBefore & keys) == 0;
    static bool WentUp(ulong keys) => (Now.Held & keys) == 0 && (Now.HeldBefore & keys) != 0;
    static ulong KeysOf(string button) => Now.Buttons.GetValueOrDefault(button);
    static ulong Bit(Key key) => 1ul << (int)key;

    static ulong Bits(ReadOnlySpan<Key> keys)
    {
        ulong bits = 0;
        foreach (var key in keys) bits |= Bit(key);
        return bits;
    }
}

/// <summary>What the player plays with.</summary>
public enum InputDevice { Keyboard, Mouse, Pad }
