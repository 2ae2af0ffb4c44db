namespace ZazovaZido;

/// <summary>The box behind one pane: solid for a puck that will bounce, a trigger for one that will break through.</summary>
public sealed class GlassCollider : Component
{
    public required BoxCollider Box;

    /// <summary>The box's thickness, and how far it reaches beyond each side of the pane.</summary>
    public float SkinWidth = 0.5f, OverRadius = 0.2f;

    GlassMesh glassMesh = null!;
    GlassMesh.Quad quad = null!;

    /// <summary>The damage that the match's puck would do now.</summary>
    float precalcImpulse;

    public void Prepare(GlassMesh mesh, GlassMesh.Quad pane)
    {
        glassMesh = mesh;
        quad = pane;
        pane.Collider = this;
        Owner.SetLocalPose(pane.Center, Rotations.Look(pane.Normal));
        Box.Size = new((pane.Radius + OverRadius) * 2, pane.Top - pane.Bottom, SkinWidth);
        Box.Center = new(0, 0, -SkinWidth / 2);
    }

    public void Anticipate(Vector3 impulse)
    {
        precalcImpulse = Maths.Clamp01(Vector3.Dot(-quad.Normal, impulse));
        Box.IsTrigger = quad.Damage + precalcImpulse >= 1;
    }

    public void SetInPlace(bool inPlace) => Box.Enabled = inPlace;

    protected override void ContactBegan(in Contact contact)
    {
        if (PuckOf(contact.Other) is not { } puck) return;
        puck.OnBounceOffGlass.Raise(puck.Owner.Position, -contact.Impulse);
        glassMesh.DamageSingleQuad(quad, precalcImpulse, puck.Shot.ShootingPlayer);
    }

    protected override void TriggerEntered(Collider other)
    {
        if (PuckOf(other) is not { } puck) return;
        puck.OnSmashThroughGlass.Raise(puck.Owner.Position, Vector3.Zero);
        glassMesh.DamageSingleQuad(quad, precalcImpulse, null);
    }

    static Puck? PuckOf(Collider collider) => collider.Owner.Tag == Puck.Tag ? collider.Owner.Above<Puck>() : null;
}
