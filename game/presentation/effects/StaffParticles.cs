namespace ZazovaZido;

/// <summary>Clears the trail below it whenever its object jumps, so that the jump leaves no streak.</summary>
public sealed class StaffParticles : Component
{
    public float MaximumDistanceBeforeClearTrail = 1;

    Trail? trail;
    Vector3 previousPosition;

    protected override void Created()
    {
        trail = Owner.Below<Trail>(includeInactive: true);
        if (trail is null) Log.Error("TrailRenderer not found!");
    }

    protected override void Step()
    {
        if (Vector3.Distance(Owner.Position, previousPosition) > MaximumDistanceBeforeClearTrail) trail?.Clear();
        previousPosition = Owner.Position;
    }
}
