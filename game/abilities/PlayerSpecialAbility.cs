namespace ZazovaZido;

/// <summary>
/// A skater's special ability as the match sees it. Nobody has one yet: it is never ready and no effect is active.
/// </summary>
public sealed class PlayerSpecialAbility : Component
{
    public Player Player { get; private set; } = null!;
    public SceneObject? HeadTransform { get; private set; }
    public SpecialAbilityEffect? SpecialAbilityEffect { get; set; }
    public SpecialAbilityData? SpecialAbilityData => Player.playerData.SpecialAbility;
    public ArcadeSpecialAbility? ArcadeSpecialAbility => SpecialAbilityData as ArcadeSpecialAbility;

    public bool RocketSkatesEffectActive { get; set; }
    public bool ShinobiSkillsEffectActive { get; set; }
    public bool MightyShoutEffectActive { get; set; }
    public bool TisButAFleshWoundEffectActive { get; set; }
    public bool TheBigHitEffectActive { get; set; }
    public bool ThreeSixtySpinDodgeEffectActive { get; set; }
    public bool RainbowShotActive { get; set; }
    public bool MyLittleFriendActive { get; set; }
    public bool BackToTheFaceOffActive { get; set; }
    public bool ToInfinityActive { get; set; }

    public float CooldownTimeRemaining { get; set; }
    public float CooldownTimeRemainingNormalised => 0;
    public bool IsCooldownFinished => CooldownTimeRemaining <= 0;

    /// <summary>True for an ability that needs no charging.</summary>
    public bool IsInstantaneous => false;
    public bool IsCompletelyPossible => false;
    public bool IsTriggerable => IsCooldownFinished && IsCompletelyPossible;

    public void SetRewindCooldownTimeRemainingOverride(float cooldownTimeRemaining) =>
        CooldownTimeRemaining = cooldownTimeRemaining;

    /// <summary>Begins to charge an ability that needs it.</summary>
    public void Press()
    {
        if (!IsInstantaneous) Player.stateManager.StartSpecialAbility();
    }

    public void Release()
    {
        if (!IsTriggerable) return;
        if (IsInstantaneous) Player.stateManager.StartSpecialAbility();
        else Player.stateManager.ReleaseSpecialAbilityCharge();
    }

    protected override void Created()
    {
        Player = Owner.Above<Player>()!;
        HeadTransform = Player.Owner.Child(PlayerBones.Head);
    }
}
