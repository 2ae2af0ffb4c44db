namespace Blueline.Desktop;

/// <summary>
/// Tells how much smaller a graphics card has to draw the scene for its pictures to come in time. Since they wait for the screen
/// and a card with little to do slows down, only a try shows whether there is time for a larger scene again.
/// </summary>
sealed class CardRoom
{
    /// <summary>A late picture is the card's fault if its scene took more than this share of the time for one.</summary>
    const double Busy = 0.65;

    /// <summary>Where the scene takes more than this share, a larger one needn't be tried.</summary>
    const double Full = 0.85;

    /// <summary>The scene gets smaller once so many pictures' time has been lost. One late picture in a hundred is forgiven.</summary>
    const double Enough = 20, Forgiven = 0.01;

    /// <summary>After so many pictures that left time, a larger scene is tried.</summary>
    const int FirstPatience = 600;

    /// <summary>If it doesn't last for so many pictures, the next try comes after twice as many as this one.</summary>
    const int LastingTry = 18000;

    /// <summary>A picture that leaves no time outweighs so many that do.</summary>
    const int FullPicture = 20;

    double lost;
    int step, left, sinceTry = LastingTry, patience = FirstPatience;

    /// <summary>The share of the screen's width and height at which the scene is to be drawn.</summary>
    public float Scale => FrameRoom.Scales[step];

    /// <param name="passed">Seconds from the last picture to this one.</param>
    /// <param name="allowed">Seconds for which a picture is to stay.</param>
    /// <param name="worked">Seconds that the card spent on the scene.</param>
    public void Note(double passed, double allowed, double worked)
    {
        // One long wait costs no more than a picture's time.
        double late = worked > allowed * Busy ? Math.Min(passed / allowed - 1, 1) : 0;
        lost = Math.Max(0, lost + late - Forgiven);
        left = Math.Max(0, left + (worked < allowed * Full ? 1 : -FullPicture));
        sinceTry++;
        if (lost > Enough && step < FrameRoom.Scales.Length - 1)
        {
            patience = sinceTry < LastingTry ? patience * 2 : FirstPatience;
            MoveTo(step + 1);
        }
        else if (left > patience && step > 0)
        {
            sinceTry = 0;
            MoveTo(step - 1);
        }
    }

    void MoveTo(int next)
    {
        step = next;
        lost = 0;
        left = 0;
    }
}
