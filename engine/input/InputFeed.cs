namespace Blueline.Engine;

/// <summary>Where the window or a test reports what the player does. The game sees it in the next frame.</summary>
public sealed class InputFeed
{
    internal readonly List<(Key Key, bool Down)> KeyChanges = [];
    internal readonly List<PointerRecord> Pointers = [];
    internal readonly List<char> Typed = new(16);
    internal Vector2 Wheel;

    /// <summary>The pad's left stick, y upwards, without its dead zone.</summary>
    public Vector2 Stick;
    public Vector2 MousePosition;

    /// <summary>The names of the connected pads.</summary>
    public string[] Pads = [];

    /// <summary>The one that was used last is connected.</summary>
    public bool HasPadInHand;
    public Clipboard Clipboard = new();

    public void Press(Key key) => Hold(key, down: true);
    public void Release(Key key) => Hold(key, down: false);
    public void Hold(Key key, bool down) => KeyChanges.Add((key, down));

    /// <summary>Characters as the keyboard's layout makes them, apart from the keys that were pressed for them.</summary>
    public void Type(ReadOnlySpan<char> characters) => Typed.AddRange(characters);

    /// <summary>In notches: y is positive away from the player, x to the left.</summary>
    public void TurnWheel(Vector2 notches) => Wheel += notches;

    public void Touch(PointerPhase phase, Vector2 position, int finger = 0) =>
        Pointers.Add(new((long)(Time.RealNow * 1000.0), finger, phase, position));
}

/// <summary>One change of a finger (the mouse is finger 0), in pixels from the bottom left.</summary>
public readonly record struct PointerRecord(long Milliseconds, int Finger, PointerPhase Phase, Vector2 Position);

/// <summary>What a finger or the mouse button did.</summary>
public enum PointerPhase { Invalid, Cancel, Down, Move, Stationary, Up }
