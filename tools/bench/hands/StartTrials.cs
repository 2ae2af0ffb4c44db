/*
 * Measures how far a skater gets along each way from a place, and what he might have expected. Try
 * skates twice, once in the open and once here, then lets a ghost repeat the open steps from where
 * the real run began, while Obstacles pushes it out of what is in the way. The runs share one
 * rink, so Skate stages it anew each time and lets go of the device at the end.
 */
namespace Blueline.Bench;

/// <summary>Starts in all directions from one place, each beside what the same hands get on open ice.</summary>
sealed class StartTrials
{
    /// <summary>The frames after which he is measured.</summary>
    public static readonly int[] Moments = [30, 60, 120];

    const int FramesBefore = 45, MostFrames = 120;
    const float Moving = 1.5f;

    /// <param name="Steps">How far he came in each frame, until a whistle, or until somebody else was steered.</param>
    readonly record struct Run(int MovesAfter, List<Vector2> Steps, bool LostPuck);

    readonly PracticeIce ice = new(seed: 1);

    /// <summary>
    /// Without the puck only the keys are tried: five devices with it and one without make 6 pairs,
    /// and 8 ways make 48 starts for a place.
    /// </summary>
    public List<Start> From(StartPlace place) =>
    [
        .. from device in Enum.GetValues<Device>()
           from withPuck in (bool[])[true, false]
           where withPuck || device == Device.Keys
           from way in SteeringHand.Ways
           select Try(place, device, withPuck, way.Name, way.Way),
    ];

    Start Try(StartPlace place, Device device, bool withPuck, string name, Vector2 way)
    {
        Vector2? neighbour = place.Neighbour == Neighbour.None ? null : place.NeighboursPlace;

        var open = place.IsOpen
            ? Skate(place, Device.Keys, withPuck, way, out _)
            : Skate(place.InTheOpen(way), device, withPuck, way, out _);
        var here = Skate(place, device, withPuck, way, out var from);

        // On open ice the other run is skated with keys, which push fully, so a gentle device may
        // expect half of each step. Elsewhere that run had the same device, and its steps are
        // already as short as they should be.
        float scale = place.IsOpen ? SteeringHand.TiltOf(device) : 1;
        List<float> expected = [], metres = [];
        Vector2 ghost = Obstacles.PushOut(from, neighbour), start = ghost, moved = default;
        foreach (var (step, openStep) in here.Steps.Zip(open.Steps))
        {
            ghost = Obstacles.PushOut(ghost + openStep * scale, neighbour);
            moved += step;
            expected.Add(Vector2.Dot(ghost - start, way));
            metres.Add(Vector2.Dot(moved, way));
        }
        return new(place.Name, name, device, withPuck, here.MovesAfter, AtMoments(metres), open.MovesAfter, AtMoments(expected),
            here.LostPuck);
    }

    /// <summary>
    /// A run cut short has fewer moments: 70 steps give frames 30 and 60 but not 120. Frame 30 is
    /// at index 29.
    /// </summary>
    static float[] AtMoments(List<float> metres) =>
        [.. Moments.Where(frame => frame <= metres.Count).Select(frame => metres[frame - 1])];

    Run Skate(StartPlace place, Device device, bool withPuck, Vector2 way, out Vector2 from)
    {
        if (place.Neighbour == Neighbour.None) ice.Stage(place.Place, place.Heading, withPuck);
        else
        {
            var neighbour = place.Neighbour == Neighbour.Mate ? ice.Mates[0] : ice.Opponents[0];
            ice.Stage(place.Place, place.Heading, withPuck, (neighbour, place.NeighboursPlace, 180));
            ice.LetStand(neighbour);
        }
        var steering = new SteeringHand(device);
        if (place.Before != default)
        {
            steering.Go(place.Before);
            for (int frame = 0; frame < FramesBefore; frame++) ice.Step();
        }
        from = ice.Place;
        bool hadPuck = ice.Match.PossessionPlayer == ice.Me;
        List<Vector2> steps = [];
        // Stays at 120 for one who never gets faster than Moving along the way.
        int movesAfter = MostFrames;
        steering.Go(way);
        while (steps.Count < MostFrames && ice.InPlay && ice.Steered == ice.Me)
        {
            var before = ice.Place;
            ice.Step();
            steps.Add(ice.Place - before);
            if (movesAfter == MostFrames && Vector2.Dot(ice.Velocity, way) > Moving) movesAfter = steps.Count;
        }
        // The input feed outlives this hand, so a key still held would steer the next run too.
        steering.LetGo();
        ice.Step();
        // A puck that was already lost in the run-up counts as well.
        return new(movesAfter, steps, withPuck && (!hadPuck || ice.Match.PossessionPlayer != ice.Me));
    }
}
