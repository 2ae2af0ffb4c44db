/*
 * Keeps upright bodies from overlapping by moving them sideways, leaving their velocities alone.
 * Step first parts them from each other pair by pair, then takes each out of the fixtures in a few
 * pushes, for which DeepestFixture picks the nearest solid. Both stages report through Touch, with
 * an impulse worked out from the approach speed. Flying bodies use the same search to be lifted
 * out.
 */
namespace Blueline.Engine;

sealed partial class Simulation
{
    // A body that has just been pushed free still counts as touching, or its contact would begin anew at every step.
    const float TouchingGap = 0.02f;
    const int MostPushes = 4;

    void PushApart()
    {
        for (int i = 0; i < upright.Count; i++)
            for (int j = i + 1; j < upright.Count; j++)
                PushApart(upright[i], upright[j]);
    }

    /// <summary>
    /// The overlap is shared by inverse mass: 0.2 deep with masses 1 and 3 gives yields 1 and 1/3,
    /// so a moves 0.15 and b 0.05. A kinematic body yields nothing.
    /// </summary>
    void PushApart(Body a, Body b)
    {
        Collider own = a.Hull!, other = b.Hull!;
        var apart = (own.Shape.Center - other.Shape.Center) with { Y = 0 };
        float depth = own.Shape.Radius + other.Shape.Radius - apart.Length();
        if (depth < -TouchingGap || own.Shape.Min.Y > other.Shape.Max.Y || other.Shape.Min.Y > own.Shape.Max.Y) return;
        float yieldA = a.IsKinematic ? 0 : 1 / a.Mass, yieldB = b.IsKinematic ? 0 : 1 / b.Mass;
        if (yieldA + yieldB == 0 || !own.ActiveAndEnabled || !other.ActiveAndEnabled || !Rules.Collide(own, other)) return;

        // Centres on one vertical line give no direction, so the x axis is taken.
        var normal = apart.LengthSquared() > 1e-8f ? Vector3.Normalize(apart) : Vector3.UnitX;
        var push = normal * MathF.Max(depth, 0) / (yieldA + yieldB);
        a.Owner.Position += push * yieldA;
        b.Owner.Position -= push * yieldB;

        var relative = b.Velocity - a.Velocity;
        var impulse = normal * MathF.Max(0, Vector3.Dot(relative, normal)) / (yieldA + yieldB);
        Touch(new(own, other, own.Shape.Center - normal * own.Shape.Radius, normal, impulse, relative));
    }

    // The deepest one goes first: once out of it, the body is usually clear of its neighbours and their seams too.
    void PushOutOfFixtures(Body body)
    {
        var hull = body.Hull!;
        for (int push = 0; push < MostPushes && !body.IsKinematic && hull.ActiveAndEnabled; push++)
        {
            float radius = hull.Shape.Radius;
            var foot = hull.Shape.Center with { Y = hull.Shape.Min.Y + radius };
            // The first pass also accepts a wall up to 0.02 away, to report contact without a
            // move; later ones need an overlap deeper than 0.001, so the loop ends once the body
            // is clear.
            if (DeepestFixture(hull, foot, push == 0 ? TouchingGap : -0.001f, out float gap, out var normal) is not { } wall)
                return;
            normal = (normal with { Y = 0 }).Normalized();
            // A normal that points straight up or down flattens to zero; then the way from the
            // wall's centre serves.
            if (normal == Vector3.Zero) normal = ((foot - wall.Shape.Center) with { Y = 0 }).Normalized();
            if (gap < 0) body.Owner.Position -= normal * gap;
            var impulse = normal * MathF.Max(0, -Vector3.Dot(body.Velocity, normal)) * body.Mass;
            Touch(new(hull, wall, foot - normal * (radius + gap), normal, impulse, -body.Velocity));
        }
    }

    /// <summary>
    /// The solid nearest to a ball of the hull's radius, if the gap between them is less than <paramref name="within"/>.
    /// </summary>
    Collider? DeepestFixture(Collider hull, Vector3 center, float within, out float gap, out Vector3 normal)
    {
        float radius = hull.Shape.Radius;
        Vector3 min = center - new Vector3(radius + TouchingGap), max = center + new Vector3(radius + TouchingGap);
        Collider? deepest = null;
        // Starting at the limit lets only nearer solids count. A limit above TouchingGap would
        // outgrow the box that is searched.
        gap = within;
        normal = Vector3.Zero;
        foreach (var fixture in fixtures)
        {
            if (!fixture.Shape.IsNear(min, max) || fixture.IsTrigger) continue;
            if (!fixture.ActiveAndEnabled || !Rules.Collide(hull, fixture)) continue;
            float distance = fixture.Shape.Distance(center, out var away) - radius;
            if (distance < gap)
            {
                deepest = fixture;
                gap = distance;
                normal = away;
            }
        }
        return deepest;
    }
}
