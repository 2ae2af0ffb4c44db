namespace ZazovaZido;

/// <summary>Throws a player back from an opponent's shields, and takes energy from him.</summary>
public sealed class ShieldWallTrigger : WallTriggerBase
{
    const float SlideSeconds = 0.45f, SlideSlowsFrom = 0.1f;

    public float PlayerBounceSpeed = 10;

    protected override string WallTag => WallShield.Tag;

    protected override void ProcessWallCollision(Player player, Wall wall)
    {
        player.Match.OnShieldWallCollision.Raise(player);
        player.energy.TakeDamage(wall.EffectDamage, wall.CastingPlayer);
        var motion = player.Motion;
        if (player.Energy > 0) stateManager.Stagger();

        float away = Maths.Sign(player.Position.Z - wall.Owner.Position.Z);
        motion.CurrentVelocityVector = new(0, away * PlayerBounceSpeed);
        player.movementAI.GoToVelocity1D(0, motion.RinkForwardHeadingAngle, 0, AvoidanceOption.None, 1);

        // Who staggers or falls is not moved by his velocity, so he is slid along it.
        var rest = player.RinkPosition + motion.CurrentVelocityVector * SlideSeconds;
        player.fixedMotion.BeginNewMotion(rest, SlideSeconds, SlideSlowsFrom);
    }
}
