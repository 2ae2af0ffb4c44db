namespace Blueline.Desktop;

/// <summary>
/// Tells from the lengths of the last frames whether there is time for a luxury. It is slow to change its mind.
/// </summary>
sealed class FrameRoom
{
    /// <summary>Without the luxury, a frame must leave this share of its time unused to count as roomy.</summary>
    const double Spare = 0.18;

    /// <summary>
    /// A roomy frame earns one point and a tight one costs many, so that one tight frame in twenty is too much.
    /// </summary>
    const int FullCredit = 240, TightFrame = 20;

    /// <summary>Tight frames in a row are no mishap but a costlier scene: so many end the luxury at once.</summary>
    const int TightRun = 3;

    /// <summary>A frame that leaves this share of its time unused earns more, so that play soon has the luxury again.</summary>
    const double AmpleSpare = 0.35;
    const int AmpleFrame = 4;

    int credit = FullCredit, tightInARow;

    public bool HasRoom { get; private set; } = true;

    public void Note(double seconds, double allowed)
    {
        bool roomy = seconds <= allowed * (HasRoom ? 1 : 1 - Spare);
        tightInARow = roomy ? 0 : tightInARow + 1;
        int earned = seconds <= allowed * (1 - AmpleSpare) ? AmpleFrame : 1;
        credit = tightInARow >= TightRun ? 0 : Math.Clamp(credit + (roomy ? earned : -TightFrame), 0, FullCredit);
        if (credit is 0 or FullCredit) HasRoom = credit > 0;
    }
}
