namespace Blueline.Engine;

/// <summary>
/// The bones that inverse kinematics aims. A hand's parent and grandparent are its arm; the head faces along its z.
/// </summary>
public sealed record IkBones(string Head, string LeftHand, string RightHand)
{
    /// <summary>Kept out of the ground by bending the leg, which is the bone's parent and grandparent.</summary>
    public GroundEdge[] Soles { get; init; } = [];

    /// <summary>Kept out of the ground by tilting it in the hand that holds it.</summary>
    public GroundEdge? Tool { get; init; }
}

/// <summary>An edge, between two points of a bone, that must not sink below the ground on which its character stands.</summary>
public sealed record GroundEdge(string Bone, Vector3 Heel, Vector3 Toe);
