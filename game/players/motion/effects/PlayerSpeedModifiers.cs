/*
 * Creates speed modifiers as copies below the player and keeps them in the order they were added,
 * so that the last one sets the scale. Each modifier destroys its own object when its time or its
 * source effect ends, and Step then drops it from the list. The player needs a team in a match
 * before anything is added, because Setup listens to that match.
 */
namespace ZazovaZido;

/// <summary>A player's speed modifiers. They don't multiply: the newest counts, and after it the one before.</summary>
public sealed class PlayerSpeedModifiers : Component
{
    public required Template PlayerSpeedModifierFixedDurationPrefab;
    public required Template PlayerSpeedModifierWhileSourcePlayerEffectActivePrefab;

    public readonly List<PlayerSpeedModifier> SpeedModifiers = [];

    /// <summary>
    /// Reads only the last entry: after 0.5 and then 1.5 the scale is 1.5, not 0.75. An empty list
    /// gives 1.
    /// </summary>
    public float CurrentScale => SpeedModifiers is [.., { IsDestroyed: false } newest] ? newest.SpeedScale : 1;

    Player Player => field ??= Owner.Above<Player>()!;

    public PlayerSpeedModifierFixedDuration AddFixedDuration(float speedScale, Template? particles, float duration)
    {
        var modifier = Add<PlayerSpeedModifierFixedDuration>(PlayerSpeedModifierFixedDurationPrefab);
        modifier.Setup(Player, speedScale, particles);
        modifier.FixedDuration = duration;
        // Only a modifier with particles is recorded, along with a way to copy them again at the
        // player's head.
        if (particles is not null)
            SpawnRecorder.Remember(
                Player.Match, modifier.Owner, duration, () => particles.Copy(PlayerSpeedModifier.HeadOf(Player)));
        return modifier;
    }

    public PlayerSpeedModifierWhileSourcePlayerEffectActive AddWhileSourcePlayerEffectActive(
        float speedScale, Template? particles, Player sourcePlayer)
    {
        var modifier =
            Add<PlayerSpeedModifierWhileSourcePlayerEffectActive>(PlayerSpeedModifierWhileSourcePlayerEffectActivePrefab);
        modifier.Setup(Player, speedScale, particles, sourcePlayer);
        return modifier;
    }

    protected override void Step() => SpeedModifiers.RemoveAll(static modifier => modifier.IsDestroyed);

    // Below the player, so that no modifier outlives its match.
    T Add<T>(Template template) where T : PlayerSpeedModifier
    {
        var modifier = template.Copy(Owner).Get<T>()!;
        SpeedModifiers.Add(modifier);
        return modifier;
    }
}
