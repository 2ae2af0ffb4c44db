namespace Blueline.Content;

/// <summary>A goalie's speed and reach in each stance: the lower he goes, the wider and the slower he is.</summary>
public static class GoalieStances
{
    public static GoalieSaveParameters Skate =>
        Stance(1, pose: new(1.1f, 1.3f), possible: new(1, 1.3f), attempt: new(1.4f, 1.6f));

    public static GoalieSaveParameters Crouch =>
        Stance(0.8f, pose: new(1.1f, 1.3f), possible: new(1.1f, 1.3f), attempt: new(1.5f, 1.6f));

    public static GoalieSaveParameters Butterfly => Stance(0.5f, pose: new(1.2f), possible: new(1.2f), attempt: new(1.5f));

    static GoalieSaveParameters Stance(float speed, Vector2 pose, Vector2 possible, Vector2 attempt) =>
        new() { speedFactor = speed, saveCalculatingRadius = pose, savePossibleRadius = possible, saveAttemptRadius = attempt };
}
