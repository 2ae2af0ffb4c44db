namespace ZazovaZido;

/// <summary>An obstacle that an ability raises across the rink, between the puck and its caster's goal.</summary>
public class Wall : RinkUberShaderObject
{
    public Player? CastingPlayer { get; private set; }

    /// <summary>The energy that an opponent loses by running into it.</summary>
    public float EffectDamage { get; private set; }

    /// <summary>The distances from the centre line at which it may stand. The second is only used at the caster's end.</summary>
    public float ZPositionFirst { get; private set; }
    public float ZPositionSecond { get; private set; }
    public bool UseZPositionSecond { get; private set; }

    protected Animator Animator { get; private set; } = null!;

    /// <summary>Asked at every use, since the teams change ends.</summary>
    protected bool CasterAttacksUpRink => CastingPlayer!.team.teamAI.TeamHeading.Y > 0;

    public virtual void Setup(
        Player player, float effectDamage, float zPositionFirst, float zPositionSecond, bool useZPositionSecond)
    {
        Owner.SetActive(false);
        Match = player.Match;
        CastingPlayer = player;
        EffectDamage = effectDamage;
        ZPositionFirst = zPositionFirst;
        ZPositionSecond = zPositionSecond;
        UseZPositionSecond = useZPositionSecond;
    }

    public virtual void SetPosition() => StandAt(LineFor(Match!.Puck.Position.Z));

    /// <summary>Puts it across the rink with its front to the opponents.</summary>
    protected void StandAt(float z)
    {
        Owner.Position = new(0, 0, z);
        Owner.Rotation = Rotations.Yaw(CasterAttacksUpRink ? 180 : 0);
    }

    protected override void Created()
    {
        base.Created();
        Animator = Owner.Below<Animator>()!;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();

        // Or it would be seen for a frame as it stood at the end of its last use.
        Animator.Evaluate(0);
    }

    float LineFor(float puckZ)
    {
        float deepest = UseZPositionSecond ? ZPositionSecond : ZPositionFirst;
        if (puckZ < -ZPositionFirst) return CasterAttacksUpRink ? -deepest : -ZPositionFirst;
        if (puckZ < 0) return CasterAttacksUpRink ? -ZPositionFirst : 0;
        if (puckZ < ZPositionFirst) return CasterAttacksUpRink ? 0 : ZPositionFirst;
        return CasterAttacksUpRink ? ZPositionFirst : deepest;
    }
}

/// <summary>A solid of a wall: lets the caster's team through, and tells the puck when it has hit.</summary>
public sealed class WallCollision : Component
{
    Collider solid = null!;

    public Wall Wall { get; private set; } = null!;

    protected override void Created()
    {
        Wall = Owner.Above<Wall>()!;
        solid = Owner.Get<Collider>()!;
    }

    // The whole team and not only those on the ice, or one who came back from the sin bin would be shut out for good.
    protected override void Started()
    {
        foreach (var player in Wall.CastingPlayer!.team.players)
            foreach (var part in player.Owner.AllBelow<Collider>(includeInactive: true))
                if (!part.IsTrigger) Physics.IgnoreCollision(solid, part);
    }

    protected override void ContactBegan(in Contact contact)
    {
        if (contact.Other.Owner.Tag != Puck.Tag) return;
        var puck = Wall.Match!.Puck;
        puck.OnHitWall.Raise(puck.Position, contact.Impulse);
    }
}

/// <summary>Notices when a player runs into one kind of the opponents' walls.</summary>
public abstract class WallTriggerBase : Component
{
    public required PlayerStateManager stateManager;

    protected abstract string WallTag { get; }

    protected abstract void ProcessWallCollision(Player player, Wall wall);

    protected override void TriggerEntered(Collider other)
    {
        var player = stateManager.player;
        if (other.Owner.Tag != WallTag || !player.Match.StateManager.timeKeeping.inPlay) return;
        bool charges = player.specialAbility?.SpecialAbilityEffect is SpecialAbilityEffectRunTowardsTargetPosition;
        if (stateManager.SpecialAbilityInProgress && !charges) return;
        if (other.Owner.Above<Wall>() is { } wall && wall.CastingPlayer?.team != player.team) ProcessWallCollision(player, wall);
    }
}
