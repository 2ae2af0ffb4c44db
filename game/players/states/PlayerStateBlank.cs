namespace ZazovaZido;

/// <summary>The root of a player's behaviours: splits each update into a human's and the computer's.</summary>
public abstract partial class PlayerStateBlank : StateBehaviour
{
    public enum HumanMode { HumanWithoutDrive, HumanWithDrive, AI }
    public enum AIThinkMode { Immediate, Delayed }

    const float StickAtRestSquared = 0.01f;

    public HumanMode humanMode;
    public AIThinkMode thinkMode;
    public float initialMinimumThinkTime, initialMaximumThinkTime;
    public float minimumThinkTime, maximumThinkTime;

    /// <summary>Whether the computer acts for a player of the human's team whom the human is not steering.</summary>
    public bool humanAIFallback = true;

    float thinkTime;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer) => GetStateManager(animator);
    public override void OnStateMachineEnter(Animator animator) => GetStateManager(animator);
    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer) => UpdateState();

    protected virtual void OnAIStateUpdate() { }

    protected virtual void OnHumanStateUpdate(HumanController controller) => Drive(controller);

    /// <summary>Steers by the human's stick, in the states that allow it.</summary>
    protected void Drive(HumanController controller)
    {
        if (humanMode == HumanMode.HumanWithoutDrive) return;
        if (AsksToMove(controller)) DriveWithStick(controller);
        else if (controller.desiredCoast) CoastStraight();
        else PlayerMovementAI.GoToVelocity1D(0, PlayerMotion.CurrentHeadingAngle, 1, AvoidanceOption.None, 1);
        controller.currentVelocity = PlayerMotion.CurrentVelocityVector;
    }

    /// <summary>Draws the first think time and gives the first update in the entering frame.</summary>
    protected void BeginThinking()
    {
        if (thinkMode == AIThinkMode.Delayed) Think();
        UpdateState();
    }

    protected void Think() => thinkTime = Rng.Range(initialMinimumThinkTime, initialMaximumThinkTime);
    protected void Rethink() => thinkTime += Rng.Range(minimumThinkTime, maximumThinkTime);

    /// <summary>Puts the next decision off by the reaction time that the difficulty gives a new chaser.</summary>
    protected void ThinkAfterChaserReaction()
    {
        initialMinimumThinkTime = TeamDifficultySettings.chaserImmediateReactionTimeMinimum;
        initialMaximumThinkTime = TeamDifficultySettings.chaserImmediateReactionTimeMaximum;
        Think();
    }

    protected void UpdateState()
    {
        if (humanMode == HumanMode.AI) UpdateAI();
        else if (StateManager.activeHumanController is { active: true } controller) OnHumanStateUpdate(controller);
        else if (humanAIFallback || !Team.humanControl) UpdateAI();
    }

    protected void UpdateAI()
    {
        if (thinkMode == AIThinkMode.Immediate)
        {
            OnAIStateUpdate();
            return;
        }
        thinkTime -= Time.Delta;
        if (thinkTime > 0) return;
        OnAIStateUpdate();
        Rethink();
    }

    protected static bool AsksToMove(HumanController controller) =>
        controller.desiredVelocityIntensity.LengthSquared() > StickAtRestSquared;

    /// <summary>Glides on without turning, as a player does while his stick is busy.</summary>
    protected void CoastStraight() => PlayerMovementAI.Coast(PlayerMotion.CurrentHeadingAngle, 1, AvoidanceOption.None, 1, 1);

    void DriveWithStick(HumanController controller)
    {
        if (controller.desiredCoast)
        {
            PlayerMovementAI.Coast(controller.currentVelocity, 1, AvoidanceOption.None, 1, 1);
            return;
        }
        var stick = PlayerMotion.AlongWall(controller.desiredVelocityIntensity);
        float tilt = stick.Length();
        float speed = Maths.Lerp(Player.GetNonSprintSpeed(tilt), Player.GetSprintSpeed(tilt), controller.desiredSprint);
        PlayerMovementAI.GoToVelocity1D(speed, stick, 1, AvoidanceOption.None, 1);
    }
}
