namespace ZazovaZido;

/// <summary>The view past a special shooter's shoulder to the goal, in which one camera ends and the next begins.</summary>
public sealed class ShooterFraming
{
    const float WideningAtBoards = 3;

    /// <summary>Inside the glass.</summary>
    const float FurthestAcross = 12;

    /// <summary>At most so many degrees: near the goal line the goal is too far beside him to be in the middle too.</summary>
    const float ShooterFromMiddle = 26;

    public float GoalCamHeight = 1.5f, PlayerCamHeight = 1.5f, LeftRightOffset = 5, FromPlayerDistance = 3;

    /// <summary>The cannon is seen from higher up, and from the other side.</summary>
    public float AdmiralCamHeight = 2.5f, FromAdmiralPlayerDistance = 2.5f;

    /// <summary>Left and right are the shooter's, whichever end he attacks.</summary>
    public (Vector3 From, Vector3 At) Of(Player shooter)
    {
        var ability = shooter.playerData.SpecialAbility;
        bool cannon = ability is ArcadeSpecialAbilityRollOutTheLongNines;
        float forward = shooter.team.forwardZValue, side = cannon ? -1 : 1;
        var place = shooter.RinkPosition * forward;
        var goal = new Vector2(0, RinkConstants.kGoalLineOffset);

        // On both wings the eye is further out than he is, and so sees him before the goal.
        float widening = 1 + WideningAtBoards * place.X * side / RinkConstants.kHalfRinkWidth;
        float across = Maths.Clamp(place.X + side * widening * LeftRightOffset, -FurthestAcross, FurthestAcross);
        var eye = new Vector2(across, place.Y - (cannon ? FromAdmiralPlayerDistance : FromPlayerDistance));

        float heading = Maths.MoveTowardsAngle(
            (place - eye).RinkHeadingAngle(), (goal - eye).RinkHeadingAngle(), ShooterFromMiddle);
        var at = eye + heading.RinkHeadingVector() * Vector2.Distance(eye, goal);
        float lookHeight = ability is ArcadeSpecialAbilitySuperPowerShot ? 0 : GoalCamHeight;
        return ((eye * forward).RinkToWorldVector(cannon ? AdmiralCamHeight : PlayerCamHeight),
            (at * forward).RinkToWorldVector(lookHeight));
    }
}
