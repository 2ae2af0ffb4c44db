namespace ZazovaZido;

/// <summary>Raises the weights of the hands' goals to at least its own while its state plays.</summary>
public sealed class HockeyPlayerIKRetargetState : MotionBehaviour
{
    public float LeftHandWeight, RightHandWeight;
    public bool ApplyInPossessionOnly;

    HockeyPlayerIK? ik;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer) =>
        ik = animator.Owner.Get<HockeyPlayerIK>();

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        if (!ik.Exists() || ApplyInPossessionOnly && !ManagerOf(animator).GetPlayerPossession()) return;
        ik.desiredLeftHandWeight = MathF.Max(ik.desiredLeftHandWeight, LeftHandWeight);
        ik.desiredRightHandWeight = MathF.Max(ik.desiredRightHandWeight, RightHandWeight);
    }
}
