namespace Blueline.Desktop;

/// <summary>
/// Tells from the lengths of the last frames how fine a picture a software renderer has time for: whether there is room for a
/// luxury, and when there isn't even without it, how much smaller the scene has to be. It is slow to change its mind.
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

    /// <summary>The scene gets smaller after so many late frames. One in twenty is forgiven.</summary>
    const double Enough = 10, Forgiven = 0.05;

    /// <summary>It gets larger after so many frames with time for that. One without outweighs several.</summary>
    const int Patience = 120, FullFrame = 10;

    /// <summary>
    /// The shares of the screen's width and height at which a scene is drawn. All but the first are stretched to the screen, which
    /// costs a software renderer what a share of 0.85 would save.
    /// </summary>
    public static readonly float[] Scales = [1, 0.8f, 0.7f, 0.6f];

    int credit = FullCredit, tightInARow, step;
    int roomyFrames;
    double lateFrames;

    public bool HasRoom { get; private set; } = true;

    /// <summary>The share of the screen's width and height at which the scene is to be drawn.</summary>
    public float Scale => Scales[step];

    public void Note(double seconds, double allowed)
    {
        if (!HasRoom) FollowScale(seconds / allowed);
        if (step > 0) return;

        bool roomy = seconds <= allowed * (HasRoom ? 1 : 1 - Spare);
        tightInARow = roomy ? 0 : tightInARow + 1;
        int earned = seconds <= allowed * (1 - AmpleSpare) ? AmpleFrame : 1;
        credit = tightInARow >= TightRun ? 0 : Math.Clamp(credit + (roomy ? earned : -TightFrame), 0, FullCredit);
        if (credit is 0 or FullCredit) HasRoom = credit > 0;
    }

    void FollowScale(double length)
    {
        lateFrames = Math.Max(0, lateFrames + (length > 1 ? 1 : 0) - Forgiven);

        // A larger scene takes about as much longer as it is wider, since its triangles stay the same.
        double growth = step > 0 ? Scales[step - 1] / Scales[step] : double.PositiveInfinity;
        roomyFrames = Math.Max(0, roomyFrames + (length * growth < 1 ? 1 : -FullFrame));
        if (lateFrames > Enough && step < Scales.Length - 1) MoveTo(step + 1);
        else if (roomyFrames > Patience) MoveTo(step - 1);
    }

    void MoveTo(int next)
    {
        step = next;
        lateFrames = 0;
        roomyFrames = 0;
    }
}
