namespace ZazovaZido;

/// <summary>The volume round a skater in which a shot hurts him and glances off.</summary>
public class PuckTrigger : Component
{
    const float SpeedKept = 0.33f;

    public PlayerStateManager stateManager = null!;

    public Player Player => stateManager.player;
    public Match Match => Player.team.match;

    protected override void TriggerEntered(Collider other)
    {
        if (other.Owner is not { Tag: Puck.Tag, Layer: (int)Layer.CollisionPuckSphere }) return;
        if (Player.IsGoalieOrExtra || !Player.team.Exists() || !Match.StateManager.timeKeeping.inPlay) return;
        var (puck, shot) = (Match.Puck, Match.Puck.Shot);
        if (!shot.InProgress || shot.ShootingPlayer == Player || shot.ShootingPlayer?.specialAbility?.RainbowShotActive == true) return;

        Player.energy.ProcessPuckShotDamage();
        if (Player.Energy <= 0 && shot.IsUnstoppable) return;

        puck.SetVelocity(GetPuckReflectVelocity(puck).Normalized() * puck.GetVelocity().Length() * SpeedKept);
        puck.OnShotReflected.Raise();
        shot.SetUnstoppable(false, null, false);
    }

    /// <summary>The direction in which the puck leaves: mirrored along the ice, rising or falling as before.</summary>
    protected virtual Vector3 GetPuckReflectVelocity(Puck puck)
    {
        var volume = Owner.Get<Collider>()!;
        var (center, lastStep) = (puck.SphereCollider.WorldCenter, puck.GetVelocity() * Time.PhysicsDelta);
        // A skater who moves into the puck's way has no point at which its path entered him.
        var normal = volume.Raycast(new(center - lastStep, lastStep), lastStep.Length(), out var hit)
            ? hit.Normal
            : ((center - volume.WorldCenter) with { Y = 0 }).Normalized();
        return Vector3.Dot(lastStep, normal) < 0 ? Vector3.Reflect(lastStep, normal) with { Y = lastStep.Y } : lastStep;
    }
}
