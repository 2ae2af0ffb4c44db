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
