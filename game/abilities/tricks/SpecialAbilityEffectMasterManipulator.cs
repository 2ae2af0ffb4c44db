namespace ZazovaZido;

/// <summary>Makes an opponent pass to its user, and then holds him in her spell.</summary>
public sealed class SpecialAbilityEffectMasterManipulator : SpecialAbilityEffectTargetPlayer
{
    const float RangeBuffer = 1.05f;

    bool targetPlayerSetToSeduced, holdsTarget;
    SceneObject? seducedParticles;

    public ArcadeSpecialAbilityMasterManipulator ArcadeSpecialAbility => (ArcadeSpecialAbilityMasterManipulator)Settings;

    public override bool IsPossibleDueToSpecificAbilityCriteria =>
        base.IsPossibleDueToSpecificAbilityCriteria
        && IsDistanceInRange(Vector2.Distance(Player.RinkPosition, Match.Puck.RinkPosition), Level.Range, RangeBuffer);

    protected override Event<Player, bool> ActiveStateChange => Manager.OnMasterManipulatorActiveStateChange;

    ArcadeSpecialAbilityLevelMasterManipulator Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void SetHandsBusy(bool busy) => SetStickEnabled(!busy);

    protected override void Started()
    {
        base.Started();
        seducedParticles = CreateHidden(ArcadeSpecialAbility.TargetPlayerSeducedParticlesPrefab, Match.Owner);
    }

    protected override void SetupListeners()
    {
        base.SetupListeners();
        Listen(Player.Motion.onSpecialUnfreezeEvent, (_, _) => OnSpecialUnfreezeEvent());
    }

    protected override void OnSpecialAbilityStart(SpecialAbilityStartInfo info)
    {
        base.OnSpecialAbilityStart(info);
        targetPlayerSetToSeduced = false;
    }

    protected override void StepWhileActive()
    {
        if (TargetPlayer is not { } target || Elapsed >= Level.DisableDuration) EndEffect();
        else if (!targetPlayerSetToSeduced && Match.Puck.PossessionPlayer != target) Seduce(target);
        else if (holdsTarget && !target.stateManager.SpecialAbilityAffectedInProgress) Release(target);
    }

    protected override void EndEffect()
    {
        if (holdsTarget && TargetPlayer is { } target) Release(target);
        base.EndEffect();
    }

    static void SetPossession(Team team, bool hasPuck)
    {
        foreach (var player in team.ActiveRinkPlayers)
        {
            player.stateManager.SetOwnTeamPossession(hasPuck);
            player.stateManager.SetOpposingTeamPossession(!hasPuck);
        }
    }

    void OnSpecialUnfreezeEvent()
    {
        if (Active && TargetPlayer is { } target && Match.Puck.PossessionPlayer == target)
            ForceTargetPlayerToPassToThisPlayer(target);
    }

    void ForceTargetPlayerToPassToThisPlayer(Player target)
    {
        SetPossession(Player.team, true);
        SetPossession(target.team, false);
        target.stateManager.ForcePass(Player, intensity: 1);
    }

    void Seduce(Player target)
    {
        targetPlayerSetToSeduced = true;
        holdsTarget = true;
        target.stateManager.StartSpecialAbilityAffectedSeduced();
        seducedParticles?.Position = target.RinkPosition.RinkToWorldVector(target.specialAbility?.HeadTransform?.Position.Y ?? 0);
        seducedParticles?.SetActive(true);
    }

    // A check wakes him early; what holds him after that is not hers to end.
    void Release(Player target)
    {
        holdsTarget = false;
        target.stateManager.FinishSpecialAbilityAffected();
        seducedParticles?.SetActive(false);
    }
}
