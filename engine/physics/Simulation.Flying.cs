namespace Blueline.Engine;

sealed partial class Simulation
{
    const int MostBounces = 12, MostPieces = 48;

    /// <summary>A slower impact doesn't bounce, so that a body comes to lie still.</summary>
    const float SlowestBounce = 1;

    /// <summary>How far a centre is put into a volume that it enters; it has left when it is twice as far outside.</summary>
    const float JustInside = 0.001f;

    readonly List<Collider> nearby = [];

    static bool IsInPlay(Body body) => body.ActiveAndEnabled && body.Hull!.ActiveAndEnabled;

    // Each event is raised at its moment, and its listener may stop, turn or move the body:
    // so every piece begins by looking again.
    void Fly(Body body, float seconds)
    {
        if (!body.IsKinematic && IsInPlay(body))
        {
            if (body.UseGravity) body.Velocity += Physics.Gravity * seconds;
            body.Velocity *= MathF.Max(0, 1 - body.Drag * seconds);
            Spin(body, seconds);
            LiftOutOfFixtures(body);
        }
        UpdateVolumes(body);
        for (int piece = 0, bounces = 0; piece < MostPieces; piece++)
        {
            float speed = body.Velocity.Length();
            if (body.IsKinematic || !IsInPlay(body) || bounces == MostBounces || !(speed * seconds > 1e-7f)) return;

            var direction = body.Velocity / speed;
            var met = FirstOnPath(body, direction, speed * seconds, out float travelled, out var normal);
            body.Owner.Position += direction * travelled;
            seconds = met is null ? 0 : seconds - travelled / speed;
            if (met is { IsTrigger: false })
            {
                bounces++;
                LeaveVolumes(body);
                Bounce(body, met, normal);
            }
            else UpdateVolumes(body, met);
        }
    }

    Collider? FirstOnPath(Body body, Vector3 direction, float length, out float travelled, out Vector3 normal)
    {
        var ball = body.Hull!;
        var from = ball.Shape.Center;
        var radius = ball.Shape.Radius;
        Collider? first = null;
        travelled = length;
        normal = Vector3.Zero;
        foreach (var other in Near(body, from, from + direction * length))
        {
            if (other.IsTrigger ? body.Inside.Contains(other) : !Rules.LayersCollide(ball.Owner.Layer, other.Owner.Layer))
                continue;
            if (!other.Shape.Sweep(from, direction, other.IsTrigger ? 0 : radius, travelled, out float distance, out var facing))
                continue;
            if (other.IsTrigger) distance += JustInside;
            if (distance < travelled)
            {
                first = other;
                travelled = distance;
                normal = facing;
            }
        }
        return first;
    }

    /// <summary>The colliders that a body may meet on a path, less those that it ignores.</summary>
    List<Collider> Near(Body body, Vector3 from, Vector3 to)
    {
        var ball = body.Hull!;
        var margin = new Vector3(ball.Shape.Radius + TouchingGap);
        Vector3 min = Vector3.Min(from, to) - margin, max = Vector3.Max(from, to) + margin;
        nearby.Clear();
        Gather(fixtures);
        foreach (var other in bodies)
        {
            var place = other.Owner.Position;
            if (other != body && Vector3.Distance(place, Vector3.Clamp(place, min, max)) <= other.Reach) Gather(other.Colliders);
        }
        return nearby;

        void Gather(List<Collider> colliders)
        {
            foreach (var other in colliders)
                if (other.ActiveAndEnabled && other.Shape.IsNear(min, max) && !Rules.IsIgnored(ball, other)) nearby.Add(other);
        }
    }

    /// <summary>
    /// Enters the volume that the sweep has reached, and those that came over the centre or that it was put into.
    /// </summary>
    void UpdateVolumes(Body body, Collider? reached = null)
    {
        var ball = body.Hull!;
        LeaveVolumes(body);
        if (reached is not null && Notes(reached, body)) Enter(body, reached);
        foreach (var other in Near(body, ball.Shape.Center, ball.Shape.Center))
            if (Notes(other, body) && !body.Inside.Contains(other) && other.Distance(ball.Shape.Center) <= 0)
                Enter(body, other);
    }

    void LeaveVolumes(Body body)
    {
        var ball = body.Hull!;
        for (int i = 0; i < body.Inside.Count; i++)
        {
            var volume = body.Inside[i];
            if (Notes(volume, body) && volume.Distance(ball.Shape.Center) <= 2 * JustInside) continue;
            body.Inside.RemoveAt(i);
            i--;
            Notices.Trigger(volume, ball, entered: false);
        }
    }

    /// <summary>Asked anew before every event, since the listener of the last one may have changed the answer.</summary>
    bool Notes(Collider volume, Body body) =>
        volume.IsTrigger && volume.ActiveAndEnabled && IsInPlay(body) && !Rules.IsIgnored(body.Hull!, volume);

    static void Enter(Body body, Collider volume)
    {
        body.Inside.Add(volume);
        Notices.Trigger(volume, body.Hull!, entered: true);
    }

    void Bounce(Body body, Collider other, Vector3 normal)
    {
        var ball = body.Hull!;
        var before = body.Velocity;
        float impact = -Vector3.Dot(before, normal);
        bool swallowed = impact < SlowestBounce || other.Bounce == 0;
        float rebound = swallowed ? 0 : impact * (ball.Bounce + other.Bounce) / 2;
        float grip = (impact + rebound) * (ball.Friction + other.Friction) / 2;
        body.Velocity = Maths.MoveTowards(before.OnPlane(normal), Vector3.Zero, grip) + normal * (rebound + 1e-4f);
        if (normal.Y > 0.7f) Settle(body, normal);

        var relative = (other.Body?.Velocity ?? Vector3.Zero) - before;
        Touch(new(ball, other, ball.Shape.Center - normal * ball.Shape.Radius, normal, (body.Velocity - before) * body.Mass,
            relative));
    }

    // Only fixtures push: a limb that closes over the body could shove it through a wall.
    void LiftOutOfFixtures(Body body)
    {
        for (int push = 0; push < MostPushes; push++)
        {
            if (DeepestFixture(body.Hull!, body.Hull!.Shape.Center, -0.001f, out float gap, out var normal) is null) return;
            body.Owner.Position -= normal * gap;
        }
    }

    static void Spin(Body body, float seconds)
    {
        body.AngularVelocity *= MathF.Max(0, 1 - body.AngularDrag * seconds);
        float degrees = body.AngularVelocity.Length() * seconds * Maths.RadiansToDegrees;
        if (degrees > 0.001f) Turn(body, Rotations.AngleAxis(degrees, body.AngularVelocity));
    }

    static void Settle(Body body, Vector3 ground)
    {
        body.AngularVelocity = ground * Vector3.Dot(body.AngularVelocity, ground) * 0.97f;
        var side = body.Owner.TransformDirection(body.FlatSide);
        if (Vector3.Dot(side, ground) < 0.99999f)
            Turn(body, Rotations.Slerp(Quaternion.Identity, Rotations.FromTo(side, ground), 0.4f));
    }

    /// <summary>Turns about the ball's centre, so that turning never moves it into anything.</summary>
    static void Turn(Body body, Quaternion turn)
    {
        var center = body.Hull!.Shape.Center;
        body.Owner.Rotation = Quaternion.Normalize(turn * body.Owner.Rotation);
        body.Owner.Position += center - body.Hull.Shape.Center;
    }
}
