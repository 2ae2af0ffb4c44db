using static ZazovaZido.AnimationState;

namespace Blueline.Bench;

/// <summary>What buttons are pressed around, too early, in time and too late.</summary>
enum ButtonMoment { PassArrives, PuckIsFetched, PuckIsLost, OpponentIsInReach }

/// <summary>A button, and what the player wants of it at such a moment.</summary>
/// <param name="Wanted">Any of these. Without one he has just lost the puck, and doesn't ask for a check.</param>
sealed record Wish(ButtonMoment Moment, string Button, Key Key, params AnimationState[] Wanted)
{
    public static readonly Wish[] All =
    [
        new(ButtonMoment.PassArrives, "PASS", Key.J, Pass),
        new(ButtonMoment.PassArrives, "SHOOT", Key.K, WristShot, SlapShot, SlapShotRelease, Clearance),
        new(ButtonMoment.PuckIsFetched, "PASS", Key.J, Pass),
        new(ButtonMoment.PuckIsFetched, "SHOOT", Key.K, WristShot, SlapShot, SlapShotRelease, Clearance),
        new(ButtonMoment.PuckIsFetched, "power", Key.I, Howitzer),
        new(ButtonMoment.PuckIsLost, "SHOOT", Key.K),
        new(ButtonMoment.OpponentIsInReach, "CHECK", Key.K, BodyCheck),
        new(ButtonMoment.OpponentIsInReach, "POKE", Key.L, PokeCheck),
    ];

    /// <param name="came">What he did first, if anything.</param>
    public bool IsMetBy(AnimationState? came) =>
        Wanted.Length == 0 ? came is not (BodyCheck or PokeCheck) : came is { } action && Wanted.Contains(action);
}

enum PressTiming { Early, InTime, Late }
