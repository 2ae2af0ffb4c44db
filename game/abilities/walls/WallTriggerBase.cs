namespace ZazovaZido;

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
