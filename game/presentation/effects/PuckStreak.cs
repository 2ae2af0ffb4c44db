namespace ZazovaZido;

/// <summary>Draws a band behind a fast puck for the eye to follow: a light one, or a burning one for a charged shot.</summary>
public sealed class PuckStreak : Component
{
    const float SlowestSpeed = 11;

    public required Trail Plain, Burning;

    Puck puck = null!;

    protected override void Created() => puck = Owner.Get<Puck>()!;

    protected override void LateStep()
    {
        bool fast = puck.PossessionPlayer is null && puck.GetRinkVelocity().Length() > SlowestSpeed;
        Draw(Plain, fast && !puck.Shot.IsUnstoppable);
        Draw(Burning, fast && puck.Shot.IsUnstoppable);
    }

    // A new band must not join the fading end of the last.
    static void Draw(Trail trail, bool on)
    {
        if (on && !trail.Emitting) trail.Clear();
        trail.Emitting = on;
    }
}
