/*
 * Ties a skater's ability settings to the match. Created copies the effect and its visual extras,
 * Started subscribes to the match's start event and gives the state manager the matching state
 * type, and Step then runs the cooldown and the ring. Press and Release only pass the button on to
 * the state manager; the cooldown is refilled when the start event comes back for this player.
 * CooldownTimeRemaining is what ties these steps together: zero or less means ready.
 */
namespace ZazovaZido;

/// <summary>Gives a skater his special ability: it makes the effect, runs the cooldown and answers the button.</summary>
public sealed partial class PlayerSpecialAbility : Component
{
    public required Template ShotPuckParticlesPrefab, SkeletonScalerPrefab;

    /// <summary>The colours of the ring under him: ready but in the wrong half, and ready.</summary>
    public Color SpecialAbilityNotTriggerableTint = Color.White, SpecialAbilityTriggerableTint = Color.White;

    /// <summary>The ring's picture for each group of abilities.</summary>
    public required Texture[] SpecialAbilityGroupTextures;

    ObjectHighlighter? highlight;
    FXRenderer? chargedFX;
    HumanGameControls? gameControls;
    /// <summary>
    /// Null until a tutorial sets it; from then on it wins over the level's duration, for this
    /// skater alone.
    /// </summary>
    float? tutorialCooldown;

    public Player Player => field ??= Owner.Above<Player>()!;
    public SceneObject? HeadTransform { get; private set; }
    public SceneObject? StickTransform => Player.Stick;
    public SpecialAbilityEffect? SpecialAbilityEffect { get; private set; }
    public float CooldownTimeRemaining { get; set; }

    public PlayerStateManager StateManager => Player.stateManager;
    public HockeyPlayerMotion PlayerMotion => Player.Motion;
    public Match Match => Player.Match;
    public HumanController? HumanController => StateManager.activeHumanController;
    public SpecialAbilityData? SpecialAbilityData => Player.playerData.SpecialAbility;
    public ArcadeSpecialAbility? ArcadeSpecialAbility => SpecialAbilityData as ArcadeSpecialAbility;

    /// <summary>
    /// The level counts from 0: with three levels, 0 to 2 are valid, while 3 is logged and gives
    /// null. The properties below then fall back to their defaults.
    /// </summary>
    public ArcadeSpecialAbilityLevel? ArcadeSpecialAbilityLevel
    {
        get
        {
            if (ArcadeSpecialAbility is not { GeneralLevels: var levels }) return null;
            int level = Player.playerData.SpecialAbilityLevel;
            if (level >= 0 && level < levels.Count) return levels[level];
            Log.Error($"Special ability level for {Player.FullName} is out of range ({level})");
            return null;
        }
    }

    /// <summary>Setting one of these three changes the level for everybody who has the ability.</summary>
    public float CooldownDuration
    {
        get => tutorialCooldown ?? ArcadeSpecialAbilityLevel?.CooldownDuration ?? float.MaxValue;
        // Writes to the level object, and does nothing if there is none. While a tutorial duration
        // is set, the getter does not show the new value.
        set => ArcadeSpecialAbilityLevel?.CooldownDuration = value;
    }

    public float ChargeDuration
    {
        get => ArcadeSpecialAbilityLevel?.ChargeDuration ?? float.MaxValue;
        set => ArcadeSpecialAbilityLevel?.ChargeDuration = value;
    }

    public bool RequiresFullCharge
    {
        get => ArcadeSpecialAbilityLevel?.RequiresFullCharge ?? true;
        set => ArcadeSpecialAbilityLevel?.RequiresFullCharge = value;
    }

    /// <summary>
    /// Decides which half of the button counts: 0 starts on release, more starts charging on the
    /// press. Without a level the duration is float.MaxValue, so the ability counts as one to be
    /// charged.
    /// </summary>
    public bool IsInstantaneous => ChargeDuration <= 0;
    /// <summary>
    /// The share still to run: 3 seconds left of 12 gives 0.25. A duration of 0 gives 0 instead of
    /// a division by zero.
    /// </summary>
    public float CooldownTimeRemainingNormalised => CooldownDuration > 0 ? CooldownTimeRemaining / CooldownDuration : 0;
    public bool IsCooldownFinished => CooldownTimeRemaining <= 0 || CooldownDuration <= 0;
    public bool IsTriggerable => IsCooldownFinished && IsCompletelyPossible;

    /// <summary>Begins to charge an ability that needs it.</summary>
    public void Press()
    {
        // An instantaneous ability waits for Release, so its press does nothing.
        if (!IsInstantaneous) StateManager.StartSpecialAbility();
    }

