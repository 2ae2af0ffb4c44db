namespace ZazovaZido;

/// <summary>
/// One order to a player of a cut-scene, which he follows until the next. The clip never ends, so that a skip loses no order.
/// </summary>
public sealed class PlayerClip(CutSceneSet set, Player? player, float start) : TimelineClip(start, float.PositiveInfinity)
{
    /// <summary>Where he is put, if he doesn't go on from where he is; with the way he faces there.</summary>
    public (Vector2 Place, Vector2 Heading)? Mark;

    /// <summary>At the mark, and along the path.</summary>
    public float Speed;

    /// <summary>He skates through these and stops at the last; without any he glides out.</summary>
    public Vector2[] Path = [];
    public Vector2 EndHeading;

    /// <summary>Which of his celebrations he shows while he glides.</summary>
    public int? Cheer;

    protected override void Play()
    {
        if (player is null) return;
        var state = player.stateManager;
        var motion = player.Motion;
        state.Reset();
        if (Path.Length == 0) state.StartIdle(AvoidanceOption.None);
        else SkatePath(state);

        // The state that he leaves puts his pose back, so it must be gone before the new pose is set.
        state.ForceImmediateUpdate();
        if (Mark is var (place, heading))
        {
            player.movementAI.WarpToTarget(set.Turned(place), set.Turned(heading));
            motion.ForceCurrentState(set.Turned(heading).RinkHeadingAngle(), Speed, 0, 0, AnimationState.Skate);
        }
        if (Cheer is { } variant)
        {
            motion.SetAnimationVariant(variant);
            motion.SetAnimationState(AnimationState.Celebrate);
        }
        if (Mark is not null) motion.ForceImmediateUpdate();
    }

    void SkatePath(PlayerStateManager state)
    {
        const float reached = 1;
        float[] most = [.. Path.Select(_ => Speed)], onArrival = [.. most[1..], 0];
        state.StartPathMovement([.. Path.Select(set.Turned)], onArrival, most, [], set.Turned(EndHeading), reached);
    }
}
