/*
 * Turns a skater's contact with an opposing team's coins into the match's OnHeapOfCoinsCollision
 * event; each heap that has been set up listens to it and answers only for itself.
 */
namespace ZazovaZido;

/// <summary>Notices when a skater runs into an opponent's coins.</summary>
public sealed class HeapOfCoinsTrigger : Component
{
    public const string HeapofCoinsTag = HeapOfCoins.Tag;

    public required PlayerStateManager stateManager;

    public static void ProcessHeapOfCoinsCollision(Player skater, HeapOfCoins heap) =>
        skater.Match.OnHeapOfCoinsCollision.Raise(skater, heap);

    protected override void TriggerEntered(Collider other)
    {
        var skater = stateManager.player;
        if (other.Owner.Tag != HeapofCoinsTag || !skater.Match.StateManager.timeKeeping.inPlay) return;
        // A skater in the middle of his own ability runs through the coins unharmed.
        if (stateManager.SpecialAbilityInProgress || other.Owner.Above<HeapOfCoins>() is not { } heap) return;
        if (heap.CastingPlayer?.team != skater.team) ProcessHeapOfCoinsCollision(skater, heap);
    }
}
