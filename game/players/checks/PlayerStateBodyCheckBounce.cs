/*
 * Sends the checker off along BounceOffVector, which has to be set before the state is entered,
 * then has the movement AI bring him down to 0.
 */
namespace ZazovaZido;

/// <summary>The checker has knocked nobody over: he rebounds and slides to a stop.</summary>
public sealed class PlayerStateBodyCheckBounce : PlayerStateBase
{
    public int BounceVariantIndex = 1;
    public float MinimumBounceSpeed = 1, MaximumBounceSpeed = 10;

    public Vector2 BounceOffVector { get; set; }

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        PlayerMotion.SetAnimationVariant(BounceVariantIndex);
        var direction = BounceOffVector.Normalized();
        // A zero sum, as when only a goalie was in range, has no direction, so he goes back
        // against his heading, and the clamp lifts his speed to MinimumBounceSpeed.
        if (direction == Vector2.Zero) direction = -PlayerMotion.CurrentHeadingAngle.RinkHeadingVector();
        BounceOffVector = direction * Maths.Clamp(BounceOffVector.Length(), MinimumBounceSpeed, MaximumBounceSpeed);
        PlayerMotion.CurrentVelocityVector = BounceOffVector;
        PlayerMovementAI.GoToVelocity1D(0, Player.RinkForwardHeadingAngle, 0, AvoidanceOption.None, 1);
    }
}
