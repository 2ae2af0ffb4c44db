namespace ZazovaZido;

// The boards, the nets and conjured walls, as he runs into them or leans on them.
public partial class HockeyPlayerMotion
{
    public const float GLASS_IMPACT_RADIUS = 1;

    /// <summary>Who skates along the boards loses touch with them for a few frames at a time.</summary>
    const float TouchHoldsSeconds = 0.1f;

    /// <summary>The keys' diagonal has so much of its length along the boards, and is to count in full there.</summary>
    const float DiagonalShare = 0.7f;

    /// <summary>Whoever points less along them means to stand there.</summary>
    const float LeastShare = 0.3f;

    /// <summary>With the speed at which he meets them.</summary>
    public readonly Event<float> OnHitBoards = new();

    /// <summary>What a human's skater has touched last.</summary>
    (Vector2 Outwards, float Until) wall;

    /// <summary>He wants to go along the wall, though he may still have to turn.</summary>
    bool GoesAlongWall => Vector2.Dot(desiredHeadingAngle.RinkHeadingVector(), wall.Outwards) > -LeastShare;

    /// <summary>A stick that points half into the wall leads along it, or he would stick there.</summary>
    public Vector2 AlongWall(Vector2 stick)
    {
        float into = Vector2.Dot(stick, wall.Outwards);
        if (Time.Now > wall.Until || into >= 0) return stick;
        var along = stick - wall.Outwards * into;
        float tilt = stick.Length(), share = along.Length() / tilt;
        if (share < LeastShare) return stick;
        return along.Normalized() * (tilt * Maths.InverseLerp(LeastShare, DiagonalShare, share));
    }

    /// <summary>Takes away the speed into the boards; one who is already skating away from them keeps his.</summary>
    public void CollideWithRink(Vector3 point, Vector3 normal, bool wobble)
    {
        var outwards = normal.WorldToRinkVector().Normalized();
        var impact = outwards * MathF.Min(Vector2.Dot(CurrentVelocityVector, outwards), 0);
        if (impact == Vector2.Zero) return;
        if (wobble && Match?.Stadium.glassWobble is { } glass)
            glass.SetInstantImpact(point, impact.RinkToWorldVector(), impact.Length(), GLASS_IMPACT_RADIUS, player);
        if (wobble) OnHitBoards.Raise(impact.Length());
        CurrentVelocityVector -= impact;
    }

    protected override void ContactBegan(in Contact contact) => Touch(contact, began: true);
    protected override void ContactStayed(in Contact contact) => Touch(contact, began: false);

    void Touch(in Contact contact, bool began)
    {
        bool isRink = contact.Other.Owner.Tag == "Rink";
        if (player.stateManager?.IsSteered == true) LeanOn(contact, isRink);
        else if (isRink) CollideWithRink(contact.Point, contact.Normal, wobble: began);
    }

    /// <summary>
    /// Computers steer clear of the nets, but a human's skater would run on the spot there. And he turns while he speeds up along
    /// a wall: cut at each step for still facing it, his speed would bleed away.
    /// </summary>
    void LeanOn(in Contact contact, bool isRink)
    {
        if (!isRink && contact.Other.Owner.Layer != (int)Layer.CollisionPlayerGoal) return;

        // The boards have many pieces. Going from one to the next is no new hit.
        bool hits = Time.Now > wall.Until;
        wall = (contact.Normal.WorldToRinkVector().Normalized(), Time.Now + TouchHoldsSeconds);
        if (hits || !GoesAlongWall) CollideWithRink(contact.Point, contact.Normal, wobble: hits && isRink);
    }
}
