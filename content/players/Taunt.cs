namespace Blueline.Content;

/// <summary>
/// The skaters' taunts: six for club players, and one for each of the cast. All goalies share one of their own.
/// </summary>
enum Taunt
{
    CallOut, Muscles, Helicopter, Louder, Bow, Golf,
    Viking, Roman, Ninja, Pirate, Boxer, Gunner, Caveman, RacingDriver, Medic, Sheriff, Knight, Dancer, Smith,
    Magician, Painter, Yeti, Admiral, Gangster, Rabbit, Hypnotist, Bull, Rocketeer, Tycoon, Inventor, Astronaut, Superhero,
}
