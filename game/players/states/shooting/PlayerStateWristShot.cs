namespace ZazovaZido;

/// <summary>The quick shot, which is also the one-timer.</summary>
public sealed class PlayerStateWristShot : PlayerStateShot
{
    protected override AnimationState AnimationState => AnimationState.WristShot;
    protected override float ErrorRange => PlayerConstants.WRIST_SHOT_ERROR_RANGE.GetSampleLerp(AccuracyScale);

    public override void OnStateExit(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateExit(animator, state, layer);
        // A rebound that somebody has already shot again is that player's shot.
        if (!Puck.Shot.InProgress || Puck.Shot.ShootingPlayer == Player) Match.OnWristShotStateExit.Raise(Player);
    }

    protected override float SpeedAt(float shotIntensity) => Player.GetWristShotSpeed(shotIntensity);
}
