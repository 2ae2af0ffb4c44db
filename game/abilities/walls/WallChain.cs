namespace ZazovaZido;

/// <summary>A chain across the rink that trips those who run into it.</summary>
public sealed class WallChain : Wall
{
    public const string Tag = "SpecialAbilityChain", WobbleTrigger = "Wobble";

    static readonly int kWobbleParameterId = Animator.Hash(WobbleTrigger);

    public override void Setup(
        Player player, float effectDamage, float zPositionFirst, float zPositionSecond, bool useZPositionSecond)
    {
        base.Setup(player, effectDamage, zPositionFirst, zPositionSecond, useZPositionSecond);
        Listen(player.Match.OnChainWallCollision, OnChainWallCollision);
    }

    void OnChainWallCollision(Player player, WallChain chain)
    {
        if (chain == this) Animator.SetTrigger(kWobbleParameterId);
    }
}
