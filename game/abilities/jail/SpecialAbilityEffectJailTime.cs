/*
 * Keeps one cell, built at startup, and hangs it on the victim when the action event comes. The
 * victim is then put into the jailed state and loses the puck if he has it. Each active step
 * either ends the sentence or jails him again if he has slipped out; without a target the effect
 * ends at once.
 */
namespace ZazovaZido;

/// <summary>Drops the cell over its victim, and holds him there for his sentence.</summary>
public sealed class SpecialAbilityEffectJailTime : SpecialAbilityEffectTargetPlayer
{
    JailCell jailCell = null!;

    public ArcadeSpecialAbilityJailTime ArcadeSpecialAbility => (ArcadeSpecialAbilityJailTime)Settings;

    protected override Event<Player, bool> ActiveStateChange => Manager.OnJailTimeActiveStateChange;

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Started()
    {
        base.Started();
        jailCell = CreateProp<JailCell>(ArcadeSpecialAbility.JailCellPrefab);
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        if (TargetPlayer is not { } victim)
        {
            EndEffect();
            return;
        }
        ActivateJailCell(victim);
        victim.stateManager.StartSpecialAbilityAffectedJailed();
        Captives.SpillPuck(victim);
    }

    protected override void StepWhileActive()
    {
        // Time is checked first, so a victim who gets loose as his sentence runs out is not jailed
        // again.
        if (Elapsed >= ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel].DisableDuration) EndEffect();
        else if (Captives.IsGettingAway(TargetPlayer!)) TargetPlayer!.stateManager.StartSpecialAbilityAffectedJailed();
    }

    protected override void EndEffect()
    {
        if (TargetPlayer is { } victim)
        {
            victim.stateManager.FinishSpecialAbilityAffected();
            DisableRinkUberShaderObjectWithFadeOut(jailCell, 0);
        }
        base.EndEffect();
    }

    void ActivateJailCell(Player victim)
    {
        // Parent first, since the zero pose is relative to it: the cell then stands on the victim
        // and moves with him.
        jailCell.Owner.SetParent(victim.Owner);
        jailCell.Owner.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        EnableRinkUberShaderObject(jailCell);
    }
}
