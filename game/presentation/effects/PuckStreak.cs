namespace ZazovaZido;

/// <summary>Draws a band behind a fast puck for the eye to follow: a light one, or a burning one for a charged shot.</summary>
public sealed class PuckStreak : Component
{
    const float SlowestSpeed = 11;

    /// <summary>A replayed puck that seems faster than this has been put back to the beginning.</summary>
    const float JumpSpeed = 70;

    public required Trail Plain, Burning;

    Puck puck = null!;
    PuckPowerShotParticles flames = null!;
    Vector3 lastPosition;

    protected override void Created()
    {
        puck = Owner.Get<Puck>()!;
        flames = Owner.Get<PuckPowerShotParticles>()!;
    }

    protected override void LateStep()
    {
        if (Time.Delta <= 0) return;
        float shownSpeed = Vector3.Distance(Owner.Position, lastPosition) / Time.Delta;
        lastPosition = Owner.Position;

        // In a replay the puck rests and is only carried about.
        bool fast = puck.Enabled
            ? puck.PossessionPlayer is null && puck.GetRinkVelocity().Length() > SlowestSpeed
            : shownSpeed is > SlowestSpeed and < JumpSpeed;
        bool isPower = puck.Enabled && puck.Shot is { IsUnstoppable: true, UnstoppableFromSpecialAbility: true };
        Draw(Plain, fast && !flames.Burns && !isPower);
        Draw(Burning, fast && flames.Burns);
    }

    // A new band must not join the fading end of the last.
    static void Draw(Trail trail, bool on)
    {
        if (on && !trail.Emitting) trail.Clear();
        trail.Emitting = on;
    }
}
