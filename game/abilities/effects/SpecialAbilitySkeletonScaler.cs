namespace ZazovaZido;

/// <summary>Makes a skater grow at his ability's action, and shrink when its effect ends.</summary>
public sealed class SpecialAbilitySkeletonScaler : Component
{
    /// <summary>How many times his usual size he becomes.</summary>
    public required float ScaledSize;
    public required float ScaleChangeDuration;

    /// <summary>From the progress of growing to the share of the growth; it may overshoot.</summary>
    public required Curve ScaleChangeCurve;

    Vector3 usualScale;
    Routine? change;

    public Player Player => field ??= Owner.Above<Player>()!;

    SceneObject SkeletonRoot => field ??= Player.Owner.Child(PlayerBones.Root)!;

    protected override void Started()
    {
        usualScale = SkeletonRoot.LocalScale;
        PropRecorder.FollowPose(SkeletonRoot, Player.Match);
        Listen(Player.Match.OnSpecialAbilityAction, OnSpecialAbilityAction);
        Listen(Player.Match.SpecialAbilityManager.OnEffectActiveStateChange, OnEffectActiveStateChange);
        foreach (string playback in (ReadOnlySpan<string>)[StatePaths.Replay, StatePaths.Rewind])
            Listen(Player.Match.StateManager.State(playback).OnExitState, OnPlaybackEnded);
    }

    void OnSpecialAbilityAction(SpecialAbilityActionInfo action)
    {
        if (action.Player == Player) ChangeScale(up: true);
    }

    void OnEffectActiveStateChange(Player player, bool active)
    {
        if (player == Player && !active) ChangeScale(up: false);
    }

    /// <summary>That brings back the size at which it began, and it may have begun before he had shrunk.</summary>
    void OnPlaybackEnded()
    {
        change?.Stop();
        SkeletonRoot.LocalScale = usualScale;
    }

    void ChangeScale(bool up)
    {
        change?.Stop();
        change = Run(Scale(up));
    }

    IEnumerator<Wait> Scale(bool up)
    {
        float elapsed = 0;
        while (elapsed < ScaleChangeDuration)
        {
            elapsed += Time.Delta;
            float progress = Maths.Clamp01(elapsed / ScaleChangeDuration);
            float grown = ScaleChangeCurve.Evaluate(up ? progress : 1 - progress);
            SkeletonRoot.LocalScale = usualScale * (1 + (ScaledSize - 1) * grown);
            yield return Wait.NextFrame;
        }
    }
}
