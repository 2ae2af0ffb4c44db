namespace ZazovaZido;

// What the model's state machine is told, and what it reports back.
public partial class HockeyPlayerMotion
{
    const float SpeedSmoothing = 0.1f, RetreatShare = 0.4f, LeastStrideSpeed = 3;
    const float LegsTurnFromDegrees = 8, LegsTurnedDegrees = 62, ParameterSmoothing = 0.05f;

    public const int BASE_LOCOMOTION_LAYER = 0, PUCK_POSSESSION_LOCOMOTION_LAYER = 1;

    public static readonly int
        STATE_PARAMETER_ID = Animator.Hash(ModelParameters.State),
        VARIANT_PARAMETER_ID = Animator.Hash(ModelParameters.Variant),
        SPEED_MULTIPLIER_PARAMETER_ID = Animator.Hash(ModelParameters.SpeedMultiplier),
        NATURALISE_PARAMETER_ID = Animator.Hash(ModelParameters.Naturalise),
        VELOCITY_PARAMETER_ID = Animator.Hash(ModelParameters.Velocity),
        DESIRED_VELOCITY_PARAMETER_ID = Animator.Hash(ModelParameters.DesiredVelocity),
        ROTATION_PARAMETER_ID = Animator.Hash(ModelParameters.Rotation),
        FORWARD_PARAMETER_ID = Animator.Hash(ModelParameters.Forward),
        ACCELERATION_PARAMETER_ID = Animator.Hash(ModelParameters.Acceleration),
        LEFT_HANDED_PARAMETER_ID = Animator.Hash(ModelParameters.LeftHanded),
        SIDESTEP_PARAMETER_ID = Animator.Hash(ModelParameters.Sidestep),
        DRIFT_PARAMETER_ID = Animator.Hash(ModelParameters.Drift),
        RETREATING_PARAMETER_ID = Animator.Hash(ModelParameters.Retreating),
        ACTION_DIRECTION_PARAMETER_ID = Animator.Hash(ModelParameters.ActionDirection),
        KNOCKED_OUT_PARAMETER_ID = Animator.Hash(ModelParameters.KnockedOut),
        DEJECTED_PARAMETER_ID = Animator.Hash(ModelParameters.Dejected);

    /// <summary>Moments of the model's states, each with the state's name hash and tag hash.</summary>
    public readonly Event<int, int> onHitEvent = new(), onEndEvent = new(),
        onSpecialUnfreezeEvent = new(), onSpecialActionEvent = new(), onSpecialFinishEvent = new();

    int variant;

    public Animator Model { get; private set; } = null!;
    public float CurrentActionDirection => Model.GetFloat(ACTION_DIRECTION_PARAMETER_ID);

    /// <summary>True from a change of the animation state until the next motion step tells the model.</summary>
    public bool ModelIsBehind => Model.GetInt(STATE_PARAMETER_ID) != (int)CurrentAnimationState;

    public void SetAnimationVariant(int index) => variant = index;
    public void SetDejected(bool dejected) => Model.SetBool(DEJECTED_PARAMETER_ID, dejected);

    // Everybody shoots right-handed, so no direction is ever mirrored.
    public void SetActionDirection(float direction) => Model.SetFloat(ACTION_DIRECTION_PARAMETER_ID, direction);

    public float GetSpeedMultiplier() => Model.GetFloat(SPEED_MULTIPLIER_PARAMETER_ID);
    public void SetSpeedMultiplier(float multiplier) => Model.SetFloat(SPEED_MULTIPLIER_PARAMETER_ID, multiplier);

    public void OnHitEvent(int stateHash, int tagHash) => onHitEvent.Raise(stateHash, tagHash);
    public void OnEndEvent(int stateHash, int tagHash) => onEndEvent.Raise(stateHash, tagHash);
    public void OnSpecialUnfreezeEvent(int stateHash, int tagHash) => onSpecialUnfreezeEvent.Raise(stateHash, tagHash);
    public void OnSpecialActionEvent(int stateHash, int tagHash) => onSpecialActionEvent.Raise(stateHash, tagHash);
    public void OnSpecialFinishEvent(int stateHash, int tagHash) => onSpecialFinishEvent.Raise(stateHash, tagHash);

    public void WriteState()
    {
        Model.SetInt(STATE_PARAMETER_ID, (int)CurrentAnimationState);
        Model.SetInt(VARIANT_PARAMETER_ID, variant);
        Model.SetBool(KNOCKED_OUT_PARAMETER_ID, player.stateManager.KnockedOut);
    }

    void WriteSkating()
    {
        float shownSpeed = Model.GetFloat(VELOCITY_PARAMETER_ID) * Maths.Sign(CurrentForwardVelocity);
        Model.SetFloat(VELOCITY_PARAMETER_ID, MathF.Abs(Maths.Lerp(shownSpeed, CurrentForwardVelocity, SpeedSmoothing)));
        Model.SetFloat(DESIRED_VELOCITY_PARAMETER_ID, desiredForwardVelocity);
        Approach(SIDESTEP_PARAMETER_ID, CurrentRightVelocity);
        WriteDrift();
        Approach(ROTATION_PARAMETER_ID, CurrentTurnFactor);
        Model.SetBool(FORWARD_PARAMETER_ID, CurrentForwardVelocity >= 0);
        Model.SetFloat(ACCELERATION_PARAMETER_ID, lastAcceleration);
    }

    /// <summary>
    /// How far the legs turn, from -1 (left) to 1, to be in line with a sideways way over the ice: toes first, or in a clear
    /// retreat heels first. Slow side steps need no turn.
    /// </summary>
    void WriteDrift()
    {
        float sideways = MathF.Abs(CurrentRightVelocity);
        bool retreating = CurrentForwardVelocity < -RetreatShare * sideways - Creeping;
        float along = MathF.Max(retreating ? -CurrentForwardVelocity : CurrentForwardVelocity, LeastStrideSpeed);
        float turn =
            Maths.InverseLerp(LegsTurnFromDegrees, LegsTurnedDegrees, float.RadiansToDegrees(MathF.Atan2(sideways, along)));
        Model.SetFloat(DRIFT_PARAMETER_ID, Maths.Sign(CurrentRightVelocity) * (retreating ? -turn : turn));
        Model.SetBool(RETREATING_PARAMETER_ID, retreating);
    }

    void Approach(int parameter, float value) =>
        Model.SetFloat(parameter, Maths.Lerp(Model.GetFloat(parameter), value, ParameterSmoothing));
}
