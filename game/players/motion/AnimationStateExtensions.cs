namespace ZazovaZido;

/// <summary>The families of animation states.</summary>
public static class AnimationStateExtensions
{
    public static bool IsSpecialAbility(this AnimationState state) =>
        state is >= AnimationState.RollOutTheLongNines and <= AnimationState.BulldozerCharge;

    public static bool IsSpecialAbilityAffected(this AnimationState state) =>
        state is AnimationState.Jailed or AnimationState.Seduced or AnimationState.Egged;

    public static bool IsAlreadySetupWithScaledPuckBone(this AnimationState state) => state == AnimationState.RainbowShot;

    public static bool IsCheckReaction(this AnimationState state) =>
        state is (>= AnimationState.PokeCheckedKeep and <= AnimationState.BodyCheckedLose)
            or AnimationState.ChainChecked or AnimationState.SmashChecked;
}
