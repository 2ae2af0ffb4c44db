namespace Blueline.Engine;

/// <summary>Where in the world a hand is wanted and how it is turned; what is not given stays as the clip has it.</summary>
public readonly record struct HandGoal(Vector3? Position, Quaternion? Rotation, float Weight);
