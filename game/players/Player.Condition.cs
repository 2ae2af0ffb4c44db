namespace ZazovaZido;

// What state he is in. Everybody asks here, so that a new power that fells or holds somebody is known to all.
public partial class Player
{
    /// <summary>Marks every state in which an opponent's power holds its victim.</summary>
    public const string HeldTag = "Held";

    static readonly int HELD_TAG_HASH = Animator.Hash(HeldTag);

    /// <summary>Out of energy or smashed, and not yet himself again. A goalie may still be on his feet, to end his save.</summary>
    public bool IsBeaten => stateManager.KnockedOut || stateManager.SmashChecked;

    /// <summary>Lying on the ice, or about to, or getting up.</summary>
    public bool IsDown => stateManager.SmashChecked
        || Motion.CurrentAnimationState is AnimationState.SmashChecked or AnimationState.ChainChecked;

    public bool IsOut => IsBeaten || IsDown;

    /// <summary>He reels from a check or a blast, and soon goes on.</summary>
    public bool IsStaggering => Motion.CurrentAnimationState == AnimationState.BodyCheckedLose;

    /// <summary>An opponent's power keeps him where he is.</summary>
    public bool IsHeld => stateManager.GetCurrentStateInfo().TagHash == HELD_TAG_HASH;

    /// <summary>Neither beaten nor taken by an opponent's power, which may be about to hold him.</summary>
    public bool IsFit => !IsBeaten && !stateManager.SpecialAbilityAffectedInProgress;

    public bool CanTakePass => IsFit && !IsDown;
    public bool CanChase => IsOutfield && !IsOut && !IsStaggering && !IsHeld;
}
