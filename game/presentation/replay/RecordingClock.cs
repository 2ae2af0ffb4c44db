namespace ZazovaZido;

/// <summary>
/// Game time as recordings count it: it rests while everybody waits for a power to begin, which nobody wants to see again.
/// </summary>
sealed class RecordingClock
{
    /// <summary>A playback that goes farther in one frame has jumped, and nothing happens or flies on along its way.</summary>
    public const float LongestStep = 0.25f;

    float rested;
    int frame;

    public static float Now => Time.Now - Current.rested;
    public static bool IsResting => Current.frame == Time.Frame;

    static RecordingClock Current => World.Shared<RecordingClock>();

    /// <summary>For the present frame.</summary>
    public static void Rest()
    {
        var clock = Current;
        clock.rested += Time.Delta;
        clock.frame = Time.Frame;
    }
}
