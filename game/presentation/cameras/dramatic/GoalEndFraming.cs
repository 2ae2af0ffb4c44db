namespace ZazovaZido;

/// <summary>The view from behind the goal that the computer shoots at, which turns with the puck.</summary>
public sealed class GoalEndFraming
{
    public float CamHeight = 1.5f, CamLookHeight = 1;

    /// <summary>Beyond the end boards.</summary>
    public float CamDistance;

    public (Vector3 From, Vector3 At) Of(Player shooter, Vector3 puck) =>
        (new(0, CamHeight, (RinkConstants.kHalfRinkLength + CamDistance) * shooter.team.forwardZValue),
            puck with { Y = CamLookHeight });
}
