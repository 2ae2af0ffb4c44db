namespace ZazovaZido;

/// <summary>
/// What a player's body is doing. It selects how he moves, and the model's graph plays the state of that number.
/// </summary>
public enum AnimationState
{
    Skate, Stop, Turn180,
    Pass, WristShot, SlapShot, SlapShotRelease, Clearance, Faceoff,
    PokeCheck, BodyCheck, PokeCheckedKeep, BodyCheckedKeep, PokeCheckedLose, BodyCheckedLose,
    Crouch, Butterfly, GoalieSave, GoalieHoldToChest, GoalieSmotherPuck,
    FaceoffReady, Celebrate, EndGameCelebrate, SlapShotCancel, GoalieWarmUp, MenuSpotAnims,

    Taunt = 100,
    ChainChecked = 124, SmashChecked,

    // The abilities, by their names. A new one goes last.
    RollOutTheLongNines = 126, Howitzer, HealingWave, TerrifyingRoar, ShieldWall, RocketSkates, ShinobiSkills, MightyShout,
    TisButAFleshWound, JailTime, PrettyPollyStrikesAgain, SuperPowerShot, AlaShazam, TheBigHit, ThreeSixtySpinDodge,
    RaiseTheChain, AReallyBigStick, RainbowShot, MasterManipulator, RichesBeyondCompare, MyLittleFriend, BackToTheFaceOff,
    HappyEaster, ToInfinity, FestivalFireworks, BulldozerCharge,

    Jailed = 200, ThreeSixtySpinDodgeAway, Seduced, Egged,
}
