namespace ZazovaZido;

/// <summary>The solid of a heap: coins fly when the puck hits it.</summary>
public sealed class HeapOfCoinsCollision : Component
{
    public HeapOfCoins HeapOfCoins { get; private set; } = null!;

    protected override void Created() => HeapOfCoins = Owner.Above<HeapOfCoins>()!;

    protected override void ContactBegan(in Contact contact)
    {
        if (contact.Other.Owner.Tag == Puck.Tag) HeapOfCoins.ShowCollisionParticles();
    }
}
