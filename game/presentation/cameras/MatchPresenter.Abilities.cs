namespace ZazovaZido;

// The cameras of abilities and of great shots.
public sealed partial class MatchPresenter
{
    public const float kSlowMotionSpeedScaleMyLittleFriend = 0.1f;
    const float LongestSlowBurst = 0.3f;

    public required CameraSpecialShot SpecialCameraShot;
    public required CameraSpecialShotAI SpecialCameraShotAI;
    public required CameraFollowPuckShot FollowPuckShotCamera;
    public required CameraFollowPuckShotAI FollowPuckShotAICamera;
    public required CameraFollowPuckShotUnstoppable FollowPuckShotUnstoppableCamera;
    public required CameraSpecialTargetPlayer SpecialCameraTargetPlayer;
    public required CameraSpecialPrettyPollyStrikesAgain SpecialCameraPrettyPollyStrikesAgain;
    public required CameraSpecialDefault SpecialCameraDefault;
    public required CameraSpecialDefaultAI SpecialCameraDefaultAI;

    /// <summary>Whose ability has the camera.</summary>
    Player? star;

    /// <summary>An ability or a great shot has the view, and nobody steers by it.</summary>
    public bool IsDramatic => Mixer.GameCameraMixes is [.., { Camera: DramaticCamera }];

    /// <summary>Whose face, or whose wall, the camera shows while his ability begins.</summary>
    public Player? InCloseUp =>
        Mixer.GameCameraMixes is [.., { Camera: AbilityCamera camera }] ? camera.SpecialAbilityStartInfo?.Player : null;

    public void BlendToFollowPuckShotCamera(bool blend) => FollowShot(FollowPuckShotCamera, blend);
    public void BlendToFollowPuckShotUnstoppableCamera() => FollowShot(FollowPuckShotUnstoppableCamera, blend: true);
    public void BlendToFollowPuckShotAICamera() => FollowShot(FollowPuckShotAICamera, blend: true);

    public void OnPuckShot(Vector2? aim)
    {
        if (Match.Puck.Shot is not { IsUnstoppable: true, UnstoppableFromSpecialAbility: false, ShootingPlayer: { } shooter })
            return;
        if (shooter.team.humanControl) BlendToFollowPuckShotUnstoppableCamera();
        else BlendToFollowPuckShotAICamera();
    }

    public void OnSpecialAbilityStart(SpecialAbilityStartInfo start)
    {
        var camera = StartCameraOf(start.SpecialAbilityData, start.Player.team.humanControl);
        (camera as AbilityCamera)?.SpecialAbilityStartInfo = start;
        DropPlans();
        star = start.Player;
        BlendAfresh(camera, kBlendDurationNormal);
    }

    public void OnSpecialAbilityAction(SpecialAbilityActionInfo action)
    {
        switch (action.SpecialAbilityData)
        {
            case ArcadeSpecialAbilityMyLittleFriend:
                SetSlowMotionActive(true, kSlowMotionSpeedScaleMyLittleFriend);
                pending.Add(Run(WatchBurst()));
                break;
            case ArcadeSpecialAbilityShot when action.Player.team.humanControl:
                BlendToFollowPuckShotCamera(blend: false);
                break;
            case ArcadeSpecialAbilityShot:
                BlendToFollowPuckShotAICamera();
                break;
            case ArcadeSpecialAbilityJailTime:
                pending.Add(Run(WatchJail(action.Player)));
                break;
            case var ability when !KeepsCameraToFinish(ability):
                Release(action.Player);
                break;
        }
    }

    public void OnSpecialAbilityFinish(SpecialAbilityFinishInfo finish)
    {
        if (KeepsCameraToFinish(finish.SpecialAbilityData)) Release(finish.Player);
    }

    public void OnJailCellLanded()
    {
        if (star?.playerData.SpecialAbility is ArcadeSpecialAbilityJailTime) Release(star);
    }

    static bool KeepsCameraToFinish(SpecialAbilityData ability) =>
        ability is ArcadeSpecialAbilityPrettyPollyStrikesAgain or ArcadeSpecialAbilityFestivalFireworks;

    void ListenToAbilities()
    {
        Listen(Match.OnSpecialAbilityStart, OnSpecialAbilityStart);
        Listen(Match.OnSpecialAbilityAction, OnSpecialAbilityAction);
        Listen(Match.OnSpecialAbilityFinish, OnSpecialAbilityFinish);
        Listen(Match.OnJailCellLanded, OnJailCellLanded);
        Listen(Match.SpecialAbilityManager.OnInterrupted, Release);
    }

    DramaticCamera StartCameraOf(SpecialAbilityData ability, bool human) => ability switch
    {
        ArcadeSpecialAbilityShot or ArcadeSpecialAbilityBulldozerCharge =>
            human ? SpecialCameraShot : SpecialCameraShotAI,
        ArcadeSpecialAbilityTargetPlayer => SpecialCameraTargetPlayer,
        ArcadeSpecialAbilityPrettyPollyStrikesAgain => SpecialCameraPrettyPollyStrikesAgain,
        _ => human ? SpecialCameraDefault : SpecialCameraDefaultAI,
    };

    /// <summary>Back to the play, unless a cut or somebody else's ability has taken the camera from him since.</summary>
    void Release(Player caster)
    {
        if (caster != star) return;
        star = null;
        BlendToStandardFollowCamera(blendSpeedNormal: true, 0);
    }

    void FollowShot(DramaticCamera camera, bool blend)
    {
        DropPlans();
        if (blend) BlendAfresh(camera, kBlendDurationFast);
        else
        {
            Mixer.RemoveCamera(camera);
            Mixer.CutToCamera(camera);
        }
        SetSlowMotionActive(true);
    }

    void BlendAfresh(DramaticCamera camera, float duration)
    {
        camera.Owner.SetActive(false);
        Mixer.EaseInOutBlendToCamera(camera, duration, useRealtime: true);
    }

    IEnumerator<Wait> WatchBurst()
    {
        float end = Time.Now + LongestSlowBurst;
        do yield return Wait.NextFrame;
        while (Time.Now < end && Match.SpecialAbilityManager.MyLittleFriendActive);
        if (star is not null) Release(star);
    }

    /// <summary>A sheriff who finds nobody drops no cell, and must not keep the camera waiting for one.</summary>
    IEnumerator<Wait> WatchJail(Player sheriff)
    {
        do yield return Wait.NextFrame;
        while (sheriff.specialAbility is { JailTimeEffectActive: true });
        Release(sheriff);
    }
}
