/*
 * Gives each match its own set of signals, through which the code that causes something and the
 * code that reacts to it need not know each other. Nothing is raised here. The match itself
 * listens to the requests to pause, resume and exit and to the start and end of the shootout
 * minigame. Since the fields are filled at construction, listeners can subscribe before the match
 * has started.
 */
namespace ZazovaZido;

// What happens in a match. Of two players the first acts and the second suffers, unless a note says otherwise.
public sealed partial class Match
{
    /// <summary>
    /// These ask for something instead of reporting it. Pause and resume are answered from Created
    /// on, but exit only once Started has run, so an earlier exit request finds no listener in the
    /// match.
    /// </summary>
    public readonly Event OnPauseRequest = new(), OnResumeRequest = new(), OnExitRequest = new();
    /// <summary>
    /// In a shared declaration each name needs its own new(); one left without it would stay null
    /// and fail at the first subscription.
    /// </summary>
    public readonly Event OnTutorialComplete = new(), OnStopPlay = new(), OnClearMessages = new();
    public readonly Event<RinkConstants.RinkFaceoffLocation> OnFaceoffLocationSet = new();

    /// <summary>The goalie and the puck's rink velocity.</summary>
    public readonly Event<Player, Vector2> OnShotSaved = new();
    public readonly Event<Player> OnGoalieFinishSave = new();

    public readonly Event<Player> OnBodyCheckStarted = new(), OnPokeCheckStarted = new();
    public readonly Event<Player, Player> OnBodyCheckHitInRange = new(), OnBodyCheckSucceeded = new();
    /// <summary>
    /// The second player may be null here, unlike in the body check's events, so a listener must
    /// cope with a poke check that names no victim.
    /// </summary>
    public readonly Event<Player, Player?> OnPokeCheckHitInRange = new(), OnPokeCheckSucceeded = new();
    /// <summary>
    /// Both kinds of check hand over the same type, so a handler shared by the two cannot tell from
    /// the type which check has failed.
    /// </summary>
    public readonly Event<CheckFailedInfo> OnBodyCheckFailed = new(), OnPokeCheckFailed = new();
    public readonly Event<Player> OnPlayerAvoidEnergyLossFromBodyCheck = new(), OnPlayerAvoidPokeCheckFromImmuneToChecks = new();

    public readonly Event<Player> OnSlapShotStateEnter = new(), OnSlapShotReleaseStateEnter = new();

    /// <summary>The shooter and his charge from 0 to 1.</summary>
    public readonly Event<Player, float> OnSlapShotStateUpdate = new(), OnSlapShotStateExit = new();
    public readonly Event<Player> OnWristShotStateExit = new(), OnPlayerShotHitEventStart = new();

    /// <summary>The emptied player, and who did it.</summary>
    public readonly Event<Player, Player?> OnEnergyEmptied = new();

    /// <summary>The player, and whether his energy is gone now.</summary>
    public readonly Event<Player, bool> OnHitByPuckShot = new(), OnHitByDamageZone = new();
    public readonly Event<Player> OnEnergyChangedNotFromRegen = new(), OnSmashChecked = new(), OnPlayerStandUpDueToRegen = new();
    public readonly Event<Player> OnGlassShattered = new(), OnTaunt = new(), OnTauntFinish = new();

    public readonly Event<SpecialAbilityStartInfo> OnSpecialAbilityStart = new();
    public readonly Event<SpecialAbilityActionInfo> OnSpecialAbilityAction = new();
    public readonly Event<SpecialAbilityFinishInfo> OnSpecialAbilityFinish = new();
    public readonly Event<SpecialAbilityShotInfo> OnSpecialAbilityShot = new();
    public readonly Event<Player> OnSpecialCooldownStart = new(), OnSpecialCooldownFinish = new();
    public readonly Event<Player, int> OnPlayerSpecialAbilityAudioClipRequest = new();
    public readonly Event<Player, string> OnPlayerSpecialAbilityParticleEffectRequest = new();

    public readonly Event<Player> OnJailed = new(), OnSeduced = new(), OnEgged = new();
    public readonly Event<Player> OnShieldWallCollision = new(), OnRunTowardsTargetPositionRemoteAbort = new();
    public readonly Event<Player, WallChain> OnChainWallCollision = new();
    public readonly Event<Player, HeapOfCoins> OnHeapOfCoinsCollision = new();
    /// <summary>
    /// These carry no data: a listener that needs the player or the place has to get it elsewhere.
    /// </summary>
    public readonly Event OnDamageZoneTrigger = new(), OnJailCellLanded = new(), OnEasterEggLanded = new(), OnWallLanded = new();
    public readonly Event OnRocketSkatesStarted = new(), OnMightyShoutStarted = new();
    public readonly Event OnTerrifyingRoarStarted = new(), OnToInfinityExplosionStarted = new();
    /// <summary>
    /// The puck comes first and the player second, so the rule of who acts and who suffers does not
    /// apply to this pair.
    /// </summary>
    public readonly Event<Puck, Player> OnPuckTommyGunFired = new(), OnTommyGunPuckCreated = new();
    public readonly Event<Player> OnTommyGunFinalPuckShot = new();

    /// <summary>The point of the goal's mouth that is aimed at, if any.</summary>
    public readonly Event<Vector2?> OnShootoutMinigameStart = new();
    /// <summary>
    /// The end has to follow each start: the match sets its minigame timescale to 0 at the start
    /// and takes it off at the end, so a start left alone keeps the game frozen until the match
    /// quits or is destroyed.
    /// </summary>
    public readonly Event OnShootoutMinigameShowPuck = new(), OnShootoutMinigameEnd = new();
    public readonly Event<bool> OnShootoutMinigameResult = new();
}
