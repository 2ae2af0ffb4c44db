namespace ZazovaZido;

// A pass goes where the stick points, even if that turns a moment after the button.
public sealed partial class HumanGameControls
{
    /// <summary>Nobody turns the stick and presses PASS in the same frame. The puck leaves later still.</summary>
    const float StickArrives = 0.07f;

    /// <summary>In degrees. No hand is steadier, least of all one that presses the mouse's wheel.</summary>
    const float SmallMove = 30;

    float passedAt = float.NegativeInfinity, turnedAt;
    Vector2 heldTo, turnedFrom, passedTo;

    void UpdateAim()
    {
        var aim = Stick.Normalized();
        HumanController.desiredPassAim = aim;
        HumanController.desiredShotAim = Vector2.Zero;
        if (aim != Vector2.Zero && heldTo != Vector2.Zero && Vectors.Angle(aim, heldTo) < SmallMove) return;
        (turnedFrom, heldTo) = (heldTo, aim);
        if (aim != Vector2.Zero) turnedAt = Time.Now;
    }

    void Pass()
    {
        var aim = HumanController.desiredPassAim;
        if (aim == Vector2.Zero) HumanController.StartPass(longPass: false, HumanController.AnyIntensity);
        else HumanController.StartPass(aim.Normalized(), aim.Length(), correctVelocity: true);
        passedAt = Time.Now;

        // Two keys that are down for a few frames only are a turn from one to the other, unless he lets go of the second.
        passedTo = Time.Now - turnedAt < StickArrives ? turnedFrom : aim;
        presses.NotePass();
        OnActionTriggeredPass.Raise();
    }

    void TurnPass()
    {
        if (Time.Now - passedAt > StickArrives || turnedAt <= passedAt || HumanController.desiredCoast) return;
        var aim = HumanController.desiredPassAim;
        if (!IsOneOfTwoKeys(aim, passedTo) && Controlled is { Motion.CurrentAnimationState: AnimationState.Pass } passer)
            passer.stateManager.TurnPass(aim);
    }

    /// <summary>He has let go of the other, and means nothing by it.</summary>
    static bool IsOneOfTwoKeys(Vector2 aim, Vector2 both) => (aim.X == 0 || aim.Y == 0) && Vector2.Dot(aim, both) > 0.5f;
}
