namespace TollmarkTouch;

/// <summary>The feed of touches, the mouse being finger 0. Once a frame its reader polls, reads and clears it.</summary>
public static class TouchManager
{
    public const int kTouchInvalid = 0, kTouchCancel = 1, kTouchDown = 2, kTouchMove = 3, kTouchStationary = 4, kTouchUp = 5;

    sealed class State
    {
        public readonly List<TouchUpdate> Updates = new(256);
        public bool Enabled = true, UseLegacyTouch;
        public int PolledFrame = -1;
    }

    static State Feed => World.Shared<State>();

    public static bool Enabled { get => Feed.Enabled; set => Feed.Enabled = value; }

    /// <summary>Stamps all updates of a poll with the game time, in place of the moment at which each happened.</summary>
    public static bool UseLegacyTouch { get => Feed.UseLegacyTouch; set => Feed.UseLegacyTouch = value; }
    public static int TouchUpdateCount => Feed.Updates.Count;

    public static void GetTouchUpdate(int touchIndex, out TouchUpdate update) => update = Feed.Updates[touchIndex];
    public static void Clear() => Feed.Updates.Clear();

    /// <summary>Appends what is new; no update is handed out twice.</summary>
    public static void PollForTouches()
    {
        var feed = Feed;
        if (!feed.Enabled) return;
        if (feed.PolledFrame != Time.Frame)
            foreach (var record in Input.Pointers) Append(record);
        feed.PolledFrame = Time.Frame;
    }

    static void Append(PointerRecord record) => Feed.Updates.Add(new(
        UseLegacyTouch ? (long)(Time.Now * 1000.0) : record.Milliseconds,
        record.Finger, (int)record.Phase, record.Position.X, record.Position.Y));
}

/// <summary>
/// One change of a finger: its time in milliseconds, a phase of <see cref="TouchManager"/>, pixels from the bottom left.
/// </summary>
public readonly record struct TouchUpdate(long Time, int PointerID, int Phase, float X, float Y)
{
    public Vector2 Position => new(X, Y);

    /// <summary>The finger is gone, whether it was lifted or lost.</summary>
    public bool Ends => Phase is TouchManager.kTouchUp or TouchManager.kTouchCancel or TouchManager.kTouchInvalid;
}
