/*
 * Tests on each state update, unless time is frozen or an offside player must wait, whether a free
 * puck can be taken; subclasses override UpdateStealPuck to set stricter terms.
 */
namespace ZazovaZido;

/// <summary>Picks up a loose puck that comes within reach.</summary>
public class PlayerStateStealPuck : PlayerStateBase
{
    public bool IgnoreWhileOffside;

    protected bool IsLoosePuckInReach =>
        Carrier is null && StateManager.puckInStealRange && Player.IsFit;

    public override void OnStateUpdate(Animator animator, in StateInfo state, int layer)
    {
        base.OnStateUpdate(animator, state, layer);
        if (!TimeIsFrozen && !(IgnoreWhileOffside && Player.Offside)) UpdateStealPuck();
    }

    protected virtual void UpdateStealPuck()
    {
        if (IsLoosePuckInReach && Puck.HasClearWayTo(Player.Position)) TakePuck();
    }

    protected void TakePuck()
    {
        // Out of play the puck stays free, even within reach.
        if (Clock.inPlay) Match.PossessionPlayer = Player;
    }
}
