namespace ZazovaZido;

/// <summary>A place in a line.</summary>
public enum PlayerPosition
{
    None = -1,
    Center,
    LeftWing,
    RightWing,
    LeftDefend,
    RightDefend,
    GoalieOrExtra,
    Goalie = GoalieOrExtra,
}
