namespace Blueline.Desktop;

/// <summary>Makes presses and releases of what a window tells about a button at every poll.</summary>
class PolledButton
{
    /// <summary>The window lets go of all buttons when it loses the focus, and tells of the hand's own release later.</summary>
    bool owesRelease;

    public bool IsHeld { get; private set; }

    /// <summary>What has happened since the last reading; in a short click that is both.</summary>
    public bool WentDown { get; private set; }
    public bool WentUp { get; private set; }

    /// <param name="stirred">Something has happened to a button that is up, as it was at the last poll.</param>
    /// <param name="isAway">The player is in another window.</param>
    public void Read(bool down, bool stirred, bool isAway)
    {
        bool clicked = stirred && !owesRelease;
        WentDown = clicked || down && !IsHeld;
        WentUp = clicked || IsHeld && !down;
        owesRelease = isAway && IsHeld && !down || owesRelease && !stirred && !down;
        IsHeld = down;
    }
}
