namespace ZazovaZido;

/// <summary>
/// Closes the mouth of a goal while one of its defenders has the puck. He may win it on his way towards his own net, and would
/// slide in with it before he has turned.
/// </summary>
public sealed class OwnNetGuard : Component
{
    Collider collider = null!;
    Goal goal = null!;

    protected override void Created()
    {
        goal = Owner.Above<Goal>()!;
        collider = Owner.Get<Collider>()!;
        collider.Enabled = false;
    }

    protected override void PhysicsStep() => collider.Enabled =
        goal.GoalPuckCollider.Match is { StateManager.timeKeeping.inPlay: true, Puck.PossessionPlayer: { } carrier }
        && carrier.team.Defends(goal.Owner.Position);
}
