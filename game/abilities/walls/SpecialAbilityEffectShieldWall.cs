namespace ZazovaZido;

/// <summary>Drops the shields where they are needed, and lets them stand for their time.</summary>
public sealed class SpecialAbilityEffectShieldWall : SpecialAbilityEffect
{
    const string ShieldBone = "bruiser_viking_male_shield_Bone";

    Wall wall = null!, wallGoal = null!;
    Wall? activeWall;

    public ArcadeSpecialAbilityShieldWall ArcadeSpecialAbility => (ArcadeSpecialAbilityShieldWall)Settings;

    protected override Event<Player, bool>? ActiveStateChange => null;

    CarriedWeapon Shield => field ??= new(this, ShieldBone);
    ArcadeSpecialAbilityLevelShieldWall Level => ArcadeSpecialAbility.SpecificLevels[SpecialAbilityLevel];

    protected override bool IsDataValid() => HasAllLevels(ArcadeSpecialAbility.SpecificLevels);

    protected override void SetHandsBusy(bool busy) => Shield.SetDrawn(busy);

    protected override void Started()
    {
        base.Started();
        var settings = ArcadeSpecialAbility;
        wall = CreateProp<Wall>(settings.WallPrefab);
        wall.Setup(Player, Level.EffectDamage, settings.ZPositionFirst, settings.ZPositionSecond, settings.UseZPositionSecond);
        wallGoal = CreateProp<WallShieldGoal>(settings.WallGoalPrefab);
        wallGoal.Setup(Player, Level.EffectDamage, 0, 0, false);
    }

    protected override void OnSpecialAbilityAction(SpecialAbilityActionInfo info)
    {
        base.OnSpecialAbilityAction(info);
        bool puckIsDeepInOwnEnd = Match.Puck.Position.Z * Player.team.teamAI.TeamHeading.Y < -ArcadeSpecialAbility.ZPositionFirst;
        activeWall = puckIsDeepInOwnEnd ? wallGoal : wall;
        activeWall.SetPosition();
        EnableRinkUberShaderObject(activeWall);
    }

    protected override void StepWhileActive()
    {
        if (!FadingOut && Elapsed >= Level.EffectDuration) EndEffect();
    }

    protected override void EndEffect()
    {
        base.EndEffect();
        DisableRinkUberShaderObjectWithFadeOut(activeWall!, 0);
    }

    protected override void EnableCastingParticles()
    {
        base.EnableCastingParticles();
        CastingParticles?.Position = Shield.Grip with { Y = 0 };
    }
}
