namespace ZazovaZido;

/// <summary>Holds an opponent in its user's spell.</summary>
public sealed class SpecialAbilityEffectMasterManipulator : SpecialAbilityEffectTargetPlayer
{
    protected override Event<Player, bool> ActiveStateChange => Manager.OnMasterManipulatorActiveStateChange;

    protected override bool IsDataValid() => true;
}