    public void Release()
    {
        if (!IsTriggerable) return;
        if (IsInstantaneous) StateManager.StartSpecialAbility();
        else StateManager.ReleaseSpecialAbilityCharge();
    }

    /// <summary>Leaves him alone a share of a new cooldown. Returns the old duration, for the call that restores it.</summary>
    public float SetTutorialCooldownOverrides(float remaining, float duration)
    {
        // Read before the override is written, because the getter would return the new duration
        // afterwards.
        float before = CooldownDuration;
        tutorialCooldown = duration;
        // Uses the duration just set: a share of 0.5 of 10 seconds leaves 5.
        CooldownTimeRemaining = CooldownDuration * remaining;
        return before;
    }

    public void SetRewindCooldownTimeRemainingOverride(float cooldownTimeRemaining) =>
        CooldownTimeRemaining = cooldownTimeRemaining;

    protected override void Created()
    {
        HeadTransform = Player.Owner.Child(PlayerBones.Head);
        // Both objects may be switched off at this moment, so inactive ones are searched too.
        highlight = Owner.Below<ObjectHighlighter>(includeInactive: true);
        chargedFX = Owner.Below<FXRenderer>(includeInactive: true);
        chargedFX?.Objects = [Player.Owner];

        SpecialAbilityEffect = ArcadeSpecialAbility?.EffectPrefab?.Copy(Owner).Get<SpecialAbilityEffect>();
        if (SpecialAbilityData is ArcadeSpecialAbilityShot) ShotPuckParticlesPrefab.Copy(Owner);
        if (SpecialAbilityData is ArcadeSpecialAbilityMightyShout) SkeletonScalerPrefab.Copy(Owner);
    }

    protected override void Started()
    {
        // Without a team or an arcade ability nothing is subscribed, and the state manager gets no
        // state type.
        if (!Player.HasTeam || ArcadeSpecialAbility is not { } ability) return;
        Listen(Match.OnSpecialAbilityStart, OnSpecialAbilityStart);
        if (SpecialAbilityLookup.GetStateType(ability.GetType()) is { } state) StateManager.SetSpecialAbilityType(state);
        gameControls = Match.Observers.OfType<HumanGameControls>().FirstOrDefault();
        highlight?.MainTex = SpecialAbilityGroupTextures[(int)ability.Group];
        MirrorEffects(Match.SpecialAbilityManager);
    }

    protected override void Step()
    {
        if (!Player.HasTeam || !CanBePerformed) return;
        UpdateCooldown();
        UpdateHighlight();
    }

    void OnSpecialAbilityStart(SpecialAbilityStartInfo start)
    {
        // The event comes for every skater in the match, so the others' starts are dropped here.
        if (start.Player != Player) return;
        // The cooldown begins with the ability's start, not with its end.
        CooldownTimeRemaining = CooldownDuration;
        Match.OnSpecialCooldownStart.Raise(Player);
        Player.team.teamAttitude.lastSpecialAbilityActivationTime = Time.Now;
    }

    void UpdateCooldown()
    {
        // The clock stands still while the match state forbids abilities or time is frozen.
        // Leaving at zero also keeps the finish event below to one for each cooldown.
        if (!IsPossibleDueToMatchState || Match.SpecialAbilityManager.TimeFrozen || CooldownTimeRemaining <= 0) return;
        // This way out raises no finish event and leaves the charged effect as it is.
        if (SROptions.Current.HumanInstantRecharge)
        {
            CooldownTimeRemaining = 0;
            return;
        }
        // Held at 0: with 0.01 left and a step of 0.02 the result is 0, and the finish below
        // follows in the same step.
        CooldownTimeRemaining = MathF.Max(CooldownTimeRemaining - Time.Delta, 0);
        if (CooldownTimeRemaining > 0) return;
        Match.OnSpecialCooldownFinish.Raise(Player);
        chargedFX?.Owner.SetActive(true);
    }

    void UpdateHighlight()
    {
        if (highlight is null) return;
        // A missing gameControls passes the last test; only controls that disable the ability hide
        // the ring.
        bool shown = Player.team.humanControl && Player.IsVisible && IsCooldownFinished && IsPossibleDueToMatchState
            && IsFuturePossibleDueToTeamPossession && IsPossibleDueToPlayerState && IsPossibleDueToPlayerEnergy
            && gameControls is not { DisableSpecialAbility: true };
        // Position is no part of the test above: a wrong position changes the tint but does not
        // hide the ring.
        if (shown) highlight.tint = IsPossibleDueToPosition ? SpecialAbilityTriggerableTint : SpecialAbilityNotTriggerableTint;
        highlight.Owner.SetActive(shown);
    }
}
