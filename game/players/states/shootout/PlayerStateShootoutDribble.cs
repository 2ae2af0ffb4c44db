using static ZazovaZido.RinkConstants;

namespace ZazovaZido;

/// <summary>
/// Carries the puck from centre ice towards the goal along a random curved lane; the computer shoots somewhere on the way.
/// </summary>
public sealed class PlayerStateShootoutDribble : PlayerStateMachineBase
{
    public enum ActionDecision { None, Shot }

    const float WidestSwing = 0.6f * kRinkWidth, WidestFinish = 0.2f * kRinkWidth;
    const float LaneLead = 1, LaneStep = 0.01f, SlotDepth = 2;

    public float DribbleSpeed = 3;

    /// <summary>Metres from the slot: the chance of a shot grows from the allowed distance to the forced one.</summary>
    public float ForceShotY = 2, ForceShotDistance = 5.6f, AllowShotDistance = 12;

    // The lane is a quadratic Bezier curve from the centre spot, bent by A and ending in B.
    Vector2 keyPointA, keyPointB, bezierPoint, bezierNormal;
    float bezierDelta;

    public override void OnStateMachineEnter(Animator animator)
    {
        base.OnStateMachineEnter(animator);
        keyPointA.X = Rng.Range(-WidestSwing, WidestSwing);
        keyPointA.Y = Rng.Range(0.4f, 0.7f) * AttackedGoal.Y;
        keyPointB.X = Rng.Range(-WidestFinish, 0) * Maths.Sign(keyPointA.X);
        keyPointB.Y = Rng.Range(0.8f, 0.95f) * AttackedGoal.Y;
        bezierDelta = 0;
        bezierPoint = Vector2.Zero;
        bezierNormal = TeamAI.TeamHeading;
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        if (!StateManager.IsSteered)
        {
            UpdateBezierPoint();
            PlayerMovementAI.GoToTargetByForward(
                bezierPoint, bezierNormal, DribbleSpeed, DribbleSpeed, AvoidanceOption.None, 0.1f, 1);
        }
        base.OnStateUpdate(animator, state, layer);
    }

    protected override void OnAIStateUpdate()
    {
        var toSlot = AttackedGoal - TeamAI.TeamHeading * SlotDepth - Player.RinkPosition;
        DoAction(DecideOnAction(toSlot), toSlot);
    }

    Vector2 GetBezierPoint(float t) => Vector2.Lerp(keyPointA * t, Vector2.Lerp(keyPointA, keyPointB, t), t);
    Vector2 GetBezierNormal(float t) => (Vector2.Lerp(keyPointA, keyPointB, t) - keyPointA * t).Normalized();

    void UpdateBezierPoint()
    {
        while (bezierDelta <= 1 && Vector2.Distance(Player.RinkPosition, bezierPoint) < LaneLead)
        {
            bezierPoint = GetBezierPoint(bezierDelta);
            bezierNormal = GetBezierNormal(bezierDelta);
            bezierDelta += LaneStep;
        }
    }

    ActionDecision DecideOnAction(Vector2 toSlot)
    {
        if (Team.humanControl) return ActionDecision.None;
        bool mustShoot = toSlot.Length() < ForceShotDistance || MathF.Abs(toSlot.Y) < ForceShotY;
        return mustShoot || FeelsClose(toSlot) ? ActionDecision.Shot : ActionDecision.None;
    }

    void DoAction(ActionDecision decision, Vector2 toSlot)
    {
        if (decision == ActionDecision.None) return;
        if (FeelsClose(toSlot)) StateManager.StartWristShot(Situation.AboutMidway(0, 1));
        else StateManager.StartSlapShot();
    }

    bool FeelsClose(Vector2 toSlot) =>
        Rng.Range(0f, 1f) > Maths.InverseLerp(ForceShotDistance, AllowShotDistance, toSlot.Length());
}
