using static ZazovaZido.RinkConstants;

namespace ZazovaZido;

/// <summary>Drives the carrier at the red rag, bowls over whomever he touches, and fires the puck into an open net.</summary>
public sealed class SpecialAbilityEffectBulldozerCharge : SpecialAbilityEffectRunTowardsTargetPosition
{
    const float FullSpeedScale = 9, GreatestSpeedReduction = 8;
    const float ArrivalDistance = 1.5f, RagLeavesDistance = 10;
    const float ShotSpeed = 20, ShotDepth = 0.3f;

    /// <summary>From 0 to 1, over the way to the goal in half rinks.</summary>
    public required Curve ReduceSpeedNearGoalCurve;

    readonly List<ParticleSystem> headSteamParticles = [];
    readonly List<Player> validBodyCheckTargets = [];

    public ArcadeSpecialAbilityBulldozerCharge ArcadeSpecialAbility => (ArcadeSpecialAbilityBulldozerCharge)Settings;
    public override bool IsPossibleDueToSpecificAbilityCriteria => true;
    public RedRag RedRag => field ??= CreateProp<RedRag>(ArcadeSpecialAbility.RedRagPrefab);

    protected override Event<Player, bool> ActiveStateChange => Manager.OnBulldozerChargeEffectActiveStateChange;
    protected override bool MakesImmuneToChecks => true;
    protected override AvoidanceOption AvoidanceOption => AvoidanceOption.GoalNet;

    protected override float SpeedScale => MathF.Abs(Player.RinkPosition.Y) >= kGoalLineOffset
        ? FullSpeedScale
        : FullSpeedScale - GreatestSpeedReduction * ReduceSpeedNearGoalCurve.Evaluate(Maths.Clamp01(WayLeft / kHalfRinkLength));

    /// <summary>He tramples with a share of his power, but nothing weakens him.</summary>
    protected override float BodyCheckPowerMultiplier => 1;

    float TramplingPower => Player.arcadeAttributes.ScaledBodyCheckPower
        * ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel].BodyCheckPowerMultiplier;

    float WayLeft => VectorToTargetPosition.Length();
    Player? Goalie => Player.team.OpposingTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra);
    bool GoalIsOpen => Goalie is not { } goalie || MathF.Abs(goalie.RinkPosition.X) > kGoalSize.X / 2;

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void Created()
    {
        base.Created();
        if (ArcadeSpecialAbility.HeadSteamParticlesPrefab.GetValue() is not { } steam) return;
        foreach (float pitch in (ReadOnlySpan<float>)[0, 180])
        {
            var jet = steam.Copy(Player.Owner.Child(PlayerBones.Head)).Turned(pitch, 0, 0);
            headSteamParticles.AddRange(jet.AllBelow<ParticleSystem>());
            PropRecorder.Follow(jet, Match);
        }
        SetSteaming(Player, false);
    }

    protected override void Started()
    {
        base.Started();
        RedRag.Initialise(Match, Player);
    }

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Match.OnTaunt, player => SetSteaming(player, true));
        Listen(Match.OnTauntFinish, player => SetSteaming(player, false));
    }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        base.OnSpecialAbilityStart(info);
        validBodyCheckTargets.Clear();
        validBodyCheckTargets.AddRange(Player.team.OpposingTeam.ActiveRinkPlayers);
        TargetPosition = new(0, Player.team.forwardZValue * kGoalLineOffset);
        RedRag.TargetRinkPosition = TargetPosition;
        EnableRinkUberShaderObject(RedRag);
        SetSteaming(Player, true);
        SetStickEnabled(false);
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        SetSteaming(Player, false);
    }

    protected override void StepWhileActive()
    {
        if (Match.PossessionPlayer != Player)
        {
            ForceStop();
            return;
        }
        Goalie?.stateManager.IgnoreBodyColliderPuckCollisions(true);
        var inRange = Player.stateManager.playersInBodyCheckRange;
        for (int i = 0; i < inRange.Count; i++)
            if (validBodyCheckTargets.Remove(inRange[i])) BowlOver(inRange[i]);

        if (WayLeft < ArrivalDistance && GoalIsOpen)
        {
            SendPuckIntoGoal();
            ForceStop();
            return;
        }
        if (WayLeft < RagLeavesDistance && !FadingOut && RedRag.Owner.ActiveSelf) WhiskRagAway();
        base.StepWhileActive();
    }

    protected override void EndEffect()
    {
        base.EndEffect();
        Goalie?.stateManager.IgnoreBodyColliderPuckCollisions(false);
        RedRag.Owner.SetActive(false);
        SetSteaming(Player, false);
        SetStickEnabled(true);
    }

    protected override void UndoOnSpecialAbilityStart()
    {
        base.UndoOnSpecialAbilityStart();
        DisableRinkUberShaderObjectWithFadeOut(RedRag, delay: 0);
        SetSteaming(Player, false);
        SetStickEnabled(true);
    }

    void BowlOver(Player victim)
    {
        if (victim.specialAbility is { TheBigHitEffectActive: true }) Match.OnRunTowardsTargetPositionRemoteAbort.Raise(victim);
        victim.energy.TakeDamage(TramplingPower, Player);
        if (victim.IsGoalieOrExtra && victim.Energy <= 0) victim.stateManager.StartSmashChecked(Player);
        if (victim.IsOutfield && victim.Energy > 0) victim.stateManager.Stagger();
        EnableCastingParticles();
    }

    void SendPuckIntoGoal()
    {
        var puck = Match.Puck;

        // Told while he still has the puck, or nobody would know whose shot it was.
        puck.OnShot.Raise(null);
        Match.PuckGoesLoose();
        var inNet = TargetPosition + new Vector2(0, Player.team.forwardZValue * ShotDepth);
        puck.SetVelocity(((inNet - puck.RinkPosition).Normalized() * ShotSpeed).RinkToWorldVector());
        puck.Shot.SetUnstoppable(true, Player, fromSpecialAbilityShot: true);
    }

    void WhiskRagAway()
    {
        DisableRinkUberShaderObjectWithFadeOut(RedRag, delay: 0);
        RedRag.Run(RedRag.Ascend());
    }

    void SetSteaming(Player player, bool steaming)
    {
        if (player != Player) return;
        foreach (var steam in headSteamParticles)
        {
            if (steaming) steam.Play();
            else steam.Stop();
        }
    }
}
