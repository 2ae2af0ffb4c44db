namespace ZazovaZido;

/// <summary>The swing that ends a slap shot's wind-up.</summary>
public sealed class PlayerStateSlapShotRelease : PlayerStateShot
{
    protected override AnimationState AnimationState => AnimationState.SlapShotRelease;
    protected override float ErrorRange => PlayerConstants.SLAP_SHOT_ERROR_RANGE.GetSampleLerp(AccuracyScale);

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        Match.OnSlapShotReleaseStateEnter.Raise(Player);
    }

    protected override float SpeedAt(float shotIntensity) => Player.GetSlapShotSpeed(shotIntensity);
}
