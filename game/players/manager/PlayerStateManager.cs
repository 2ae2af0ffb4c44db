namespace ZazovaZido;

/// <summary>
/// The one entry for asking a player to do something: it turns requests into parameters of his behaviour machine,
/// whose states do the work.
/// </summary>
public partial class PlayerStateManager : Component
{
    public required Player player;
    public PlayerMovementAI playerMovementAI = null!;
    public required HockeyPlayerIK playerIK;
    public TeamAI teamAI = null!;
    public HumanController? activeHumanController;
    public bool puckInStealRange, puckInPokeCheckRange;
    public readonly List<Player> playersInBodyCheckRange = new(PlayerConstants.kPlayerPositionCount);

    PlayerStatePass? passState;
    PlayerStateFloatClearance? floatClearanceState;
    PlayerStateHardClearance? hardClearanceState;
    PlayerStatePrepareReceivePass[] receivePassStates = [];
    PlayerStateWristShot[] wristShotStates = [];
    PlayerStateSlapShotRelease[] slapShotStates = [];
    PlayerStateDepossess[] depossessStates = [];
    bool inMatch;

    /// <summary>The behaviour machine.</summary>
    public Animator Animator { get; private set; } = null!;
    public bool PokeCheckChasing { get; private set; }
    public bool BodyCheckChasing { get; private set; }
    public bool GoingToBench { get; set; }
    public bool KnockedOut { get; set; }

    public Vector3 Position { get => player.Position; set => player.Position = value; }
    public Vector2 RinkPosition { get => player.RinkPosition; set => player.RinkPosition = value; }
    public Vector3 Forward { get => player.Forward; set => player.Forward = value; }
    public Vector2 RinkForward { get => player.RinkForward; set => player.RinkForward = value; }
    public float RinkForwardHeadingAngle { get => player.RinkForwardHeadingAngle; set => player.RinkForwardHeadingAngle = value; }

    public AnimatorUpdateMode AnimatorUpdateMode { get => Animator.UpdateMode; set => Animator.UpdateMode = value; }
    public bool SmashChecked
    {
        get => Animator.GetBool(SMASH_CHECKED_PARAMETER_ID);
        set => SetFlag(SMASH_CHECKED_PARAMETER_ID, value);
    }

    public bool SmashCheckedAnimationPlaying
    {
        get => Animator.GetBool(SMASH_CHECKED_ANIMATIONS_PLAYING_PARAMETER_ID);
        set => SetFlag(SMASH_CHECKED_ANIMATIONS_PLAYING_PARAMETER_ID, value);
    }

    /// <summary>A human moves him right now.</summary>
    public bool IsSteered => activeHumanController is { active: true };

    /// <summary>The body is doing nothing that a shot or a pass must not interrupt.</summary>
    public bool IsAnimationStateSafe => Motion.CurrentAnimationState
        is AnimationState.Skate or AnimationState.Stop or AnimationState.Turn180 or AnimationState.Faceoff
        or AnimationState.Crouch or AnimationState.Butterfly or AnimationState.FaceoffReady;

    protected bool IsActive => Animator is { ActiveAndEnabled: true };
    protected Match Match => player.Match;
    protected HockeyPlayerMotion Motion => playerMovementAI.playerMotion;

    public StateInfo GetCurrentStateInfo() => Animator.CurrentState();
    public int GetCurrentStateHash() => GetCurrentStateInfo().NameHash;

    /// <summary>Lets triggers that were just fired take effect now.</summary>
    public void ForceImmediateUpdate() => Animator.Evaluate(0);

    public bool GetPlayerPossession() => GetFlag(HAS_POSSESSION_PARAMETER_ID);
    public void SetPlayerPossession(bool value) => SetFlag(HAS_POSSESSION_PARAMETER_ID, value);
    public bool GetOwnTeamPossession() => GetFlag(TEAM_HAS_POSSESSION_PARAMETER_ID);
    public void SetOwnTeamPossession(bool value) => SetFlag(TEAM_HAS_POSSESSION_PARAMETER_ID, value);
    public bool GetOpposingTeamPossession() => GetFlag(OPPOSING_TEAM_HAS_POSSESSION_PARAMETER_ID);
    public void SetOpposingTeamPossession(bool value) => SetFlag(OPPOSING_TEAM_HAS_POSSESSION_PARAMETER_ID, value);
    public bool GetPlayerChaser() => GetFlag(CHASER_PARAMETER_ID);
    public void SetPlayerChaser(bool value) => SetFlag(CHASER_PARAMETER_ID, value);
    public bool GetShootoutEnabled() => GetFlag(SHOOTOUT_PARAMETER_ID);
    public void SetShootoutEnabled(bool value) => SetFlag(SHOOTOUT_PARAMETER_ID, value);
    public bool GetHasEnteredShootoutEnabled() => GetFlag(HAS_ENTERED_SHOOTOUT_PARAMETER_ID);
    public void SetHasEnteredShootoutEnabled(bool value) => SetFlag(HAS_ENTERED_SHOOTOUT_PARAMETER_ID, value);
    public int GetMovementMode() => Animator.GetInt(MOVEMENT_MODE_PARAMETER_ID);
    public float GetSpeedMultiplier() => Animator.GetFloat(SPEED_MULTIPLIER_PARAMETER_ID);

