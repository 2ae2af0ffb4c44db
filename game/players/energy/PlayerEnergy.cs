namespace ZazovaZido;

/// <summary>A player's hit points: checks and shots take them, time gives them back, and without any he is knocked out.</summary>
public class PlayerEnergy : Component
{
    /// <summary>Seconds from empty to full.</summary>
    public float RegenTime = 30;
    public float FaceOffConditionGain = 0.15f;

    /// <summary>Seconds after a hit by a puck in which he neither recovers nor is hurt by it again.</summary>
    public float EnergyCooldownDuration = 0.4f;
    public float KnockedOutGetUpPercentGeneral = 0.2f, KnockedOutGetUpPercentPuckShot = 0.2f;
    public float WristShotPowerScale = 0.8f, SlapShotUnstoppablePowerScale = 2;
    public MinMaxRangeFloat SlapShotPowerScaleRange = new(1, 1.3f);

    /// <summary>From the distance of a shot (0 to 1) to a point in <see cref="DistanceEffectRange"/>.</summary>
    public Curve DistanceDamageCurve = new();
    public MinMaxRangeFloat DistanceEffectRange = new(0.5f, 1);
    public DazedStars? DazedStarsEffect;

    float cooldown;

    public float Energy { get; private set; }

    /// <summary>The fraction that a knocked-out player must exceed to stand up; whatever hurts him sets it.</summary>
    public float KnockedOutGetUpPercent { get; set; }
    public float ScaledHP => Player.arcadeAttributes.ScaledHP;
    public float BaseHP => Player.playerData.HP;
    public float EnergyNormalisedToScaledHP => Maths.InverseLerp(0, ScaledHP, Energy);
    public float EnergyNormalisedToBaseHP => Maths.InverseLerp(0, BaseHP, Energy);
    public virtual float EnergyIncreasePerSecond => ScaledHP / RegenTime;

    protected Player Player { get; private set; } = null!;
    protected Match? Match { get; private set; }

    public void AddEnergy(float amount, Player? source, bool fromRegen) => SetEnergy(Energy + amount, source, fromRegen);
    public void RescaleEnergyAfterHPScaleChange(float fraction) => SetEnergy(ScaledHP * fraction, null, true);

    /// <summary>A loss after which, if it knocks him out, he gets up at the usual share of his energy.</summary>
    public void TakeDamage(float amount, Player? source) =>
        SubtractEnergy(amount, KnockedOutGetUpPercentGeneral, source, fromRegen: false);

    public void SubtractEnergy(float amount, float getUpPercent, Player? source, bool fromRegen)
    {
        KnockedOutGetUpPercent = getUpPercent;
        SetEnergy(Energy - amount, source, fromRegen);
    }

    public void SetEnergy(float value, Player? source, bool fromRegen)
    {
        float old = Energy, full = ScaledHP;
        Energy = Maths.Clamp(value, 0, full);
        if (!fromRegen && (Energy != old || Energy == full)) Match?.OnEnergyChangedNotFromRegen.Raise(Player);
        if (value <= 0 && old > 0)
        {
            Match?.OnEnergyEmptied.Raise(Player, source);
            DazedStarsEffect?.Show();
        }
        if (Player.stateManager.KnockedOut && EnergyNormalisedToScaledHP > KnockedOutGetUpPercent) StandUp();
    }

    public void ProcessPuckShotDamage()
    {
        if (cooldown > 0 || Match?.Puck is not { Shot.InProgress: true } puck || IsOutOfHarmsWay) return;
        cooldown = EnergyCooldownDuration;
        ProcessPuckShotTommyGunDamage(puck);
    }

    /// <summary>The pucks of a burst hurt one after another, with no cooldown between them.</summary>
    public void ProcessPuckShotTommyGunDamage(Puck puck)
    {
        SubtractEnergy(GetPuckShotDamage(puck), KnockedOutGetUpPercentPuckShot, puck.Shot.ShootingPlayer, false);
        Match?.OnHitByPuckShot.Raise(Player, Energy <= 0);
    }

