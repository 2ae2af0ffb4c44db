namespace ZazovaZido;

/// <summary>Jolts the view when something hits hard. There is one shake at a time, and the newest wins.</summary>
public sealed class GameCameraShaker : Component
{
    /// <summary>For tuning a shake: one comes whenever a player takes the puck.</summary>
    static readonly bool kDebugTestShakeWhenPlayerTakesPossession = false;

    /// <summary>Radians of the wobble in a second.</summary>
    public float SpeedScale = 10;
    public float MaximumDeltaAngle = 1, Duration = 1;

    /// <summary>From the start of a shake (0) to its end (1), where it must be 0.</summary>
    public required Curve DecayCurve;

    public float BodyCheckSuccessIntensity = 1, BodyCheckFailedIntensity = 0.5f, SmashCheckedIntensity = 1;
    public float SlapShotIntensity = 0.1f, WristShotIntensity = 0.1f, HitByPuckIntensity = 0.5f;
    public float PuckHitNetIntensity = 1, PuckHitFrameIntensity = 1, GoalIntensity = 1, ExplosionIntensity = 1.5f;
    public float NotHitByDamageZoneIntensity = 0.3f, HitByDamageZoneIntensity = 0.5f, SpecialAbilityShotIntensity = 1;
    public float JailCellLandedIntensity = 1, WallLandedIntensity = 1, EasterEggLandedIntensity = 1;
    public float RocketSkatesStartedIntensity = 1, MightyShoutStartedIntensity = 1;
    public float TerrifyingRoarStartedIntensity = 1, ToInfinityExplosionStartedIntensity = 1;

    /// <summary>A puck that only trickles against the goal shakes nothing.</summary>
    public float LightestPuckImpulse;

    float elapsed, intensity;

    public float ElapsedNormalised => Maths.InverseLerp(0, Duration, elapsed);

    public void StartShake(float strength)
    {
        elapsed = 0;
        intensity = strength;
    }

    /// <summary>Tilts a camera whose pose has just been written.</summary>
    public void DoUpdate(Camera camera, float delta)
    {
        float angle = MathF.Sin(elapsed * SpeedScale) * DecayCurve.Evaluate(ElapsedNormalised) * intensity * MaximumDeltaAngle;
        if (angle != 0) camera.Owner.Rotation = Rotations.Euler(camera.Owner.Rotation.ToEuler() + new Vector3(angle, 0, angle));
        elapsed += delta;
    }

    protected override void Started()
    {
        var match = Owner.Above<Match>()!;
        ListenToHockey(match);
        ListenToAbilities(match);
    }

    void ListenToHockey(Match match)
    {
        Listen(match.OnBodyCheckSucceeded, (_, _) => StartShake(BodyCheckSuccessIntensity));
        Listen(match.OnBodyCheckFailed, _ => StartShake(BodyCheckFailedIntensity));
        Listen(match.OnSmashChecked, _ => StartShake(SmashCheckedIntensity));
        Listen(match.OnSlapShotReleaseStateEnter, _ => StartShake(SlapShotIntensity));
        Listen(match.OnWristShotStateExit, _ => StartShake(WristShotIntensity));
        Listen(match.OnHitByPuckShot, (_, _) => StartShake(HitByPuckIntensity));
        Listen(match.Puck.OnHitNet, (_, impulse) => ShakeIfHard(impulse, PuckHitNetIntensity));
        Listen(match.Puck.OnHitFrame, (_, impulse) => ShakeIfHard(impulse, PuckHitFrameIntensity));
        Listen(match.StateManager.State(StatePaths.StopPlayGoal).OnEnterState, () => StartShake(GoalIntensity));
        if (kDebugTestShakeWhenPlayerTakesPossession) Listen(match.Puck.OnChangedPossession, OnPuckChangedPossession);
    }

    void ListenToAbilities(Match match)
    {
        if (match.ExplosionManager is { } explosions) Listen(explosions.OnExplosion, _ => StartShake(ExplosionIntensity));
        Listen(match.OnSpecialAbilityShot, _ => StartShake(SpecialAbilityShotIntensity));
        Listen(match.OnDamageZoneTrigger, () => StartShake(NotHitByDamageZoneIntensity));
        Listen(match.OnHitByDamageZone, (_, _) => StartShake(HitByDamageZoneIntensity));
        Listen(match.OnJailCellLanded, () => StartShake(JailCellLandedIntensity));
        Listen(match.OnWallLanded, () => StartShake(WallLandedIntensity));
        Listen(match.OnEasterEggLanded, () => StartShake(EasterEggLandedIntensity));
        Listen(match.OnRocketSkatesStarted, () => StartShake(RocketSkatesStartedIntensity));
        Listen(match.OnMightyShoutStarted, () => StartShake(MightyShoutStartedIntensity));
        Listen(match.OnTerrifyingRoarStarted, () => StartShake(TerrifyingRoarStartedIntensity));
        Listen(match.OnToInfinityExplosionStarted, () => StartShake(ToInfinityExplosionStartedIntensity));
    }

    void OnPuckChangedPossession(Player? previous, Player? current)
    {
        if (current is not null) StartShake(1);
    }

    void ShakeIfHard(Vector3 impulse, float strength)
    {
        if (impulse.Length() >= LightestPuckImpulse) StartShake(strength);
    }
}
