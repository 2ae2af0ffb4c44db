namespace ZazovaZido;

/// <summary>The volume inside a net that tells its goal of a puck.</summary>
public sealed class GoalTrigger : Component
{
    Goal goal = null!;

    protected override void Created() => goal = Owner.Above<Goal>()!;

    protected override void TriggerEntered(Collider other)
    {
        if (other.Owner.Tag is Puck.Tag or Puck.ExtraPuckTag && other.Owner.Above<Puck>() is { } puck)
            goal.onPuckEnteredGoal.Raise(puck, goal);
    }
}
