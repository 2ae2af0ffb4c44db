namespace Blueline.Engine;

/// <summary>
/// The bones that inverse kinematics aims. A hand's parent and grandparent are its arm; the head faces along its z.
/// </summary>
public sealed record IkBones(string Head, string LeftHand, string RightHand);
