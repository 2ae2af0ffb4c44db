using System.Text;
using Raylib_cs;

namespace Blueline.Desktop;

/// <summary>Tells the game what keyboard, mouse and pads do.</summary>
sealed class Controls
{
    const int MostPads = 4;

    /// <summary>A stick that has been used for long reaches no farther in some directions.</summary>
    const float DeadZone = 0.2f, FullPush = 0.85f;

    static readonly (Key Key, KeyboardKey Source)[] Keys =
    [
        .. Enum.GetValues<Key>().Where(key => key < Key.MouseRight).Select(key => (key, Enum.Parse<KeyboardKey>(key.ToString()))),
        (Key.Enter, KeyboardKey.KpEnter),
    ];

    static readonly (Key Key, GamepadButton Source)[] Buttons =
    [
        (Key.PadSouth, GamepadButton.RightFaceDown), (Key.PadEast, GamepadButton.RightFaceRight),
        (Key.PadWest, GamepadButton.RightFaceLeft), (Key.PadNorth, GamepadButton.RightFaceUp),
        (Key.PadUp, GamepadButton.LeftFaceUp), (Key.PadDown, GamepadButton.LeftFaceDown),
        (Key.PadLeft, GamepadButton.LeftFaceLeft), (Key.PadRight, GamepadButton.LeftFaceRight),
        (Key.PadLeftBumper, GamepadButton.LeftTrigger1), (Key.PadRightBumper, GamepadButton.RightTrigger1),
        (Key.PadLeftTrigger, GamepadButton.LeftTrigger2), (Key.PadRightTrigger, GamepadButton.RightTrigger2),
        (Key.PadStart, GamepadButton.MiddleRight), (Key.PadSelect, GamepadButton.MiddleLeft),
    ];

    readonly Mouse mouse = new();
    ulong held;
    int connected = -1, padInHand;
    bool isAway;

    /// <summary>Call it after every poll of the window's events.</summary>
    /// <param name="isAway">The player is in another window, where pads, unlike keys, may be playing another game.</param>
    public void Report(InputFeed feed, bool isAway)
    {
        this.isAway = isAway;
        ReportPadNames(feed);
        mouse.Report(feed, isAway);
        ReportCharacters(feed);
        feed.Stick = Stick();
        ulong now = HeldKeys();

        // A key that went down and up again between two polls shows only in the queue of presses.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            if (pressed == (int)KeyboardKey.F11) GraphicsDevice.Current.FillsScreen = !GraphicsDevice.Current.FillsScreen;
            foreach (var (key, source) in Keys)
            {
                if ((int)source != pressed) continue;
                Change(feed, held & ~Bit(key));
                Change(feed, held | Bit(key));
            }
        }
        Change(feed, now);
        feed.HasPadInHand = IsConnected(padInHand);
    }

    static void ReportCharacters(InputFeed feed)
    {
        Span<char> units = stackalloc char[2];
        for (int code = Raylib.GetCharPressed(); code != 0; code = Raylib.GetCharPressed())
            if (Rune.IsValid(code)) feed.Type(units[..new Rune(code).EncodeToUtf16(units)]);
    }

    static ulong Bit(Key key) => 1ul << (int)key;

    ulong HeldKeys()
    {
        ulong now = 0;
        foreach (var (key, source) in Keys)
            if (Raylib.IsKeyDown(source)) now |= Bit(key);
        for (int pad = 0; pad < MostPads; pad++)
            foreach (var (key, source) in Buttons)
            {
                if (!Plays(pad) || !Raylib.IsGamepadButtonDown(pad, source)) continue;
                now |= Bit(key);
                TakeInHand(pad);
            }
        return now;
    }

    void Change(InputFeed feed, ulong now)
    {
        for (ulong changed = held ^ now; changed != 0; changed &= changed - 1)
        {
            var key = (Key)BitOperations.TrailingZeroCount(changed);
            feed.Hold(key, (now & Bit(key)) != 0);
        }
        held = now;
    }

    Vector2 Stick()
    {
        for (int pad = 0; pad < MostPads; pad++)
        {
            if (!Plays(pad)) continue;
            Vector2 stick = new(Raylib.GetGamepadAxisMovement(pad, GamepadAxis.LeftX),
                -Raylib.GetGamepadAxisMovement(pad, GamepadAxis.LeftY));
            if (stick.Length() <= DeadZone) continue;
            TakeInHand(pad);
            return stick.Normalized() * Maths.InverseLerp(DeadZone, FullPush, stick.Length());
        }
        return Vector2.Zero;
    }

    void TakeInHand(int pad)
    {
        padInHand = pad;
        Wakefulness.TellOfPad();
    }

    /// <summary>A known pad's triggers rest at -1, and its sticks hardly ever at zero itself.</summary>
    static bool IsUnknown(int pad)
    {
        for (var axis = GamepadAxis.LeftX; axis <= GamepadAxis.RightTrigger; axis++)
            if (Raylib.GetGamepadAxisMovement(pad, axis) != 0) return false;
        return true;
    }

    bool Plays(int pad) => IsConnected(pad) && !isAway;
    bool IsConnected(int pad) => (connected & 1 << pad) != 0;

    void ReportPadNames(InputFeed feed)
    {
        int now = 0;
        for (int pad = 0; pad < MostPads; pad++)
            if (Raylib.IsGamepadAvailable(pad)) now |= 1 << pad;
        if (now == connected) return;
        for (int pad = 0; pad < MostPads; pad++)
            if (Raylib.IsGamepadAvailable(pad) && IsUnknown(pad)) PadLayouts.Teach(Raylib.GetGamepadName_(pad));
        connected = now;
        feed.Pads = [.. Enumerable.Range(0, MostPads).Where(IsConnected).Select(Raylib.GetGamepadName_)];
        Log.Info(now == 0 ? "No pad is connected: keys and mouse play." : $"Pads: {string.Join(", ", feed.Pads)}.");
    }
}
