namespace ZazovaZido;

/// <summary>A row of shields that stops the puck and throws opponents back.</summary>
public class WallShield : Wall
{
    public const string Tag = "SpecialAbilityWall";
    const float AlphaOverOwnSkater = 0.25f, AlphaOverStar = 0.06f, FadesInSecond = 5, ReachOfItsShade = 4;

    float veil = 1;

    /// <summary>The human's skaters pass through his wall, and he must see them behind it.</summary>
    protected override float Veil => MathF.Min(base.Veil, veil);

    /// <summary>Called by its clip.</summary>
    public void OnWallLanded() => Match?.OnWallLanded.Raise();

    protected override void WhenDisabled() => veil = 1;

    protected override void Step()
    {
        veil = Maths.MoveTowards(veil, WantedVeil(), FadesInSecond * Time.Delta);
        base.Step();
    }

    /// <summary>Who has the camera to himself is seen through anybody's wall: it stands right before the lens.</summary>
    float WantedVeil()
    {
        if (Match?.Presenter.InCloseUp is { } star && Hides(star.Position)) return AlphaOverStar;
        return HidesOwnSkater() ? AlphaOverOwnSkater : 1;
    }

    bool HidesOwnSkater()
    {
        if (CastingPlayer is not { team: { humanControl: true } team }) return false;
        foreach (var player in team.ActiveRinkPlayers)
            if (MathF.Abs(player.Position.Z - Owner.Position.Z) < ReachOfItsShade && Hides(player.Position)) return true;
        return false;
    }
}

/// <summary>The shields that close off their caster's goal. The template stands at the goal at the far end.</summary>
public sealed class WallShieldGoal : WallShield
{
    public override void SetPosition()
    {
        float fromCentre = MathF.Abs(Owner.Position.Z);
        StandAt(CasterAttacksUpRink ? -fromCentre : fromCentre);
    }
}

/// <summary>Throws a player back from an opponent's shields, and takes energy from him.</summary>
public sealed class ShieldWallTrigger : WallTriggerBase
{
    const float SlideSeconds = 0.45f, SlideSlowsFrom = 0.1f;

    public float PlayerBounceSpeed = 10;

    float slidesUntil;

    protected override string WallTag => WallShield.Tag;

    protected override void ProcessWallCollision(Player player, Wall wall)
    {
        // Round a goal he may meet two shields at once.
        if (Time.Now < slidesUntil) return;
        slidesUntil = Time.Now + SlideSeconds;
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
