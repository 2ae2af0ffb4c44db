/*
 * Builds each path by adding to its parent's, so a change to a link high up, such as Pelvis,
 * reaches the paths of all the bones below it.
 */
namespace ZazovaZido;

/// <summary>The paths from a player's object to the bones that the game looks up.</summary>
public static class PlayerBones
{
    public const string Root = "Bip001", Pelvis = Root + "/Bip001 Pelvis";
    public const string Spine = Pelvis + "/Bip001 Spine", Spine1 = Spine + "/Bip001 Spine1", Spine2 = Spine1 + "/Bip001 Spine2";
    public const string Head = Spine2 + "/Bip001 Neck/Bip001 Head";
    public const string RightHand = Spine2 + "/Bip001 R Clavicle/Bip001 R UpperArm/Bip001 R Forearm/Bip001 R Hand";
    public const string LeftFoot = Pelvis + "/Bip001 L Thigh/Bip001 L Calf/Bip001 L Foot";
    public const string RightFoot = Pelvis + "/Bip001 R Thigh/Bip001 R Calf/Bip001 R Foot";

    /// <summary>The bones off which the puck bounces.</summary>
    public static readonly string[] Limbs = [Head, Spine, Spine1, .. Arm('R'), .. Arm('L'), .. Leg('L'), .. Leg('R')];

    /// <summary>
    /// The clavicle is only a step on the way: three paths come back, and for 'R' the last equals
    /// RightHand.
    /// </summary>
    static string[] Arm(char side)
    {
        string upperArm = $"{Spine2}/Bip001 {side} Clavicle/Bip001 {side} UpperArm";
        string forearm = $"{upperArm}/Bip001 {side} Forearm";
        return [upperArm, forearm, $"{forearm}/Bip001 {side} Hand"];
    }

    /// <summary>
    /// Stops at the calf, so the feet are not among the 13 limbs.
    /// </summary>
    static string[] Leg(char side) => [$"{Pelvis}/Bip001 {side} Thigh", $"{Pelvis}/Bip001 {side} Thigh/Bip001 {side} Calf"];
}
