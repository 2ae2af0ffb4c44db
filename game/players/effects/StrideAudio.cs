namespace ZazovaZido;

/// <summary>Lets each push of a skate be heard, in step with the character's legs.</summary>
public sealed class StrideAudio : Component
{
    const float SlowestStride = 1.5f, LoudestStride = 7, GlidingBelow = -1.2f;

    /// <summary>Six skaters at full volume would be one hiss; the ear is to follow the puck.</summary>
    const float WithoutPuckVolume = 0.45f;

    public required AudioSource Source;
    public AudioClip[] Pushes = [];

    Player player = null!;
    int lastPush;

    protected override void Created() => player = Owner.Get<Player>()!;

    protected override void Step()
    {
        var motion = player.Motion;
        if (!player.HasTeam || motion.CurrentAnimationState != AnimationState.Skate) return;
        var model = motion.Model;

        // One round of the skating loop is two pushes.
        int push = (int)(2 * (model.CurrentState().NormalizedTime + model.GetFloat(HockeyPlayerMotion.NATURALISE_PARAMETER_ID)));
        if (push == lastPush) return;
        lastPush = push;
        float effort = Maths.InverseLerp(SlowestStride, LoudestStride, MathF.Abs(motion.CurrentForwardVelocity));
        if (effort == 0 || model.GetFloat(HockeyPlayerMotion.ACCELERATION_PARAMETER_ID) < GlidingBelow) return;
        Source.PlayOnce(TakePicker.Pick(Pushes), effort * (player.Match.PossessionPlayer == player ? 1 : WithoutPuckVolume));
    }
}
