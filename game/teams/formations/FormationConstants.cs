namespace ZazovaZido;

/// <summary>The grid over which formations are drawn, and their names in the formation file.</summary>
public static class FormationConstants
{
    public enum FormationGridX { Left, Center, Right }

    public enum FormationGridY
    {
        BehindGoalLineDefend, GoalLineDefend, BlueLineDefend, Neutral, BlueLineOffense, GoalLineOffense, BehindGoalLineOffense,
    }

    public enum Formation
    {
        TwoOneTwo, OneTwoTwo, Zone, TwoTwo, OneTwoOne, OneOneTwo, ThreeMan,
        Cycle, BehindNet, CrashNet, Umbrella, OneThreeOne, Overload,
        Defensive, Attacking, Standard, SixMan, Training, o3v3arc, d3v3arc,
    }

    public const int GRID_X_COUNT = 3, GRID_Y_COUNT = 7;
    public const float GRID_X_CELL_WIDTH = RinkConstants.kRinkWidth / GRID_X_COUNT;

    public static readonly float[] GRID_Y_CELL_LENGTHS = [3.335f, 9.7625f, 9.7625f, 15.28f, 9.7625f, 9.7625f, 3.335f];
    public static readonly float[] GRID_Y_MINIMUMS = [-30.5f, -27.165f, -17.4025f, -7.64f, 7.64f, 17.4025f, 27.165f];

    /// <summary>The puck's y, as the team sees it, at which each row applies fully.</summary>
    public static readonly float[] GRID_Y_INTERPOLATION_POSITION = [-30.5f, -22.28375f, -12.52125f, 0, 7.64f, 17.4025f, 30.5f];

    /// <summary>By <see cref="Formation"/>.</summary>
    public static readonly string[] FormationNames =
    [
        "DEF_2-1-2", "DEF_1-2-2", "DEF_ZONE", "PEN.KILL_2-2", "PEN.KILL_1-2-1", "PEN.KILL_1-1-2", "PEN.KILL_3man",
        "OFF_CYCLE", "OFF_BEHINDNET", "OFF_CRASHNET", "PPLAY_UMBRELLA", "PPLAY_1-3-1", "PPLAY_OVERLOAD",
        "PRESSURE_DEF", "PRESSURE_ATT", "PRESSURE_STND", "6man_attack", "TRAINING", "o3v3arc", "d3v3arc",
    ];
}
