namespace ZazovaZido;

/// <summary>The reach of a poke check; the check turns it towards the puck.</summary>
public sealed class PokeCheckTrigger : Component
{
    public required PlayerStateManager stateManager;

    protected override void TriggerEntered(Collider other) => stateManager.puckInPokeCheckRange |= other.Owner.Tag == Puck.Tag;
    protected override void TriggerLeft(Collider other) => stateManager.puckInPokeCheckRange &= other.Owner.Tag != Puck.Tag;
}
