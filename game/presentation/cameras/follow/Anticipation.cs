namespace ZazovaZido;

/// <summary>
/// What a camera operator adds to following: he looks where the play is going, leans towards the human's skater,
/// and never starts or stops with a jerk when the puck changes hands.
/// </summary>
public sealed class Anticipation
{
    /// <summary>A shot is over before it could be led, so no speed counts for more than a skater's.</summary>
    const float FastestLed = 11;
    const float UsualAspect = 16 / 9f;

    /// <summary>The view stays over the ice, and waits there for a lofted puck to come down.</summary>
    static readonly Vector3 Reach = new(RinkConstants.kHalfRinkWidth, 0, RinkConstants.kHalfRinkLength);

    /// <summary>The share of the way to the side boards that the view goes along; beyond them there is only crowd.</summary>
    public float Sway = 1;

    /// <summary>Seconds of the play's way that the view is ahead, across and along the rink.</summary>
    public Vector2 Lead;

    /// <summary>The share of the way to the human's skater, and the most metres of it.</summary>
    public float Lean, LongestLean;

    /// <summary>Seconds in which a change of the play's direction is believed, and in which a new target is taken up.</summary>
    public float LeadSoftness = 0.42f, Softness = 0.2f;

    Vector3 ahead, aheadVelocity, focus, focusVelocity;

    public Vector3 Focus(Match match, Vector3 target, Player? controlled, bool snap, float delta)
    {
        var wish = Wish(match, controlled);
        if (snap)
        {
            ahead = default;
            aheadVelocity = default;
            focus = OverTheIce(target);
            focusVelocity = default;
        }
        else if (delta > 0)
        {
            ahead = Maths.SmoothDamp(ahead, wish.RinkToWorldVector(0), ref aheadVelocity, LeadSoftness, delta);
            focus = Maths.SmoothDamp(focus, OverTheIce(target + ahead), ref focusVelocity, Softness, delta);
        }
        return focus;
    }

    Vector2 Wish(Match match, Player? controlled)
    {
        // Against a boss the play is where the skater goes; the puck is not even on the ice for half the time.
        if (match.BossShootout) return (controlled?.Motion.CurrentVelocityVector ?? default).ClampLength(FastestLed) * Lead;
        var wish = match.Puck.GetRinkVelocity().ClampLength(FastestLed) * Lead;
        if (controlled is null) return wish;
        return wish + ((controlled.RinkPosition - match.Puck.RinkPosition) * Lean).ClampLength(LongestLean);
    }

    Vector3 OverTheIce(Vector3 point)
    {
        // A wider screen sees the boards without going as far.
        var screen = World.Current.ScreenSize;
        float narrowness = MathF.Min(1, UsualAspect * screen.Y / screen.X);
        return Vector3.Clamp(point, -Reach, Reach) * new Vector3(Sway * narrowness * narrowness, 1, 1);
    }
}
