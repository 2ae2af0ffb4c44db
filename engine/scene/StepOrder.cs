namespace Blueline.Engine;

/// <summary>Who comes when among the physics and per-frame steps; equal numbers go in order of creation.</summary>
public enum StepOrder
{
    Services = -1000,
    MatchState = -500,
    Players = -400,
    Teams = -300,
    Skating = -200,
    Spectators = -100,
    Others = 0,
    Puck = 100,
    CameraDirector = 200,
    CameraMixer = 201,
    Screens = 300,
}

/// <summary>Who comes when among the late steps, after the characters have been posed.</summary>
public enum LateOrder
{
    CutSceneView = -400,
    Puck = -300,
    ShotTracker = -200,
    BoneOverrides = -100,
    Followers = 0,
    OneFrameFlags = 100,
    TouchRouter = 200,
    Recorders = 1000,
}
