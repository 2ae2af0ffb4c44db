namespace ZazovaZido;

/// <summary>A solid of a wall: lets the caster's team through, and tells the puck when it has hit.</summary>
public sealed class WallCollision : Component
{
    Collider solid = null!;

    public Wall Wall { get; private set; } = null!;

    protected override void Created()
    {
        Wall = Owner.Above<Wall>()!;
        solid = Owner.Get<Collider>()!;
    }

    // The whole team and not only those on the ice, or one who came back from the sin bin would be shut out for good.
    protected override void Started()
    {
        foreach (var player in Wall.CastingPlayer!.team.players)
            foreach (var part in player.Owner.AllBelow<Collider>(includeInactive: true))
                if (!part.IsTrigger) Physics.IgnoreCollision(solid, part);
    }

    protected override void ContactBegan(in Contact contact)
    {
        if (contact.Other.Owner.Tag != Puck.Tag) return;
        var puck = Wall.Match!.Puck;
        puck.OnHitWall.Raise(puck.Position, contact.Impulse);
    }
}
