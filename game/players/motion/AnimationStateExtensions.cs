namespace ZazovaZido;

/// <summary>The families of animation states.</summary>
public static class AnimationStateExtensions
{
    /// <summary>All between them are for abilities, also the values that none has yet.</summary>
    public const AnimationState FirstAbility = AnimationState.RollOutTheLongNines, LastAbility = AnimationState.Jailed - 1;

    public static bool IsSpecialAbility(this AnimationState state) =>
        state is >= FirstAbility and <= LastAbility;

    public static bool IsSpecialAbilityAffected(this AnimationState state) =>
        state is AnimationState.Jailed or AnimationState.Seduced or AnimationState.Egged;

    public static bool IsAlreadySetupWithScaledPuckBone(this AnimationState state) => state == AnimationState.RainbowShot;

    public static bool IsCheckReaction(this AnimationState state) =>
        state is (>= AnimationState.PokeCheckedKeep and <= AnimationState.BodyCheckedLose)
            or AnimationState.ChainChecked or AnimationState.SmashChecked;
}
