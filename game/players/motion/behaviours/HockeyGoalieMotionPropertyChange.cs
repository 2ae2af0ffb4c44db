namespace ZazovaZido;

/// <summary>Gives the goalie the reach and the speed of the stance that its state shows.</summary>
public sealed class HockeyGoalieMotionPropertyChange : StateBehaviour
{
    public required GoalieSaveParameters saveParameters;

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        if (animator.Owner.Get<GoaliePlayer>() is not { } goalie) return;
        goalie.saveParameters = saveParameters;
        goalie.speedFactor = saveParameters.speedFactor;
    }
}
