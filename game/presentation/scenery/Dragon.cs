/*
 * Steers one dragon along its path and times its rest between flights. Created finds the animator
 * and the skins and begins the first rest. Dragons then polls CanActivate and calls StartFlight,
 * which claims a path through its CurrentDragon. From there Step moves the dragon with Fly until
 * PassWaypoint runs past the end of the waypoints, frees the path and begins the next rest.
 * DragonShadow reads Active and Heading to follow it.
 */
namespace ZazovaZido;

/// <summary>Flies a path from waypoint to waypoint, and rests unseen between flights.</summary>
public sealed class Dragon : Component
{
    const float UsualFramesASecond = 60;

    public required Template ShadowPrefab;

    /// <summary>Seconds of rest.</summary>
    public required MinMaxRangeFloat InactivityDurationRandomRange;

    /// <summary>How far it turns towards the next waypoint in a sixtieth of a second, from 0 to 1.</summary>
    public required QualityFieldFloat HeadingLerp;

    public float Speed = 8;
    public float WaypointArrivalRadius = 2;

    Animator? animator;
    SkinnedMeshRenderer[] skins = [];
    int waypoint;
    float restLeft;

    public Dragons? Dragons { get; private set; }
    public DragonPath? DragonPath { get; private set; }
    public bool Reverse { get; private set; }

    /// <summary>Shorter than 1 in a bend, which slows the dragon there.</summary>
    public Vector3 Heading { get; private set; }

    public bool CanActivate => restLeft <= 0;

    public bool Active
    {
        get;
        set
        {
            field = value;
            // Each change to inactive draws a new rest, which Step counts down until CanActivate
            // turns true.
            if (!value) restLeft = InactivityDurationRandomRange.PickCosmetic();
            foreach (var skin in skins) skin.Owner.SetActive(value);
            animator?.Speed = value ? 1 : 0;
        }
    }

    int Stride => Reverse ? -1 : 1;

    public void Setup(Dragons dragons)
    {
        Dragons = dragons;
        var shadow = ShadowPrefab.Copy(dragons.Owner).Get<DragonShadow>()
            ?? throw new ContentException($"The shadow's template of {this} has no DragonShadow.");
        shadow.Setup(this);
    }

    public void StartFlight(DragonPath path, bool reverse)
    {
        path.CurrentDragon = this;
        DragonPath = path;
        Reverse = reverse;
        int first = reverse ? path.DragonPathWaypoints.Length - 1 : 0;
        Owner.Position = path.DragonPathWaypoints[first].Position;
        // The dragon already stands on the first waypoint, so it makes for its neighbour: with
        // five waypoints that is index 1 forwards and index 3 in reverse. DragonPath insists on
        // two waypoints, so the neighbour exists.
        waypoint = first + Stride;
        Heading = WayToWaypoint(path).Normalized();
        Active = true;
    }

    protected override void Created()
    {
        animator = Owner.Get<Animator>();
        skins = [.. Owner.AllBelow<SkinnedMeshRenderer>(includeInactive: true)];
        // Must follow the two lookups, because the setter hides the skins and halts the animator
        // that they found.
        Active = false;
    }

    protected override void Step()
    {
        if (Active && DragonPath is { } path) Fly(path);
        else restLeft -= Time.Delta;
    }

    void Fly(DragonPath path)
    {
        // A lerp of 0.05 turns by 0.05 in a frame of 1/60 second and by 0.1 in one of 1/30. The
        // clamp keeps a very long frame from turning past the waypoint.
        float turn = Maths.Clamp01(HeadingLerp.GetValue() * Time.Delta * UsualFramesASecond);
        // The blend is not normalised again: halfway between two directions at right angles its
        // length is about 0.71, so a speed of 8 drops to about 5.7.
        Heading = Vector3.Lerp(Heading, WayToWaypoint(path).Normalized(), turn);
        Owner.Position += Heading * (Speed * Time.Delta);
        Owner.Rotation = Rotations.Look(Heading);
        if (WayToWaypoint(path).Length() < WaypointArrivalRadius) PassWaypoint(path);
    }

    void PassWaypoint(DragonPath path)
    {
        waypoint += Stride;
        if (waypoint < 0 || waypoint >= path.DragonPathWaypoints.Length)
        {
            // Unless the path is released here, Dragons would not find it free again.
            path.CurrentDragon = null;
            Active = false;
            return;
        }
        var next = path.DragonPathWaypoints[waypoint];
        string trigger = Reverse ? next.AnimationTriggerNameReverse : next.AnimationTriggerName;
        if (trigger != "") animator?.SetTrigger(trigger);
    }

    Vector3 WayToWaypoint(DragonPath path) => path.DragonPathWaypoints[waypoint].Position - Owner.Position;
}
