namespace ZazovaZido;

/// <summary>
/// The knobs that make a team easier or harder to play against. Percentages run from 0 to 100, times are seconds.
/// </summary>
public class TeamDifficultySettings
{
    public string Name = "";

    /// <summary>
    /// Multiplies every attribute of the team's players. On a ladder it has lowered or raised them a little before, so it counts
    /// for more there: 0.7 leaves about 0.63.
    /// </summary>
    public float statScale = 1;

    /// <summary>A pass finds a receiver within this many degrees of its aim.</summary>
    public float passAimAngleErrorMargin = 20;
    public float passOpportunityIgnorePercentage;
    public float passInterceptFailPercentage;
    public float shotErrorRangeScale = 1;

    /// <summary>The same for a shootout, where the taker aims in peace.</summary>
    public float shootoutErrorRangeScale = 1;
    public float durationBetweenSlapShotActivations = 5;
    public bool canSlapShot = true;

    public float defenceAggressionAdjustment;
    public float goalieSavePercentageAdjustment;
    public float defenseCoverDistanceAdjustment;

    public float chaserImmediateReactionTimeMinimum;
    public float chaserImmediateReactionTimeMaximum;

    /// <summary>For so long a chaser is only replaced by somebody closer by the distance threshold.</summary>
    public float newChaserTimeout = 2;
    public float newChaserDistanceThreshold = 4;
    public float newChaserLoosePuckTimeout = 2;
    public float newChaserDistanceLoosePuckThreshold = 4;

    /// <summary>How often a poke check against this team's carrier fails anyway.</summary>
    public float pokeCheckFailPercentage;

    /// <summary>The chance of going for a check is one less its threshold: higher values make a gentler team.</summary>
    public float checkThresholdBaseValue;
    public float bodyCheckAggressionAdjustment;
    public float pokeCheckAggressionAdjustment;

    // A carrier is left alone until the minimums have passed, and checked at once after a maximum. A maximum of 0 or less is off.
    public float checkGracePeriodTeamMinimum;
    public float checkGracePeriodTeamMaximum = -1;
    public float checkGracePeriodPlayerMinimum;
    public float checkGracePeriodPlayerMaximum = -1;
    public float checkGracePeriodStationaryPlayerMaximum = -1;

    public float penaltyKillQuickBreakVersusClearRatio = 1;
    public float faceoffMinigameWinningTapDuration = 0.2f;
    public float shootoutMinigameSavingTapDuration = 1;

    /// <summary>The share of that by which a shot may leave more time, or less.</summary>
    public float shootoutMinigameSavingSpread;

    public float durationBetweenSpecialAbilityActivations = 5;
    public float durationInPeriodBeforeSpecialAbilityActivations = 10;
    public MinMaxRangeFloat randomDurationBeforeSpecialAbilityActivation = new(0, 1);
    public bool canSpecialAbility = true;

    public TeamDifficultySettings Copy() => (TeamDifficultySettings)MemberwiseClone();

    /// <summary>
    /// Takes the figures that decide most matches a share of the way to those of others, whose scale is a share of this one.
    /// </summary>
    public void Approach(TeamDifficultySettings other, float share)
    {
        statScale *= float.Lerp(1, other.statScale, share);
        passInterceptFailPercentage = float.Lerp(passInterceptFailPercentage, other.passInterceptFailPercentage, share);
        shotErrorRangeScale = float.Lerp(shotErrorRangeScale, other.shotErrorRangeScale, share);
        goalieSavePercentageAdjustment =
            float.Lerp(goalieSavePercentageAdjustment, other.goalieSavePercentageAdjustment, share);
        chaserImmediateReactionTimeMinimum =
            float.Lerp(chaserImmediateReactionTimeMinimum, other.chaserImmediateReactionTimeMinimum, share);
        chaserImmediateReactionTimeMaximum =
            float.Lerp(chaserImmediateReactionTimeMaximum, other.chaserImmediateReactionTimeMaximum, share);
        defenceAggressionAdjustment = float.Lerp(defenceAggressionAdjustment, other.defenceAggressionAdjustment, share);
        checkThresholdBaseValue = float.Lerp(checkThresholdBaseValue, other.checkThresholdBaseValue, share);
        checkGracePeriodTeamMinimum = float.Lerp(checkGracePeriodTeamMinimum, other.checkGracePeriodTeamMinimum, share);
        checkGracePeriodPlayerMinimum = float.Lerp(checkGracePeriodPlayerMinimum, other.checkGracePeriodPlayerMinimum, share);
    }

    public virtual void SetUpForMatch(Team team) { }
    public virtual float GetFaceoffWinningTapDuration() => faceoffMinigameWinningTapDuration;
    public virtual float GetCheckGracePeriodTeamMinimum() => checkGracePeriodTeamMinimum;
    public virtual float GetCheckGracePeriodTeamMaximum() => checkGracePeriodTeamMaximum;
    public virtual float GetCheckGracePeriodPlayerMinimum() => checkGracePeriodPlayerMinimum;
    public virtual float GetCheckGracePeriodPlayerMaximum() => checkGracePeriodPlayerMaximum;
    public virtual float GetCheckGracePeriodStationaryPlayerMaximum() => checkGracePeriodStationaryPlayerMaximum;
}
