namespace ZazovaZido;

/// <summary>Slides a player who has been flung aside towards a point; it is damped, so he stops short of it.</summary>
public sealed class PlayerFixedMotion : Component
{
    /// <summary>Of a sixtieth of a second, so that he slides as far on a slow computer and in slow motion.</summary>
    const float SpeedKept = 0.92f;

    public required Player Player;

    public Vector2 ApproximateTargetPosition { get; private set; }
    public float Duration { get; private set; }
    public float StartDelay { get; set; }
    public float TimeRemaining { get; set; }
    public float DampingStartTime { get; private set; }
    public Vector2 DeltaVelocity { get; private set; }

    /// <summary>Replaces a running slide. The damping starts after the given share of the duration.</summary>
    public void BeginNewMotion(Vector2 approximateTarget, float duration, float dampingStart)
    {
        ApproximateTargetPosition = approximateTarget;
        Duration = duration;
        TimeRemaining = duration;
        DampingStartTime = duration * dampingStart;
        DeltaVelocity = (approximateTarget - Player.RinkPosition) / duration;
    }

    protected override void Step()
    {
        if (TimeRemaining <= 0 || Player.team?.match.SpecialAbilityManager.TimeFrozen == true) return;
        TimeRemaining -= Time.Delta;
        if (TimeRemaining < Duration - DampingStartTime) DeltaVelocity *= MathF.Pow(SpeedKept, Time.Delta * 60);
        Player.RinkPosition += DeltaVelocity * Time.Delta;
    }
}
