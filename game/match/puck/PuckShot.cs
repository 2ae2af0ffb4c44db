namespace ZazovaZido;

/// <summary>The shot that a puck is on: whose it is, of what kind, and whether bodies can stop it.</summary>
public sealed class PuckShot : Component
{
    public enum ShotTypes { Wrist, Slap, Charged, Special }

    public const float kInProgressMaximumDuration = 3;
    const float ShortestShot = 0.3f, FullChargeWindow = 0.06f, LightTouch = 0.1f;

    public required Puck Puck;

    /// <summary>Whether the shot is unstoppable now, and whether an ability made it so.</summary>
    public readonly Event<bool, bool> OnUnstoppableStateChange = new();
    public readonly Event<bool> OnInProgressStateChange = new();

    float timeRemaining, fullChargeRemaining;

    public bool DisableChargedShots { get; set; }
    public Vector2 ShotStartRinkPosition { get; set; }
    public Player? ShootingPlayer { get; set; }
    public ShotTypes ShotType { get; set; }
    public float SlapShotHeldDurationNormalised { get; set; }
    public float SpecialPowerMultiplier { get; set; }
    public bool IsUnstoppable { get; private set; }
    public Player? UnstoppableSourcePlayer { get; private set; }
    public bool UnstoppableFromSpecialAbility { get; private set; }
    public bool IsFullyCharged => fullChargeRemaining > 0;

    public bool InProgress
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            if (value) timeRemaining = kInProgressMaximumDuration;
            else MakeStoppable();
            OnInProgressStateChange.Raise(value);
        }
    }

    protected override LateOrder LateOrder => LateOrder.ShotTracker;

    public void SetUnstoppable(bool state, Player? sourcePlayer, bool fromSpecialAbilityShot)
    {
        bool changed = state != IsUnstoppable;
        IsUnstoppable = state;
        if (state)
        {
            UnstoppableSourcePlayer = sourcePlayer;
            UnstoppableFromSpecialAbility = fromSpecialAbilityShot;
        }
        if (changed) OnUnstoppableStateChange.Raise(state, UnstoppableFromSpecialAbility);
    }

    /// <summary>Listens to all that begins, shapes and ends a shot of the match's own puck.</summary>
    public void Follow(Match match)
    {
        Listen(match.OnSlapShotStateUpdate, OnSlapShotStateUpdate);
        Listen(match.OnSlapShotStateExit, (_, held) => SlapShotHeldDurationNormalised = held);
        Listen(match.OnSlapShotReleaseStateEnter, OnSlapShotReleaseStateEnter);
        Listen(match.OnWristShotStateExit, shooter =>
        {
            ShootingPlayer = shooter;
            ShotType = ShotTypes.Wrist;
        });
        Listen(match.OnPlayerShotHitEventStart, OnPlayerShotHitEventStart);
        Listen(match.OnSpecialAbilityShot, OnSpecialAbilityShot);
        Listen(match.OnTommyGunFinalPuckShot, OnTommyGunFinalPuckShot);
        Listen(Puck.OnShot, _ => ShotStartRinkPosition = Puck.RinkPosition);

        Listen(Puck.OnChangedPossession, OnPuckChangedPossession);
        Listen(match.OnShotSaved, (_, _) => End());
        Listen(Puck.OnHitFrame, (_, _) => MakeStoppable());
        Listen(Puck.OnHitNet, (_, _) => End());
        Listen(Puck.OnHitWall, (_, _) => End());
        Listen(Puck.OnHitRinkSurround, EndUnlessGrazing);
        Listen(Puck.OnBounceOffGlass, EndUnlessGrazing);
        Listen(match.StateManager.State(StatePaths.PrepareFaceoff).OnEnterState, End);
        Listen(match.StateManager.State(StatePaths.InPlay).OnExitState, End);
    }

    public void OnTommyGunFire(Puck puck, Player shooter)
    {
        if (puck != Puck) return;
        ShootingPlayer = shooter;
        ShotStartRinkPosition = puck.RinkPosition;
        ShotType = ShotTypes.Special;
        SpecialPowerMultiplier = TommyGunPower(shooter);
    }

    protected override void LateStep()
    {
        if (ShootingPlayer.Exists() && ShootingPlayer.team.match.SpecialAbilityManager.TimeFrozen) return;
        if (InProgress)
        {
            timeRemaining -= Time.Delta;
            bool diedDown = Puck.GetRinkVelocity().Length() < RinkConstants.kPuckStationarySpeed
                && timeRemaining < kInProgressMaximumDuration - ShortestShot;
            if (diedDown || timeRemaining <= 0) End();
        }

        // The release comes a frame after the wind-up, so one long frame must not use the window up.
        fullChargeRemaining = MathF.Max(fullChargeRemaining - MathF.Min(Time.Delta, FullChargeWindow / 2), 0);
        if (IsUnstoppable && !InProgress && ReleaseWasAbandoned) MakeStoppable();
    }

    bool ReleaseWasAbandoned => Puck.PossessionPlayer != UnstoppableSourcePlayer
        || UnstoppableSourcePlayer?.Motion.CurrentAnimationState == AnimationState.Skate;

    void Begin(Player shooter)
    {
        InProgress = true;
        ShootingPlayer = shooter;
    }

    void End() => InProgress = false;
    void MakeStoppable() => SetUnstoppable(false, null, false);

    void EndUnlessGrazing(Vector3 point, Vector3 impulse)
    {
        if (impulse.Length() >= LightTouch) End();
    }

    void OnPuckChangedPossession(Player? previous, Player? current)
    {
        if (current is null) return;
        MakeStoppable();
        End();
    }

    void OnSlapShotStateUpdate(Player shooter, float held)
    {
        if (held == 1) fullChargeRemaining = FullChargeWindow;
    }

    void OnSlapShotReleaseStateEnter(Player shooter)
    {
        ShootingPlayer = shooter;
        ShotType = ShotTypes.Slap;
        if (!IsFullyCharged || DisableChargedShots) return;
        SetUnstoppable(true, shooter, false);
        ShotType = ShotTypes.Charged;
    }

    void OnPlayerShotHitEventStart(Player shooter)
    {
        Begin(shooter);
        // A wrist shot has often arrived before its state ends, and must not hurt like the charged shot before it.
        if (shooter.Motion.CurrentAnimationState == AnimationState.WristShot) ShotType = ShotTypes.Wrist;
    }

    void OnSpecialAbilityShot(SpecialAbilityShotInfo shot)
    {
        Begin(shot.Player);
        ShotType = ShotTypes.Special;
        SpecialPowerMultiplier = shot.ShotPowerMultiplier;
        SetUnstoppable(shot.Unstoppable, shot.Player, true);
    }

    void OnTommyGunFinalPuckShot(Player shooter)
    {
        Begin(shooter);
        ShotType = ShotTypes.Special;
        SpecialPowerMultiplier = TommyGunPower(shooter);
    }

    static float TommyGunPower(Player shooter) =>
        shooter.specialAbility?.ArcadeSpecialAbility is ArcadeSpecialAbilityMyLittleFriend gun
            ? gun.SpecificLevels[shooter.playerData.SpecialAbilityLevel].ShotPowerModifier
            : 1;
}
