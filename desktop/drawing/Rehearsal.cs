using System.Diagnostics;

namespace Blueline.Desktop;

/// <summary>
/// Spreads a rehearsal over several frames, so that the loading screen in front of it moves: each frame makes draws that none has
/// made before, until its time is up.
/// </summary>
sealed class Rehearsal
{
    const double MillisecondsInAFrame = 100;

    readonly HashSet<object> made = [];
    long firstDraw;
    bool inOneFrame;

    /// <summary>The last frame has left out nothing.</summary>
    public bool IsComplete { get; private set; }

    public void BeginFrame(bool isLast)
    {
        firstDraw = 0;
        inOneFrame = isLast;
        IsComplete = true;
    }

    /// <summary>Whether a draw, which its values tell from others, is to be made now.</summary>
    public bool Takes(object draw)
    {
        if (made.Contains(draw)) return false;
        if (firstDraw == 0) firstDraw = Stopwatch.GetTimestamp();
        bool hasTime = inOneFrame || Stopwatch.GetElapsedTime(firstDraw).TotalMilliseconds < MillisecondsInAFrame;
        if (hasTime) made.Add(draw);
        else IsComplete = false;
        return hasTime;
    }
}
