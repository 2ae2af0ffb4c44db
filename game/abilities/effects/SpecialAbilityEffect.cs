namespace ZazovaZido;

/// <summary>
/// Carries out one skater's ability on the rink. It is started with the ability, active from the action on, and idle again once
/// it has been ended or, if the action never came, undone. Of the ability events it hears only his own.
/// </summary>
public abstract partial class SpecialAbilityEffect : Component
{
    bool started, inRange;

    public Player Player => field ??= Owner.Above<Player>()!;
    public Match Match => field ??= Owner.Above<Team>()!.match;
    public bool Active { get; private set; }

    /// <summary>The seconds since the action, without those in which time was frozen.</summary>
    public float Elapsed { get; private set; }
    public int SpecialAbilityLevel => Player.playerData.SpecialAbilityLevel;
    public virtual bool IsPossibleDueToSpecificAbilityCriteria => true;

    /// <summary>What happens now belongs in a replay, even if time is frozen.</summary>
    public virtual bool IsAtWork => Active;

    /// <summary>While it is active, checks do nothing to him.</summary>
    protected virtual bool MakesImmuneToChecks => false;

    protected static int SpecialAbilityLevelCount => PlayerKeyValues.Current.MaxSpecialAbilityLevel + 1;
    protected SpecialAbilityManager Manager => Match.SpecialAbilityManager;
    protected ArcadeSpecialAbility Settings => (ArcadeSpecialAbility)Player.playerData.SpecialAbility!;

    /// <summary>The manager's event for this ability, if it has one.</summary>
    protected abstract Event<Player, bool>? ActiveStateChange { get; }

    /// <summary>Once in range, a thing stays so until it is well outside.</summary>
    public bool IsDistanceInRange(float distance, float range, float rangeBuffer)
    {
        inRange = distance < (inRange ? range * rangeBuffer : range / rangeBuffer);
        return inRange;
    }

    protected override void Created() => CreateLooks();

    protected override void Started()
    {
        if (!IsDataValid()) Log.Error("Invalid data found, please rectify!");
        SetupListeners();
    }

    protected override void Step()
    {
        if (!Active || Manager.TimeFrozen) return;
        Elapsed += Time.Delta;
        if (MakesImmuneToChecks) Player.immuneToChecks = true;
        StepWhileActive();
    }

    /// <summary>The effect's work in each frame in which it is active and time is not frozen.</summary>
    protected virtual void StepWhileActive() { }

    /// <summary>Durations are held against cooldowns when the tables are read, since a game mode may shorten these.</summary>
    protected abstract bool IsDataValid();

    protected bool HasAllLevels<TLevel>(List<TLevel> levels) =>
        levels.Count == SpecialAbilityLevelCount && Settings.GeneralLevels.Count == SpecialAbilityLevelCount;

    protected virtual void SetupListeners()
    {
        ListenToOwn(Match.OnSpecialAbilityStart, OnSpecialAbilityStart);
        ListenToOwn(Match.OnSpecialAbilityAction, OnSpecialAbilityAction);
        ListenToOwn(Match.OnSpecialAbilityFinish, OnSpecialAbilityFinish);
        Listen(Manager.OnInterrupted, OnInterrupted);
        Listen(Match.OnEnergyEmptied, OnEnergyEmptied);
        Listen(Match.OnJailed, OnJailed);
        Listen(Match.OnSeduced, OnSeduced);
        Listen(Match.OnEgged, OnEgged);
        Listen(Match.StateManager.State(StatePaths.InPlay).OnExitState, OnOutPlay);
        Listen(Match.StateManager.State(StatePaths.PostMatch).OnEnterState, OnMatchComplete);
        Listen(Match.OnPlayerSpecialAbilityParticleEffectRequest, OnPlayerSpecialAbilityParticleEffectRequest);
    }

    protected virtual void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        if (started) Log.Error("Special ability effect is currently started and it shouldn't be!");
        started = true;
        SetHandsBusy(true);
    }

    protected virtual void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        if (Active) Log.Error("Special ability effect is currently Active and it shouldn't be!");
        Elapsed = 0;
        ShowActiveLooks();
        SetActive(true);

        // Not from the first step on: a check that the freeze has held up lands before that.
        if (MakesImmuneToChecks) Player.immuneToChecks = true;
    }

    /// <summary>Also comes when he leaves the ability early, so perhaps after the effect has ended.</summary>
    protected virtual void OnSpecialAbilityFinish(SpecialAbilityFinishInfo info)
    {
        Player.Motion.SetAnimationState(AnimationState.Skate);
        SetHandsBusy(false);
    }

    /// <summary>For who puts his stick away: from the start until the finish, or until the start is undone.</summary>
    protected virtual void SetHandsBusy(bool busy) { }

    // These four are told of every player.
    protected virtual void OnEnergyEmptied(Player player, Player? source) { }
    protected virtual void OnJailed(Player player) { }
    protected virtual void OnSeduced(Player player) { }
    protected virtual void OnEgged(Player player) { }

    protected virtual void OnOutPlay()
    {
        if (!started) return;
        if (Active) EndEffect();
        else UndoOnSpecialAbilityStart();
    }

    protected virtual void OnMatchComplete() { }

    /// <summary>False when nothing has changed.</summary>
    protected virtual bool SetActive(bool value)
    {
        if (value == Active) return false;
        Active = value;
        Manager.OnEffectActiveStateChange.Raise(Player, value);
        ActiveStateChange?.Raise(Player, value);
        return true;
    }

    /// <summary>Takes back what the start and the action did.</summary>
    protected virtual void EndEffect()
    {
        HideActiveLooks();
        started = false;
        SetActive(false);
        if (MakesImmuneToChecks) Player.immuneToChecks = false;
    }

    /// <summary>Takes back what the start did, when no action has followed.</summary>
    protected virtual void UndoOnSpecialAbilityStart()
    {
        Log.Info($"UndoOnSpecialAbilityStart code called for player: {Player.FullName}");
        started = false;
        Player.immuneToChecks = false;
        SetHandsBusy(false);
    }

    void OnInterrupted(Player player)
    {
        if (player == Player && started && !Active) UndoOnSpecialAbilityStart();
    }

    void ListenToOwn<TInfo>(Event<TInfo> moment, Action<TInfo> handler) where TInfo : SpecialAbilityStartInfo =>
        Listen(moment, info =>
        {
            if (info.Player == Player) handler(info);
        });
}
