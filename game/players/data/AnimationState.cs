/*
 * Numbers each action, and the order matters: PlayerStateStealPuckAndPossession takes any value
 * above FaceoffReady for a busy stick, so the place of a new member decides whether a player can
 * catch the puck during it.
 */
namespace ZazovaZido;

/// <summary>What a player's body is doing; the value of his figure's parameter "State".</summary>
public enum AnimationState
{
    Skate, Stop, Turn180,
    Pass, WristShot, SlapShot, SlapShotRelease, Clearance,
    Faceoff, PokeCheck, BodyCheck,
    /// <summary>
    /// The two Lose states, 13 and 14, lie below that limit, so the catching test has to name them.
    /// </summary>
    PokeCheckedKeep, BodyCheckedKeep, PokeCheckedLose, BodyCheckedLose,
    Crouch = 15, Butterfly, GoalieSave, GoalieHoldToChest, GoalieSmotherPuck,
    FaceoffReady = 20, Celebrate, EndGameCelebrate, SlapShotCancel, GoalieWarmUp, MenuSpotAnims,
    Taunt = 100,
    ChainChecked = 124, SmashChecked,

    RollOutTheLongNines = 126, Howitzer, HealingWave, TerrifyingRoar,
    ShieldWall = 130, RocketSkates, ShinobiSkills, MightyShout, TisButAFleshWound,
    JailTime = 135, PrettyPollyStrikesAgain, SuperPowerShot, AlaShazam, TheBigHit,
    ThreeSixtySpinDodge = 140, RaiseTheChain, AReallyBigStick, RainbowShot, MasterManipulator,
    RichesBeyondCompare = 145, MyLittleFriend, BackToTheFaceOff, HappyEaster, ToInfinity,
    FestivalFireworks = 150, BulldozerCharge,

    Jailed = 200, ThreeSixtySpinDodgeAway, Seduced, Egged,
}
