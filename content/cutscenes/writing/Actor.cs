namespace Blueline.Content;

/// <summary>
/// One player's part in a script: cues, each of which holds until the next. Poses turn with the ends of the rink;
/// standing, paths and circles don't, so only an intro may use those.
/// </summary>
sealed class Actor(string trackName, Match.TeamType side)
{
    readonly List<TimelineClip> cues = [];
    readonly List<(float Time, SkipPlayerData Pose)> marks = [];

    /// <summary>A further variation of a part: it takes the first one's place among the tracks that are bound.</summary>
    public bool IsUnderstudy { get; init; }

    /// <summary>Puts him on a mark in a pose. At speed he glides out, a sixth of its square in metres.</summary>
    public Actor Glide(float at, Vector2 place, Vector2 facing, float speed = 0, Move? move = null)
    {
        var pose = Showing(move ?? Move.Skating);
        var attack = side == Match.TeamType.Home ? Vector2.UnitY : -Vector2.UnitY;
        pose.ForceHalt = true;
        pose.SetObjectPosition = true;
        pose.ObjectPosition = (place * -attack.Y).RinkToWorldVector(0);
        pose.SetHeadingAndVelocity = true;
        pose.HeadingAngle = facing.RinkHeadingAngle() - attack.RinkHeadingAngle();
        pose.ForwardVelocity = speed;
        return Mark(at, place, facing, speed).Cue(at, new PlayerPlayableAnimationClip { Template = pose });
    }

    /// <summary>Changes his pose wherever he is.</summary>
    public Actor Show(float at, Move move) => Cue(at, new PlayerPlayableAnimationClip { Template = Showing(move) });

    /// <summary>Belongs on a cut, because some put their stick away for it.</summary>
    public Actor Taunt(float at) => Cue(at, new PlayerPlayableTauntClip());

    public Actor TakePosition(float at) => Cue(at, new PlayerPlayableFormationClip());

    public Actor Stand(float at, Vector2 place, Vector2 facing)
    {
        var idle = new PlayerPlayableIdleBehaviour { Position = place, Heading = facing, Avoidance = AvoidanceOption.None };
        return Mark(at, place, facing, 0).Cue(at, new PlayerPlayableIdleClip { Template = idle });
    }

    /// <summary>From the first point, already at speed, through the others to a stop.</summary>
    public Actor Skate(float at, float speed, params Vector2[] way)
    {
        float[] speeds = [.. way[1..].Select(_ => speed)];
        var path = new PlayerPlayablePathBehaviour
        {
            StartPosition = way[0], StartHeading = way[1] - way[0], StartVelocity = new(speed, 0),
            Waypoints = way[1..], MaxSpeeds = speeds, Speeds = [.. speeds[1..], 0],
            Loop = false, SetEndHeading = true, EndHeading = way[^1] - way[^2],
        };
        return Mark(at, way[0], path.StartHeading, speed).Cue(at, new PlayerPlayablePathClip { Template = path });
    }

    /// <summary>Laps against the clock, as in every warm-up, from so many degrees round the circle.</summary>
    public Actor Lap(float at, float speed, Vector2 centre, float radius, float degrees)
    {
        var lap = new PlayerPlayableCirclePathBehaviour
        {
            StartPosition = centre + degrees.RinkHeadingVector() * radius, StartHeading = (degrees - 90).RinkHeadingVector(),
            StartVelocity = new(speed, 0), Speed = speed,
            CircleCenter = centre, CircleRadius = radius, CircleInitialAngle = degrees, CircleAngleSign = -1,
        };
        return Mark(at, lap.StartPosition, lap.StartHeading, speed).Cue(at, new PlayerPlayableCirclePathClip { Template = lap });
    }

    public SkipPlayerData MarkAt(float time) => marks.Last(mark => mark.Time <= time).Pose;

    public PlayerPlayableTrack Track(float end)
    {
        foreach (var cue in cues) cue.End = cues.Find(next => next.Start > cue.Start)?.Start ?? end;
        return new(trackName, cues);
    }

    static PlayerPlayableAnimationBehaviour Showing(Move move) =>
        new() { AnimationState = move.State, SetAnimationVariant = true, AnimationVariant = move.Variant };

    Actor Mark(float at, Vector2 place, Vector2 facing, float speed)
    {
        marks.Add((at, new(place, facing.RinkHeadingAngle(), speed)));
        return this;
    }

    Actor Cue(float at, TimelineClip clip)
    {
        clip.Start = at;
        cues.Add(clip);
        return this;
    }
}
