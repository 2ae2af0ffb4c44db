namespace Blueline.Engine;

/// <summary>Where the window or a test reports what the player does. The game sees it in the next frame.</summary>
public sealed class InputFeed
{
    internal readonly List<(Key Key, bool Down)> KeyChanges = [];
    internal readonly List<PointerRecord> Pointers = [];

    /// <summary>The pad's left stick, y upwards, without its dead zone.</summary>
    public Vector2 Stick;
    public Vector2 MousePosition;

    /// <summary>The names of the connected pads.</summary>
    public string[] Pads = [];

    public void Press(Key key) => KeyChanges.Add((key, true));
    public void Release(Key key) => KeyChanges.Add((key, false));

    public void Touch(PointerPhase phase, Vector2 position, int finger = 0) =>
        Pointers.Add(new((long)(Time.RealNow * 1000.0), finger, phase, position));
}
