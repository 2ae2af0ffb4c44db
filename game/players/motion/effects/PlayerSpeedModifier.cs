namespace ZazovaZido;

/// <summary>Scales a skater's speeds for a while. It is an object of its own, and ends at the latest when play stops.</summary>
public abstract class PlayerSpeedModifier : Component
{
    SceneObject? particles;

    public Player Player { get; private set; } = null!;
    public float SpeedScale { get; set; }

    public bool IsComplete
    {
        get;
        set
        {
            field = value;
            if (value) Owner.Destroy();
        }
    }

    public virtual void Setup(Player player, float speedScale, Template? particlesTemplate)
    {
        Player = player;
        SpeedScale = speedScale;
        IsComplete = false;
        particles = particlesTemplate?.Copy(player.specialAbility?.HeadTransform ?? player.Owner);
        Listen(player.team.match.StateManager.StateMachine[StatePaths.InPlay]!.OnExitState, () => Owner.Destroy());
    }

    protected override void Destroyed() => particles?.Destroy();
}
