namespace ZazovaZido;

/// <summary>The layers of scenes and templates; the numbers are fixed.</summary>
public enum Layer
{
    Default = 0,
    TransparentFX = 1,
    IgnoreRaycast = 2,
    Water = 4,
    UI = 5,
    IceRink = 8,
    Light = 9,
    CollisionIce = 10,
    CollisionRink = 11,
    CollisionPlayer = 12,
    CollisionPossessionPlayer = 13,
    CollisionPuckSphere = 14,
    CollisionPuckBox = 15,
    CollisionPlayerSimple = 16,
    LightingPlayer = 17,
    CollisionPlayerGoal = 18,
    Temporary = 30,
    TransitionUI = 31,
}
