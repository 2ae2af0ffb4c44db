namespace ZazovaZido;

/// <summary>Runs its user down on one opponent, and hands over to the body check when he is there.</summary>
public sealed class SpecialAbilityEffectTheBigHit : SpecialAbilityEffectRunTowardsTargetPosition
{
    const float HitDistance = 1.4f;

    public ArcadeSpecialAbilityTheBigHit ArcadeSpecialAbility => (ArcadeSpecialAbilityTheBigHit)Settings;

    /// <summary>He has arrived, and his check has not landed yet.</summary>
    public bool IsHitting { get; private set; }

    protected override Event<Player, bool> ActiveStateChange => Manager.OnTheBigHitActiveStateChange;
    protected override AvoidanceOption AvoidanceOption => AvoidanceOption.AllNormalExceptPlayers;
    protected override float SpeedScale => 3;

    protected override float BodyCheckPowerMultiplier =>
        ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel].BodyCheckPowerMultiplier;

    /// <summary>The check has landed, or never will.</summary>
    public void EndHit()
    {
        if (!IsHitting) return;
        IsHitting = false;
        Player.stateManager.FinishSpecialAbility();
        RemoveModifiers();
        SetTargetPlayerToNull();
    }

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        if (TargetPlayer is null) ForceStop();
    }

    protected override void StepWhileActive()
    {
        TargetPosition = TargetPlayer!.RinkPosition;
        base.StepWhileActive();
        if (VectorToTargetPosition.Length() >= HitDistance) return;
        IsHitting = true;
        Player.stateManager.SetSpecialAbilityBigHitBodyCheckTrigger();
        EndEffect();
    }

    protected override void OnOutPlay()
    {
        base.OnOutPlay();
        EndHit();
    }
}
