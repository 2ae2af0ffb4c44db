/*
 * Holds the lists and pairs that all stages share, and runs the stages in order. A change of
 * colliders only clears a flag; the next Step then sorts them anew into fixtures and bodies, and
 * picks each body's hull, before anything moves. Overlaps of volumes are looked for last, where
 * the bodies ended up. Pairs remembered between steps tell a beginning from a continuation.
 */
namespace Blueline.Engine;

/// <summary>
/// One step of physics: upright bodies are pushed free, flying bodies are swept, and volumes notice each other.
/// </summary>
sealed partial class Simulation
{
    public readonly CollisionRules Rules = new();
    public bool IsOn = true;

    readonly List<Collider> fixtures = [], volumes = [];
    readonly List<Body> bodies = [], upright = [], flying = [];
    readonly Pairs touching = new(), overlapping = new();
    bool sorted;

    public void CollidersChanged() => sorted = false;

    public void Step(float seconds)
    {
        // While off, the pairs aren't ended either, so overlaps raise no exit until it runs again.
        if (!IsOn) return;
        if (!sorted) SortColliders();
        PushApart();
        // After the pairs, so that a body shoved into a wall by another is pushed out within the
        // same step.
        foreach (var body in upright) PushOutOfFixtures(body);
        foreach (var body in flying) Fly(body, seconds);
        NoticeOverlaps();
        touching.EndStep();
    }

    void SortColliders()
    {
        // One that was switched off flies no more, so this is its last chance to leave what it was in.
        foreach (var body in flying)
            if (!IsInPlay(body)) LeaveVolumes(body);

        sorted = true;
        fixtures.Clear();
        bodies.Clear();
        upright.Clear();
        flying.Clear();
        bodies.AddRange(World.Running<Body>());
        foreach (var body in bodies) body.Colliders.Clear();
        // A collider whose body is missing or inactive counts as a fixture.
        foreach (var collider in World.Running<Collider>())
            (collider.Body is { ActiveAndEnabled: true } body ? body.Colliders : fixtures).Add(collider);
        foreach (var body in bodies)
        {
            body.Hull = FindHull(body);
            // Without a hull a body isn't moved here, but flying bodies can still meet its
            // colliders.
            if (body.Hull is not null) (body.IsUpright ? upright : flying).Add(body);
        }
    }

    /// <summary>
    /// A flying body takes its first solid sphere, an upright one its tallest solid capsule; a
    /// height of 0 never wins.
    /// </summary>
    static Collider? FindHull(Body body)
    {
        CapsuleCollider? tallest = null;
        foreach (var collider in body.Colliders)
        {
            if (collider.IsTrigger) continue;
            if (!body.IsUpright && collider is SphereCollider) return collider;
            if (body.IsUpright && collider is CapsuleCollider capsule && capsule.Height > (tallest?.Height ?? 0))
                tallest = capsule;
        }
        return tallest;
    }

    /// <summary>Trigger volumes meet each other and the hulls of upright bodies; flying bodies see to their own.</summary>
    void NoticeOverlaps()
    {
        volumes.Clear();
        foreach (var fixture in fixtures)
            if (fixture.IsTrigger) volumes.Add(fixture);
        foreach (var body in bodies)
            foreach (var collider in body.Colliders)
                if (collider.IsTrigger || body.IsUpright && collider == body.Hull) volumes.Add(collider);

        for (int i = 0; i < volumes.Count; i++)
        {
            var a = volumes[i];
            var min = a.Shape.Min;
            var max = a.Shape.Max;
            for (int j = i + 1; j < volumes.Count; j++)
            {
                var b = volumes[j];
                // Two volumes without a body are equal here, both being null, so fixed triggers
                // don't notice each other.
                if (a.Body == b.Body || !b.Shape.IsNear(min, max) || !(a.IsTrigger || b.IsTrigger)) continue;
                if (!a.ActiveAndEnabled || !b.ActiveAndEnabled || Rules.IsIgnored(a, b)) continue;
                if (a.Shape.Overlaps(b.Shape) && overlapping.Meet(a, b)) Notices.Trigger(a, b, entered: true);
            }
        }
        // A pair that wasn't met in this step has ended, also when one of the two was switched
        // off.
        foreach (var (a, b) in overlapping.EndStep()) Notices.Trigger(a, b, entered: false);
    }

    void Touch(in Contact contact) => Notices.Contact(contact, began: touching.Meet(contact.Own, contact.Other));
}
