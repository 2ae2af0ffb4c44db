namespace ZazovaZido;

/// <summary>Who collides with whom on the rink, and the two pairs that the flow of a match switches.</summary>
public static class RinkLayers
{
    /// <summary>
    /// Shots must pass the players' capsules to reach their trigger volumes, and a carrier doesn't touch his puck.
    /// </summary>
    public static void Reset()
    {
        foreach (var solid in (Layer[])[Layer.Default, Layer.CollisionIce, Layer.CollisionRink, Layer.CollisionPlayer])
        {
            Set(Layer.CollisionPuckSphere, solid, true);
            Set(Layer.CollisionPuckBox, solid, true);
        }
        Set(Layer.CollisionPlayerSimple, Layer.CollisionPlayerGoal, true);
        PlayersHitBoards(true);
        PlayersHitPlayers(true);
    }

    public static void PlayersHitBoards(bool hit) => Set(Layer.CollisionPlayerSimple, Layer.CollisionRink, hit);
    public static void PlayersHitPlayers(bool hit) => Set(Layer.CollisionPlayerSimple, Layer.CollisionPlayerSimple, hit);

    static void Set(Layer a, Layer b, bool collide) => Physics.SetLayersCollide((int)a, (int)b, collide);
}
