namespace Blueline.Engine;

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
