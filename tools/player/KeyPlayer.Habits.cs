namespace Blueline.Tools;

/// <summary>What somebody does every time, where others would look first.</summary>
enum Habit
{
    None,

    /// <summary>In his own half he plays the puck away as soon as he has it.</summary>
    ClearsAtOnce,

    /// <summary>And in both halves, to whoever is nearest.</summary>
    PassesAtOnce,

    /// <summary>He stops with the puck every other second, and turns back from whoever comes near.</summary>
    Dawdles,

    /// <summary>As the lesson teaches: he stops steering, holds CHECK, and lets the game do the rest.</summary>
    HoldsCheck,

    /// <summary>The same with POKE.</summary>
    HoldsPoke,
}

sealed partial class KeyPlayer
{
    const int HoldsCheckFor = 240, StandsStillFor = 60;

    /// <summary>False in all moments in which he does what everybody does.</summary>
    bool FollowHabit(Sight seen)
    {
        // There he can neither pass nor clear.
        if (match.StateManager.timeKeeping.InShootout) return false;

        var toGoal = Goal - seen.Me;
        bool isNearGoal = toGoal.Length() < shootingRange;
        switch (hands.Habit)
        {
            case Habit.ClearsAtOnce when seen.Scene == Scene.Carrying && seen.Me.Y < 0:
                Steer(toGoal);
                Press(Key.K, TapFrames, rest: 25);
                return true;
            case Habit.PassesAtOnce when seen.Scene == Scene.Carrying && !isNearGoal:
                Steer(seen.Mate - seen.Me);
                Press(Key.J, TapFrames, rest: 25);
                return true;
            case Habit.Dawdles when seen.Scene == Scene.Carrying && !isNearGoal:
                var toOpponent = seen.Opponent - seen.Me;
                if (toOpponent.Length() < hands.Elbowroom) Steer(-toOpponent);
                else Steer(frame / StandsStillFor % 2 == 0 ? Vector2.Zero : toGoal);
                return true;
            case Habit.HoldsCheck or Habit.HoldsPoke when seen.Scene == Scene.Defending:
                Steer(Vector2.Zero);
                Press(hands.Habit == Habit.HoldsCheck ? Key.K : Key.L, HoldsCheckFor, rest: 4);
                return true;
            default:
                return false;
        }
    }
}
