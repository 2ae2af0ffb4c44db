namespace ZazovaZido;

/// <summary>
/// Closes the mouth of a goal while one of its defenders has the puck. He may win it on his way towards his own net, and would
/// slide in with it before he has turned. He may also pass it across the mouth, or clear it from there.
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
        goal.GoalPuckCollider.Match is { StateManager.timeKeeping.inPlay: true } match
        && match.StateManager.possessionKeeping.GetNonNullPersistentPreviousPossessionPlayer(false) is { } latest
        && latest.team.Defends(goal.Owner.Position) && (match.Puck.PossessionPlayer == latest || HasJustPlayedIt(latest));

    /// <summary>A pass of his is on its way, or he is still in the swing.</summary>
    static bool HasJustPlayedIt(Player player) =>
        player.team.teamAI.possession || player.Motion.CurrentAnimationState is AnimationState.Pass or AnimationState.Clearance;
}
