namespace ZazovaZido;

/// <summary>Starts a save against a loose puck that nobody shot but that is coming within the goalie's reach.</summary>
public sealed class GoalieStateLooseSave : GoalieStateBase
{
    public float SaveInterceptTime = 1;

    protected override void OnAIStateUpdate()
    {
        if (Carrier is not null || Player.IsDown) return;
        // A puck that comes off the end boards crosses his plane from behind, and is no shot.
        if (MathF.Abs(Puck.RinkPosition.Y) >= RinkConstants.kGoalLineOffset) return;
        var velocity = Puck.GetVelocity();
        if (GoaliePlayer.ComputePlanarIntercept(Puck.Position, velocity, out var local, out _, out float time)
            && time <= SaveInterceptTime && (GoaliePlayer.IsSavePossible(local) || MustDive(local, velocity)))
            GoalieStateManager.StartSave(Puck.Position, velocity);
    }

    /// <summary>His goal is closed to the puck even while he stands beside it, so he is to be seen closing it.</summary>
    bool MustDive(Vector3 local, Vector3 velocity) =>
        Clock.inPlay && !GoalieStateManager.IgnoreSaving && Player.GuardsGoal
        && MathF.Min(local.Y, HeightAtLine(velocity)) < RinkConstants.kGoalSize.Y
        && IsPuckHeadingTowardsGoalArea(velocity.WorldToRinkVector(), 1);

    /// <summary>A high shot may pass over his reach and still fall into the goal.</summary>
    float HeightAtLine(Vector3 velocity)
    {
        float time = (RinkConstants.kGoalLineOffset - MathF.Abs(Puck.RinkPosition.Y)) / MathF.Max(MathF.Abs(velocity.Z), 0.1f);
        return Puck.Position.Y + velocity.Y * time + Physics.Gravity.Y / 2 * time * time;
    }
}
