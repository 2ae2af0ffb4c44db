namespace ZazovaZido;

/// <summary>Has a player glide out in an animation state.</summary>
public sealed class PlayerPlayableAnimationBehaviour : PlayerPlayablePoseBehaviour
{
    public AnimationState AnimationState;

    /// <summary>Ends whatever he was doing at once, as a cut needs it.</summary>
    public bool ForceHalt;

    public bool SetAnimationVariant, AnimationVariantRandom;
    public int AnimationVariant;

    /// <summary>A random variant stays below the maximum.</summary>
    public int AnimationVariantMinimum, AnimationVariantMaximum;

    protected override void Command(Player player)
    {
        if (ForceHalt) Halt(player);
        else player.stateManager.StartIdle(AvoidanceOption.AllNormal);

        ShowState(player, AnimationState);
        if (SetAnimationVariant)
        {
            if (AnimationVariantRandom) AnimationVariant = Rng.Cosmetic.Range(AnimationVariantMinimum, AnimationVariantMaximum);
            player.Motion.SetAnimationVariant(AnimationVariant);
        }
        PlaceBody(player);
        if (!ForceHalt) return;
        player.Motion.ForceImmediateUpdate();
        player.Motion.Model.CutToPose();
    }

    // The state that he leaves puts his pose back, so it must be gone before the new pose is set.
    static void Halt(Player player)
    {
        player.stateManager.Reset();
        player.stateManager.StartIdle(AvoidanceOption.AllNormal);
        player.stateManager.ForceImmediateUpdate();
        player.Motion.ForceHalt();
        player.Motion.ForceImmediateUpdate();
    }
}

/// <summary>A player shows an animation state.</summary>
public sealed class PlayerPlayableAnimationClip : PlayerPlayableClip<PlayerPlayableAnimationBehaviour>;
