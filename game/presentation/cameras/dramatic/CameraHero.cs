namespace ZazovaZido;

/// <summary>Looks in the face of who has decided a shootout, and draws back to make room for his team.</summary>
public sealed class CameraHero : DramaticCamera
{
    public float Distance = 5, Height = 1.2f, LookAtHeight = 1.3f;

    /// <summary>Metres in a second.</summary>
    public float Retreat = 0.5f;

    Player? hero;
    float retreated;

    public void Watch(Player player)
    {
        hero = player;
        retreated = 0;
    }

    public override void UpdateCamera(float delta)
    {
        if (hero is null) return;
        retreated += Retreat * delta;
        var upIce = new Vector3(0, 0, -Maths.Sign(hero.Position.Z));
        Frame(hero.Position + upIce * (Distance + retreated) + Vector3.UnitY * Height,
            hero.Position + Vector3.UnitY * LookAtHeight);
    }
}
