using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>What a player steers with. The gentle ones are pushed half as far as they go.</summary>
enum Device { Keys, Stick, GentleStick, Drag, GentleDrag }

/// <summary>Holds a device in one of eight directions, as the player sees them: up is the way he attacks.</summary>
sealed class SteeringHand(Device device)
{
    /// <summary>As shares of the screen: where a drag begins, and how far it goes in heights.</summary>
    static readonly Vector2 DragStart = new(0.8f, 0.5f);
    const float LongDrag = 0.09f, ShortDrag = 0.03f, HalfTilt = 0.5f;

    static readonly (Key Key, Vector2 Way)[] Keys =
    [
        (Key.Left, -Vector2.UnitX), (Key.Right, Vector2.UnitX), (Key.Down, -Vector2.UnitY), (Key.Up, Vector2.UnitY),
    ];

    public static readonly (string Name, Vector2 Way)[] Ways =
    [
        ("up", new(0, 1)), ("up right", new Vector2(1, 1).Normalized()), ("right", new(1, 0)),
        ("down right", new Vector2(1, -1).Normalized()), ("down", new(0, -1)), ("down left", new Vector2(-1, -1).Normalized()),
        ("left", new(-1, 0)), ("up left", new Vector2(-1, 1).Normalized()),
    ];

    bool isDragging;

    /// <summary>How far the device is pushed, of 1.</summary>
    public static float TiltOf(Device device) => device is Device.GentleStick or Device.GentleDrag ? HalfTilt : 1;

    public static Vector2 NearestWay(Vector2 way) => Ways.MaxBy(one => Vector2.Dot(one.Way, way)).Way;

    public void Go(Vector2 way)
    {
        switch (device)
        {
            case Device.Keys:
                foreach (var (key, pull) in Keys) Input.Feed.Hold(key, Vector2.Dot(pull, way) > 0.1f);
                break;
            case Device.Stick or Device.GentleStick:
                Input.Feed.Stick = way * TiltOf(device);
                break;
            default:
                Drag(way);
                break;
        }
    }

    public void LetGo()
    {
        if (isDragging) Input.Feed.Touch(PointerPhase.Up, Input.Feed.MousePosition);
        else Go(Vector2.Zero);
        isDragging = false;
    }

    void Drag(Vector2 way)
    {
        var screen = World.Current.ScreenSize;
        if (!isDragging && way == Vector2.Zero) return;
        if (!isDragging) Input.Feed.Touch(PointerPhase.Down, DragStart * screen);
        isDragging = true;
        Input.Feed.MousePosition = DragStart * screen + way * screen.Y * (device == Device.Drag ? LongDrag : ShortDrag);
        Input.Feed.Touch(PointerPhase.Move, Input.Feed.MousePosition);
    }
}
