namespace ZazovaZido;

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
