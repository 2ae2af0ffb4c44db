namespace ZazovaZido;

/// <summary>While his own team has the puck the goalie simply keeps his place.</summary>
public sealed class GoalieStateDecideMovementTeamPossession : GoalieStateBase
{
    public enum Decision { None = -1, FollowFormation }

    public override void OnStateEnter(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateEnter(animator, state, layer);
        StateManager.SetMovementMode((int)Decision.FollowFormation);
    }
}
