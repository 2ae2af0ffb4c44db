namespace ZazovaZido;

/// <summary>Picks up a loose puck that comes within reach.</summary>
public class PlayerStateStealPuck : PlayerStateBase
{
    const float ClearWayTolerance = 0.2f;

    public bool IgnoreWhileOffside;

    protected bool IsLoosePuckInReach =>
        Carrier is null && StateManager.puckInStealRange && !StateManager.KnockedOut && !StateManager.SmashChecked;

    /// <summary>No net stands between him and the puck.</summary>
    protected bool IsWayClear => Vector3.Distance(
        Puck.GetPuckCollisionPosition(Player.Position, Layer.Default.GetLayerMask()), Player.Position) < ClearWayTolerance;

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        if (!TimeIsFrozen && !(IgnoreWhileOffside && Player.Offside)) UpdateStealPuck();
    }

    protected virtual void UpdateStealPuck()
    {
        if (IsLoosePuckInReach && !StateManager.SpecialAbilityAffectedInProgress && IsWayClear) TakePuck();
    }

    protected void TakePuck()
    {
        if (Clock.inPlay) Match.PossessionPlayer = Player;
    }
}
