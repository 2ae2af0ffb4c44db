namespace ZazovaZido;

/// <summary>Holds the gun; its effect fires the burst and says when it is over.</summary>
public sealed class PlayerStateMyLittleFriend : PlayerStateSpecialAbilityShot<ArcadeSpecialAbilityMyLittleFriend>
{
    public override AnimationState Animation => AnimationState.MyLittleFriend;

    protected override float ErrorRange => PlayerConstants.SPECIAL_MY_LITTLE_FRIEND_SHOT_ERROR_RANGE.GetSampleLerp(AccuracyScale);

    protected override float SpeedAt(float intensity) => Player.GetSpecialMyLittleFriendShotSpeed(intensity);
}
