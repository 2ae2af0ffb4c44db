/*
 * Steps the current world by hand, sixty steps to a second, so that time in a test passes only as
 * asked.
 */
using Blueline.Tests;

namespace Blueline.Pictures;

/// <summary>Lets time pass for a <see cref="ScreenStage"/>.</summary>
public sealed class Studio
{
    public void Frames(int count)
    {
        for (int i = 0; i < count; i++) World.Current.Step();
    }

    public void Seconds(float seconds) => Frames(Maths.RoundToInt(seconds * 60));
    public void Until(Func<bool> condition, float mostSeconds = 120) => Play.Until(condition, mostSeconds);

    /// <summary>
    /// Waits for the state first, then counts the extra seconds.
    /// </summary>
    public void Reach(Match match, string state, float thenSeconds = 0)
    {
        match.UntilState(state);
        Seconds(thenSeconds);
    }
}