    public void SetMovementMode(int mode)
    {
        if (IsActive) Animator.SetInt(MOVEMENT_MODE_PARAMETER_ID, mode);
    }

    public void SetSpeedMultiplier(float multiplier)
    {
        if (IsActive) Animator.SetFloat(SPEED_MULTIPLIER_PARAMETER_ID, multiplier);
    }

    public void SetPokeCheckChaseState(bool chasing)
    {
        if (chasing && !IsFreeToAct) return;
        PokeCheckChasing = chasing;
        SetFlag(POKE_CHECK_CHASE_PARAMETER_ID, chasing);
    }

    public void SetBodyCheckChaseState(bool chasing)
    {
        if (chasing && !IsFreeToAct) return;
        BodyCheckChasing = chasing;
        SetFlag(BODY_CHECK_CHASE_PARAMETER_ID, chasing);
    }

    public void StartHumanControl(HumanController? controller)
    {
        activeHumanController = controller;
        SetFlag(HUMAN_CONTROL_PARAMETER_ID, controller is not null);
    }

    public void EndHumanControl() => StartHumanControl(null);

    protected override void Created()
    {
        Animator = Owner.Get<Animator>()!;
        FindBodyColliders();
    }

    protected override void WhenEnabled()
    {
        Animator.Enabled = true;
        passState = Animator.Behaviour<PlayerStatePass>();
        floatClearanceState = Animator.Behaviour<PlayerStateFloatClearance>();
        hardClearanceState = Animator.Behaviour<PlayerStateHardClearance>();
        receivePassStates = Animator.Behaviours<PlayerStatePrepareReceivePass>();
        wristShotStates = Animator.Behaviours<PlayerStateWristShot>();
        slapShotStates = Animator.Behaviours<PlayerStateSlapShotRelease>();
        depossessStates = Animator.Behaviours<PlayerStateDepossess>();
        if (player.HasTeam && Match.StateManager.timeKeeping.inPlay)
        {
            SetOwnTeamPossession(player.team.teamAI.possession);
            SetOpposingTeamPossession(player.team.OpposingTeam.teamAI.possession);
        }
        playerIK.ResetIK();
    }

    protected override void Started()
    {
        teamAI = playerMovementAI.Owner.Above<TeamAI>()!;
        foreach (var behaviour in Animator.Behaviours<PlayerStateBlank>()) behaviour.GetStateManager(Animator);
        if (player.HasTeam)
            foreach (var check in Animator.Behaviours<PlayerStateBodyCheck>()) check.PrepareEffects();
    }

    protected override void Step()
    {
        if (!inMatch && player.HasTeam) JoinMatch();
        LetPuckCollideWhenDue();
    }

    protected override void WhenDisabled()
    {
        Animator.Enabled = false;
        passState = null;
        floatClearanceState = null;
        hardClearanceState = null;
        receivePassStates = [];
        wristShotStates = [];
        slapShotStates = [];
        depossessStates = [];
    }

    protected bool GetFlag(int parameter) => IsActive && Animator.GetBool(parameter);

    protected void SetFlag(int parameter, bool value)
    {
        if (IsActive) Animator.SetBool(parameter, value);
    }

    protected void Fire(int trigger)
    {
        if (IsActive) Animator.SetTrigger(trigger);
    }

    /// <summary>The behaviour that takes a request's arguments; none while the machine is off.</summary>
    protected T? Running<T>() where T : StateBehaviour => IsActive ? Animator.Behaviour<T>() : null;

    void JoinMatch()
    {
        inMatch = true;
        FindPuckColliders();
        Listen(Match.Puck.Shot.OnInProgressStateChange, OnPuckShotInProgressStateChange);
        Listen(Match.OnEnergyEmptied, OnEnergyEmptied);
        Listen(Match.OnTommyGunPuckCreated, OnTommyGunPuckCreated);
    }
}
