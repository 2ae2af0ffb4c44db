namespace ZazovaZido;

/// <summary>The volume round a skater or goalie in which the gun's extra pucks hurt him and glance off.</summary>
public sealed class PuckTriggerTommyGun : PuckTrigger
{
    protected override void TriggerEntered(Collider other)
    {
        if (other.Owner is not { Tag: Puck.ExtraPuckTag, Layer: (int)Layer.CollisionPuckSphere }) return;
        if (!Match.StateManager.timeKeeping.inPlay || Player.IsBeaten) return;
        if (other.Owner.Above<PuckTommyGun>() is not { } puck || puck.Shot.ShootingPlayer == Player) return;

        Player.energy.ProcessPuckShotTommyGunDamage(puck);
        Deflect(puck);
        puck.SphereCollider.Enabled = false;
        puck.FadeOutAndDisable();
    }

    /// <summary>Always towards the centre line, and so away from the goal.</summary>
    protected override Vector3 GetPuckReflectVelocity(Puck puck)
    {
        var reflected = base.GetPuckReflectVelocity(puck);
        return Maths.Sign(reflected.Z) == Maths.Sign(puck.Position.Z) ? reflected with { Z = -reflected.Z } : reflected;
    }
}
