namespace Blueline.Engine;

/// <summary>An edge, between two points of a bone, that must not sink below the ground on which its character stands.</summary>
public sealed record GroundEdge(string Bone, Vector3 Heel, Vector3 Toe);
