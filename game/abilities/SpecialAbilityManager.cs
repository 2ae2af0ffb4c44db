namespace ZazovaZido;

/// <summary>What abilities ask of the whole match: time stands still for one, and only one may be starting.</summary>
public sealed class SpecialAbilityManager : Component
{
    /// <summary>Whose effect has become active or ended, whatever his ability.</summary>
    public readonly Event<Player, bool> OnEffectActiveStateChange = new();

    /// <summary>The same, for one ability each.</summary>
    public readonly Event<Player, bool>
        OnRollOutTheLongNinesEffectActiveStateChange = new(),
        OnRocketSkateEffectActiveStateChange = new(),
        OnShinobiSkillsEffectActiveStateChange = new(),
        OnMightyShoutEffectActiveStateChange = new(),
        OnTisButAFleshWoundActiveStateChange = new(),
        OnJailTimeActiveStateChange = new(),
        OnPrettyPollyStrikesAgainActiveStateChange = new(),
        OnTerrifyingRoarEffectActiveStateChange = new(),
        OnAlaShazamActiveStateChange = new(),
        OnTheBigHitActiveStateChange = new(),
        OnThreeSixtySpinDodgeEffectActiveStateChange = new(),
        OnHowitzerEffectActiveStateChange = new(),
        OnSuperPowerShotEffectActiveStateChange = new(),
        OnRaiseTheChainEffectActiveStateChange = new(),
        OnAReallyBigStickEffectActiveStateChange = new(),
        OnRainbowShotEffectActiveStateChange = new(),
        OnMasterManipulatorActiveStateChange = new(),
        OnRichesBeyondCompareActiveStateChange = new(),
        OnMyLittleFriendActiveStateChange = new(),
        OnBackToTheFaceOffActiveStateChange = new(),
        OnHappyEasterEffectActiveStateChange = new(),
        OnToInfinityEffectActiveStateChange = new(),
        OnFestivalFireworksEffectActiveStateChange = new(),
        OnBulldozerChargeEffectActiveStateChange = new();

    /// <summary>Who was thrown out of his ability before its action. No finish follows.</summary>
    public readonly Event<Player> OnInterrupted = new();

    Player? frozenFor;

    public Match Match => field ??= Owner.Above<Match>()!;
    public bool TimeFrozen { get; set; }

    /// <summary>Time is frozen, and he for whom it is has yet to do anything.</summary>
    public bool SomebodyWindsUp => TimeFrozen && frozenFor?.specialAbility is not { SpecialAbilityEffect.IsAtWork: true };

    /// <summary>True from an ability's trigger until its state is entered.</summary>
    public bool BlockOtherSpecialAbilities { get; set; }

    public bool MyLittleFriendActive =>
        Match.StateManager.ActiveRinkPlayers.Exists(
            player => player is { IsOutfield: true, specialAbility.MyLittleFriendActive: true });

    /// <summary>Stops everybody else, and the puck if it is loose.</summary>
    public void FreezeTimeAround(Player caster)
    {
        foreach (var player in Match.StateManager.ActiveRinkPlayers)
            if (player != caster) player.Frozen = true;
        if (Match.Puck.PossessionPlayer is null) Match.Puck.Frozen = true;
        frozenFor = caster;
        TimeFrozen = true;
    }

    public void UnfreezeTime()
    {
        foreach (var player in Match.StateManager.AllPlayers)
            if (player.Frozen) player.Frozen = false;
        Match.Puck.Frozen = false;
        TimeFrozen = false;
    }

    protected override void Started()
    {
        Listen(Match.OnSpecialAbilityStart, OnSpecialAbilityStart);
        Listen(Match.StateManager.State(StatePaths.InPlay).OnExitState, OnOutPlay);
    }

    void OnSpecialAbilityStart(SpecialAbilityStartInfo start) => BlockOtherSpecialAbilities = false;

    void OnOutPlay()
    {
        foreach (var player in Match.StateManager.AllPlayers)
            if (player.stateManager.SpecialAbilityInProgress) player.stateManager.AbandonSpecialAbility();
        BlockOtherSpecialAbilities = false;
        if (TimeFrozen) UnfreezeTime();
    }
}
