namespace ZazovaZido;

/// <summary>Points out whom to jail.</summary>
public sealed class PlayerStateJailTime : PlayerStateSpecialAbilityTargetPlayer<ArcadeSpecialAbilityJailTime>
{
    public override AnimationState Animation => AnimationState.JailTime;

    /// <summary>The computer keeps one prisoner at a time.</summary>
    public override float GetSpecialAbilityOpportunity() =>
        Team.ActiveRinkPlayers.Exists(static mate => mate.specialAbility is { JailTimeEffectActive: true }) ? 0 : 1;
}
