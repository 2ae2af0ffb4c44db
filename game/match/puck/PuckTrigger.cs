namespace ZazovaZido;

/// <summary>The volume round a skater in which a shot hurts him and glances off.</summary>
public class PuckTrigger : Component
{
    const float SpeedKept = 0.33f;

    public required PlayerStateManager stateManager;

    Collider volume = null!;

    public Player Player => stateManager.player;
    public Match Match => Player.team.match;

    protected override void Created() => volume = Owner.Get<Collider>()!;

    protected override void TriggerEntered(Collider other)
    {
        if (other.Owner is not { Tag: Puck.Tag, Layer: (int)Layer.CollisionPuckSphere }) return;
        if (Player.IsGoalieOrExtra || !Player.team.Exists() || !Match.StateManager.timeKeeping.inPlay) return;
        var puck = Match.Puck;
        var shot = Match.Puck.Shot;
        if (!shot.InProgress || shot.ShootingPlayer == Player || shot.ShootingPlayer?.specialAbility?.RainbowShotActive == true)
            return;
        // A skater who catches up with the puck that has just glanced off him is not hit a second time.
        if (Vector3.Dot(puck.GetVelocity(), Outwards(puck)) >= 0) return;

        Player.energy.ProcessPuckShotDamage();
        if (Player.Energy <= 0 && shot.IsUnstoppable) return;

        Deflect(puck);
        puck.OnShotReflected.Raise();
        shot.SetUnstoppable(false, null, false);
    }

    protected void Deflect(Puck puck) =>
        puck.SetVelocity(GetPuckReflectVelocity(puck).Normalized() * puck.GetVelocity().Length() * SpeedKept);

    /// <summary>The direction in which the puck leaves: mirrored along the ice, rising or falling as before.</summary>
    protected virtual Vector3 GetPuckReflectVelocity(Puck puck)
    {
        var lastStep = puck.GetVelocity() * Time.PhysicsDelta;
        var path = new Ray(puck.SphereCollider.WorldCenter - lastStep, lastStep);
        // A skater who moves into the puck's way has no point at which its path entered him.
        var normal = volume.Raycast(path, lastStep.Length(), out var hit) ? hit.Normal : Outwards(puck);
        return Vector3.Reflect(lastStep, normal) with { Y = lastStep.Y };
    }

    Vector3 Outwards(Puck puck) => ((puck.SphereCollider.WorldCenter - volume.WorldCenter) with { Y = 0 }).Normalized();
}
