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
        particles = particlesTemplate?.Copy(HeadOf(player));
        Listen(player.team.match.StateManager.StateMachine[StatePaths.InPlay]!.OnExitState, () => Owner.Destroy());
    }

    /// <summary>Where its particles are shown.</summary>
    internal static SceneObject HeadOf(Player player) => player.specialAbility?.HeadTransform ?? player.Owner;

    protected override void Destroyed() => particles?.Destroy();
}

/// <summary>A speed modifier that lasts a set number of seconds.</summary>
public sealed class PlayerSpeedModifierFixedDuration : PlayerSpeedModifier
{
    public float FixedDuration, Elapsed;

    protected override void Step()
    {
        Elapsed += Time.Delta;
        if (Elapsed > FixedDuration) IsComplete = true;
    }
}

/// <summary>A speed modifier that lasts as long as the effect of some player's ability.</summary>
public sealed class PlayerSpeedModifierWhileSourcePlayerEffectActive : PlayerSpeedModifier
{
    public Player? SourcePlayer;

    public void Setup(Player player, float speedScale, Template? particlesTemplate, Player sourcePlayer)
    {
        Setup(player, speedScale, particlesTemplate);
        SourcePlayer = sourcePlayer;
        Listen(player.team.match.SpecialAbilityManager.OnEffectActiveStateChange, OnEffectActiveStateChange);
    }

    void OnEffectActiveStateChange(Player player, bool active)
    {
        if (player == SourcePlayer && !active) IsComplete = true;
    }
}
