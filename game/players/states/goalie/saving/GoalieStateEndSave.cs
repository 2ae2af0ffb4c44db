namespace ZazovaZido;

/// <summary>Lets the save pose fade.</summary>
public sealed class GoalieStateEndSave : GoalieStateBase
{
    public float animationDuration = 0.2f;
    public bool markFinishedSave = true;

    float remainingTime;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        remainingTime = animationDuration * GoalieMotion.desiredSaveIntensity;
    }

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        remainingTime -= Time.Delta;
        if (remainingTime <= 0 && markFinishedSave) GoalieStateManager.FinishSave();
        float pose = Maths.InverseLerp(0, animationDuration, remainingTime);
        GoalieMotion.desiredSaveIntensity = pose;
        if (PlayerIK.desiredLeftHandWeight > 0) PlayerIK.desiredLeftHandWeight = pose;
        if (PlayerIK.desiredRightHandWeight > 0) PlayerIK.desiredRightHandWeight = pose;
    }
}
