namespace ZazovaZido;

/// <summary>An effect that sends its user sprinting to a point, until he is there or something stops him.</summary>
public abstract class SpecialAbilityEffectRunTowardsTargetPosition : SpecialAbilityEffectTargetPlayer
{
    const float FarDistance = 5, NearDistance = 0.5f, FarTurnInterest = 0.1f;
    const float AllowRange = 0.1f, Lookahead = 1;

    /// <summary>The steering never asks for more than a sprint; this is put on top.</summary>
    const float Overdrive = 1.3f;

    PlayerArcadeAttributes.AttributeModifiers? attributeModifiers;

    public Vector2 TargetPosition { get; set; }
    public Vector2 VectorToTargetPosition => TargetPosition - Player.RinkPosition;

    protected abstract AvoidanceOption AvoidanceOption { get; }
    protected abstract float SpeedScale { get; }

    /// <summary>Scales his check power from the action on.</summary>
    protected abstract float BodyCheckPowerMultiplier { get; }

    public void SetTargetPlayerToNull() => TargetPlayer = null;

    public void RemoveModifiers()
    {
        if (attributeModifiers is not null) Player.arcadeAttributes.RemoveModifiers(attributeModifiers);
        attributeModifiers = null;
    }

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Match.OnShieldWallCollision, StopIfUser);
        Listen(Match.OnChainWallCollision, (player, _) => StopIfUser(player));
        Listen(Match.OnHeapOfCoinsCollision, (player, _) => StopIfUser(player));
        Listen(Match.OnRunTowardsTargetPositionRemoteAbort, StopIfUser);
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        attributeModifiers = Player.arcadeAttributes.AddBodyCheckPowerModifier(BodyCheckPowerMultiplier);
    }

    protected override void StepWhileActive()
    {
        var way = VectorToTargetPosition;
        float speed = Player.GetSprintSpeed(1) * SpeedScale;
        float turnInterest = Maths.Lerp(FarTurnInterest, 1, Maths.InverseLerp(FarDistance, NearDistance, way.Length()));
        Player.movementAI.GoToTarget2D(
            TargetPosition, way.Normalized(), speed, speed, turnInterest, AvoidanceOption, AllowRange, Lookahead);
        Player.Motion.desiredForwardVelocity *= Overdrive;
        Player.Motion.desiredRightVelocity *= Overdrive;
    }

    /// <summary>The run has no finish mark: if the finish comes while he runs, he has been thrown out of his state.</summary>
    protected override void OnSpecialAbilityFinish(SpecialAbilityFinishInfo info)
    {
        base.OnSpecialAbilityFinish(info);
        StopIfUser(Player);
    }

    protected override void OnEnergyEmptied(Player player, Player? source) => StopIfUser(player);
    protected override void OnJailed(Player player) => StopIfUser(player);
    protected override void OnSeduced(Player player) => StopIfUser(player);
    protected override void OnEgged(Player player) => StopIfUser(player);
    protected override void OnMatchComplete() => StopIfUser(Player);

    protected override void OnOutPlay()
    {
        StopIfUser(Player);
        base.OnOutPlay();
    }

    protected void ForceStop()
    {
        Player.stateManager.FinishSpecialAbility();
        EndEffect();
        RemoveModifiers();
    }

    /// <summary>The target is kept for the check that may follow.</summary>
    protected override void EndEffect()
    {
        var target = TargetPlayer;
        base.EndEffect();
        TargetPlayer = target;
    }

    void StopIfUser(Player player)
    {
        if (Active && player == Player) ForceStop();
    }
}
