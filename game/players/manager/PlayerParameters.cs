/*
 * Names the parameters through which code steers the behaviour graph; the state managers turn them
 * into hashes and set or fire them by those. A changed text must change in the graph too, as the
 * compiler cannot notice a mismatch. Values hold until they are set again, while a trigger waits
 * until the graph takes it or it is reset.
 */
namespace ZazovaZido;

/// <summary>What the <see cref="PlayerStateManager"/> tells a player's behaviour graph, which declares the same names.</summary>
public static class PlayerParameters
{
    // Values
    public const string HumanControl = "HumanControl";
    public const string HasPossession = "HasPossession";
    public const string TeamHasPossession = "TeamHasPossession";
    public const string OpposingTeamHasPossession = "OpposingTeamHasPossession";
    public const string Chaser = "Chaser";
    public const string Shootout = "Shootout";
    public const string HasEnteredShootout = "HasEnteredShootout";
    public const string ActionBlocked = "ActionBlocked";
    public const string MovementMode = "MovementMode";
    public const string PokeCheckChase = "PokeCheckChase";
    public const string BodyCheckChase = "BodyCheckChase";
    public const string SmashChecked = "SmashChecked";
    public const string SmashCheckedAnimationsPlaying = "SmashCheckedAnimationsPlaying";
    /// <summary>
    /// Set when an ability is begun and cleared when it is finished or withdrawn. Goalies do not
    /// read it: their manager reports false whatever the graph holds.
    /// </summary>
    public const string SpecialAbilityInProgress = "SpecialAbilityInProgress";
    /// <summary>
    /// Raised together with one of the three Affected triggers below, which says what has befallen
    /// the player; this flag says only that it still lasts.
    /// </summary>
    public const string SpecialAbilityAffectedInProgress = "SpecialAbilityAffectedInProgress";
    public const string SpeedMultiplier = "SpeedMultiplier";

    // Triggers
    public const string Idle = "Idle";
    public const string GoToSetup = "GoToSetup";
    public const string WarpToSetup = "WarpToSetup";
    public const string GoToBench = "GoToBench";
    public const string StopGoToBench = "StopGoToBench";
    public const string WarpToBench = "WarpToBench";
    public const string GoToGate = "GoToGate";
    public const string DumbCoast = "DumbCoast";
    /// <summary>
    /// Also ends a goalie's save, whether or not the finished save is announced to the match.
    /// </summary>
    public const string Ready = "Ready";
    public const string Faceoff = "Faceoff";
    public const string FaceoffReady = "FaceoffReady";
    public const string PrepareReceivePass = "PrepareReceivePass";
    public const string PrepareReceiveOneTimerShot = "PrepareReceiveOneTimerShot";
    public const string TriggerOneTimerShot = "TriggerOneTimerShot";
    public const string PokeCheck = "PokeCheck";
    public const string BodyCheck = "BodyCheck";
    public const string BodyCheckBounce = "BodyCheckBounce";
    public const string Depossess = "Depossess";
    public const string Pass = "Pass";
    public const string WristShot = "WristShot";
    public const string SlapShot = "SlapShot";
    public const string SlapShotRelease = "SlapShotRelease";
    public const string SlapShotCancel = "SlapShotCancel";
    public const string FloatClearance = "FloatClearance";
    public const string HardClearance = "HardClearance";
    public const string Celebrate = "Celebrate";
    public const string GameCelebrate = "GameCelebrate";
    public const string JoinCelebration = "JoinCelebration";
    public const string Deject = "Deject";
    public const string PathMovement = "PathMovement";
    public const string CircleMovement = "CircleMovement";
    /// <summary>
    /// Fired only after the player's own waiting ability request has been withdrawn, as are the
    /// next two.
    /// </summary>
    public const string SpecialAbilityAffectedJailed = "SpecialAbilityAffectedJailed";
    public const string SpecialAbilityAffectedSeduced = "SpecialAbilityAffectedSeduced";
    public const string SpecialAbilityAffectedEgged = "SpecialAbilityAffectedEgged";
    /// <summary>
    /// Is not fired while the player is frozen.
    /// </summary>
    public const string SpecialAbilityThreeSixtySpinDodgeAway = "SpecialAbilityThreeSixtySpinDodgeAway";
    public const string SpecialAbilityTheBigHitBodyCheck = "SpecialAbilityTheBigHitBodyCheck";

    // Of goalies alone
    public const string Save = "Save";
    /// <summary>
    /// A flag, unlike Save, which is a trigger: it stays up until the hold is ended or the goalie's
    /// actions are reset.
    /// </summary>
    public const string HoldToChest = "HoldToChest";
    /// <summary>
    /// A flag like HoldToChest, with its own start and end.
    /// </summary>
    public const string Smother = "Smother";
}