    /// <summary>Who is knocked out by a zone stays down until the next faceoff.</summary>
    public void ProcessDamageZoneDamage(DamageZone zone)
    {
        cooldown = EnergyCooldownDuration;
        SubtractEnergy(zone.DamageAmount, 1, null, false);
        Match?.OnHitByDamageZone.Raise(Player, Energy <= 0);
    }

    public float GetPuckShotDamage(Puck puck) =>
        (puck.Shot.ShootingPlayer?.arcadeAttributes.ScaledShotPower ?? 0) * GetShotTypePowerScale(puck)
        * DistanceEffectRange.Lerp(DistanceDamageCurve.Evaluate(GetNormalisedShotDistance(puck)));

    public float GetShotDistance(Puck puck) => Vector2.Distance(Player.RinkPosition, puck.Shot.ShotStartRinkPosition);
    public float GetNormalisedShotDistance(Puck puck) => Maths.Clamp01(GetShotDistance(puck) / RinkConstants.MaximumShotDistance);

    public float GetShotTypePowerScale(Puck puck)
    {
        switch (puck.Shot.ShotType)
        {
            case PuckShot.ShotTypes.Wrist: return WristShotPowerScale;
            case PuckShot.ShotTypes.Slap: return SlapShotPowerScaleRange.Lerp(puck.Shot.SlapShotHeldDurationNormalised);
            case PuckShot.ShotTypes.Charged: return SlapShotUnstoppablePowerScale;
            case PuckShot.ShotTypes.Special: return puck.Shot.SpecialPowerMultiplier;
            default:
                Log.Error("Shouldn't get here!");
                return 1;
        }
    }

    protected override void Created() => Player = Owner.Above<Player>()!;

    protected override void Started()
    {
        Energy = ScaledHP;
        Run(ListenOnceInMatch());
    }

    protected override void Step()
    {
        if (cooldown > 0) cooldown = MathF.Max(cooldown - Time.Delta, 0);
        else if (Player.specialAbility is not { MightyShoutEffectActive: true })
            AddEnergy(EnergyIncreasePerSecond * Time.Delta, null, true);
    }

    protected virtual void RegisterListeners(Match match)
    {
        Listen(match.OnBodyCheckHitInRange, OnBodyCheckHitInRange);
        Listen(match.StateManager.StateMachine[StatePaths.Faceoff]!.OnEnterState, OnFaceoff);
    }

    /// <summary>May overshoot; the next recovery brings the energy back to the maximum.</summary>
    protected virtual void OnFaceoff() => Energy += FaceOffConditionGain * ScaledHP;

    bool IsOutOfHarmsWay => Player.IsOutfield && Player.immuneToChecks
        && Player.playerData.SpecialAbility is ArcadeSpecialAbilityPrettyPollyStrikesAgain
            or ArcadeSpecialAbilityBackToTheFaceOff;

    IEnumerator<Wait> ListenOnceInMatch()
    {
        while (!Player.HasTeam || Player.Match is null) yield return Wait.NextFrame;
        Match = Player.Match;
        RegisterListeners(Match);
    }

    void OnBodyCheckHitInRange(Player checker, Player checkee)
    {
        if (checkee != Player) return;
        if (Player.immuneToChecks)
        {
            Match?.OnPlayerAvoidEnergyLossFromBodyCheck.Raise(Player);
            return;
        }
        float damage = checker.arcadeAttributes.ScaledBodyCheckPower;
        TakeDamage(damage, checker);
        if (Player is { IsOutfield: true, specialAbility.TisButAFleshWoundEffectActive: true })
            checker.energy.SubtractEnergy(damage, KnockedOutGetUpPercentGeneral, Player, false);
    }

    void StandUp()
    {
        Player.stateManager.KnockedOut = false;
        Player.stateManager.SmashChecked = false;
        Match?.OnPlayerStandUpDueToRegen.Raise(Player);
    }
}
