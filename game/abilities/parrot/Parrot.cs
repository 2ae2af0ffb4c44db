namespace ZazovaZido;

/// <summary>The bird that fetches the puck, and sits on its owner's shoulder for a taunt.</summary>
public sealed class Parrot : RinkUberShaderObject
{
    public const string FlyState = "fly_forwards", TauntState = "taunt";

    public const string PuckBonePath =
        "parrot/parrot_root_Bone/parrot_hips_Bone/parrot_right_thigh_Bone/parrot_right_calf_Bone/parrot_right_foot_Bone/PuckBone";

    public required Animator Animator;

    /// <summary>It must be large to be seen over the rink, and small to fit on a shoulder.</summary>
    public float FlyingSize = 1, PerchedSize = 1;
}
