namespace ZazovaZido;

/// <summary>Notices the puck at the blade; one that crosses within a single frame counts for that frame.</summary>
public sealed class PlayerStealTrigger : Component
{
    public required PlayerStateManager stateManager;

    int enteredFrame;
    int? crossedFrame;

    protected override void TriggerEntered(Collider other)
    {
        if (other.Owner.Tag != Puck.Tag) return;
        stateManager.puckInStealRange = true;
        enteredFrame = Time.Frame;
        crossedFrame = null;
    }

    protected override void TriggerLeft(Collider other)
    {
        if (other.Owner.Tag != Puck.Tag) return;
        if (enteredFrame == Time.Frame) crossedFrame = Time.Frame;
        else stateManager.puckInStealRange = false;
    }

    // Cleared once only: after that the player's own test of his reach must hold again.
    protected override void Step()
    {
        if (crossedFrame < Time.Frame)
        {
            stateManager.puckInStealRange = false;
            crossedFrame = null;
        }
    }
}
