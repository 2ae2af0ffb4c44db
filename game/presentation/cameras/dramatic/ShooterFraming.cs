namespace ZazovaZido;

/// <summary>The view past a special shooter's shoulder to the goal, in which one camera ends and the next begins.</summary>
public sealed class ShooterFraming
{
    const float WideningAtBoards = 3, FurthestLeft = -14, FurthestRight = 12;

    public float GoalCamHeight = 1.5f, PlayerCamHeight = 1.5f, LeftRightOffset = 5, FromPlayerDistance = 3;

    /// <summary>The cannon is seen from higher up, and from the other side.</summary>
    public float AdmiralCamHeight = 2.5f, FromAdmiralPlayerDistance = 2.5f;

    /// <summary>Left and right are the shooter's, whichever end he attacks.</summary>
    public (Vector3 From, Vector3 At) Of(Player shooter)
    {
        var ability = shooter.playerData.SpecialAbility;
        bool cannon = ability is ArcadeSpecialAbilityRollOutTheLongNines;
        float forward = shooter.team.forwardZValue, side = cannon ? -1 : 1;
        var place = shooter.Position * forward;

        float widening = 1 + WideningAtBoards * MathF.Max(place.X * side, 0) / RinkConstants.kHalfRinkWidth;
        float across = Maths.Clamp(place.X + side * widening * LeftRightOffset, FurthestLeft, FurthestRight);
        float along = place.Z - (cannon ? FromAdmiralPlayerDistance : FromPlayerDistance);
        float lookHeight = ability is ArcadeSpecialAbilitySuperPowerShot ? 0 : GoalCamHeight;
        return (new(across * forward, cannon ? AdmiralCamHeight : PlayerCamHeight, along * forward),
            new(0, lookHeight, RinkConstants.kGoalLineOffset * forward));
    }
}
