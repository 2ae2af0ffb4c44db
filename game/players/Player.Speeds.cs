/*
 * Turns a player's attributes into speeds. Each speed method samples a range from PlayerConstants
 * with one normalised attribute and the caller's intensity, through one of three helpers: Skating
 * reads Speed, ByPassing reads Passing and ByShooting reads Shooting. The attributes come from a
 * PlayerAttributes object that Step refreshes, so the same intensity can give another speed later
 * in the match.
 */
using static ZazovaZido.PlayerConstants;

namespace ZazovaZido;

public partial class Player
{
    /// <summary>
    /// NaN marks a player who has no attributes yet: Started creates them only when it finds a
    /// team. Code that may run earlier has to test for it, because ordered comparisons with NaN are
    /// false.
    /// </summary>
    public float NormalisedSpeedAttribute => attributes?.Speed ?? float.NaN;
    public float NormalisedControlAttribute => attributes?.Control ?? float.NaN;
    public float NormalisedPassingAttribute => attributes?.Passing ?? float.NaN;
    public float NormalisedShootingAttribute => attributes?.Shooting ?? float.NaN;
    public float NormalisedSavingAttributeLow => attributes?.SavingLow ?? float.NaN;
    public float NormalisedSavingAttributeHigh => attributes?.SavingHigh ?? float.NaN;
    public float NormalisedCheckingAttribute => attributes?.Checking ?? float.NaN;
    public float NormalisedAggressionAttribute => attributes?.Aggression ?? float.NaN;
    public float NormalisedAgilityAttribute => attributes?.Agility ?? float.NaN;

    public float GetNonSprintSpeed(float intensity) => Skating(FORWARD_VELOCITY_NON_SPRINT_RANGE, intensity);
    public float GetSprintSpeed(float intensity) => Skating(FORWARD_VELOCITY_SPRINT_RANGE, intensity);
    public float GetSidestepSpeed(float intensity) => Skating(SIDESTEP_VELOCITY_RANGE, intensity);

    public float GetPassSpeed(float intensity) => ByPassing(PASS_SPEED_RANGE, intensity);
    /// <summary>
    /// Wrist shots and both clearances go by Passing, so a change of Shooting leaves them as they
    /// are.
    /// </summary>
    public float GetWristShotSpeed(float intensity) => ByPassing(WRIST_SHOT_SPEED_RANGE, intensity);
    public float GetFloatClearanceSpeed(float intensity) => ByPassing(FLOAT_CLEARANCE_SPEED_RANGE, intensity);
    public float GetHardClearanceSpeed(float intensity) => ByPassing(HARD_CLEARANCE_SPEED_RANGE, intensity);

    public float GetSlapShotSpeed(float intensity) => ByShooting(SLAP_SHOT_SPEED_RANGE, intensity);
    public float GetSnapShotSpeed(float intensity) => ByShooting(SNAP_SHOT_SPEED_RANGE, intensity);
    public float GetSpecialHowitzerShotSpeed(float intensity) => ByShooting(SPECIAL_HOWITZER_SHOT_SPEED_RANGE, intensity);
    public float GetSpecialSuperPowerShotSpeed(float intensity) => ByShooting(SPECIAL_SUPER_POWER_SHOT_SPEED_RANGE, intensity);
    public float GetSpecialRainbowShotShotSpeed(float intensity) => ByShooting(SPECIAL_RAINBOW_SHOT_SHOT_SPEED_RANGE, intensity);

    public float GetSpecialRollOutTheLongNinesShotSpeed(float intensity) =>
        ByShooting(SPECIAL_ROLL_OUT_THE_LONG_NINES_SHOT_SPEED_RANGE, intensity);

    public float GetSpecialMyLittleFriendShotSpeed(float intensity) =>
        ByShooting(SPECIAL_MY_LITTLE_FRIEND_SHOT_SPEED_RANGE, intensity);

    /// <summary>
    /// speedFactor applies to everybody, but goalies skip the scale of speedModifiers. A sampled 8
    /// with speedFactor 0.5 and CurrentScale 1.5 gives 6 for a skater and 4 for a goalie.
    /// </summary>
    float Skating(AbilityValueRange range, float intensity) =>
        range.GetSampleLerp(NormalisedSpeedAttribute, intensity) * speedFactor * (IsOutfield ? speedModifiers.CurrentScale : 1);

    float ByPassing(AbilityValueRange range, float intensity) => range.GetSampleLerp(NormalisedPassingAttribute, intensity);
    float ByShooting(AbilityValueRange range, float intensity) => range.GetSampleLerp(NormalisedShootingAttribute, intensity);
}
