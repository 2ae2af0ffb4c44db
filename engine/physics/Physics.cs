namespace Blueline.Engine;

/// <summary>The rules of who collides with whom, and rays into the world as it stands now.</summary>
public static class Physics
{
    public const int AllLayers = -1;

    public static Vector3 Gravity => new(0, -9.81f, 0);

    /// <summary>Off while a replay moves the bodies.</summary>
    public static bool IsSimulating { get => Simulation.IsOn; set => Simulation.IsOn = value; }

    static Simulation Simulation => World.Shared<Simulation>();

    /// <summary>No two layers collide until they are told to. Trigger volumes don't ask.</summary>
    public static void SetLayersCollide(int a, int b, bool collide) => Simulation.Rules.SetLayers(a, b, collide);
    public static bool LayersCollide(int a, int b) => Simulation.Rules.LayersCollide(a, b);

    /// <summary>Lets two colliders pass each other unnoticed for as long as both live, or undoes that.</summary>
    public static void IgnoreCollision(Collider a, Collider b, bool ignore = true) => Simulation.Rules.SetIgnored(a, b, ignore);
    public static bool IsIgnored(Collider a, Collider b) => Simulation.Rules.IsIgnored(a, b);

    /// <summary>The nearest hit. A ray that starts inside a shape doesn't hit it.</summary>
    public static bool Raycast(Ray ray, float length, out RayHit hit, int layerMask = AllLayers, bool triggers = true)
    {
        Span<RayHit> nearest = [default];
        int count = RaycastAll(ray, length, nearest, layerMask, triggers);
        hit = nearest[0];
        return count > 0;
    }

    /// <summary>Fills the buffer with the nearest hits, nearest first, and says how many there are.</summary>
    public static int RaycastAll(Ray ray, float length, Span<RayHit> hits, int layerMask = AllLayers, bool triggers = true)
    {
        length = MathF.Min(length, 1e6f);
        Vector3 min = Vector3.Min(ray.Origin, ray.At(length)), max = Vector3.Max(ray.Origin, ray.At(length));
        int count = 0;
        foreach (var collider in World.Running<Collider>())
        {
            if ((layerMask >> collider.Owner.Layer & 1) == 0 || collider.IsTrigger && !triggers) continue;
            if (!collider.Shape.IsNear(min, max) || !collider.Raycast(ray, length, out var hit)) continue;
            int place = count;
            while (place > 0 && hits[place - 1].Distance > hit.Distance) place--;
            if (place == hits.Length) continue;
            count = Math.Min(count + 1, hits.Length);
            hits[place..(count - 1)].CopyTo(hits[(place + 1)..]);
            hits[place] = hit;
        }
        return count;
    }

    /// <summary>Measures every collider that has moved now, and not when it is next asked for.</summary>
    public static void SyncTransforms()
    {
        foreach (var collider in World.Running<Collider>()) _ = collider.Shape;
    }

    /// <summary>One step of the bodies alone. The frame calls this; others only to measure it.</summary>
    public static void Simulate(float seconds) => Simulation.Step(seconds);
}

/// <summary>Where a ray meets a collider.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
