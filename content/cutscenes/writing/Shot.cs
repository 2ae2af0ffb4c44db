namespace Blueline.Content;

/// <summary>A stretch of camera work in a script: where the lens rides, what it looks at, and how it is held.</summary>
sealed record Shot(float Start, float End, Vector3 From, Vector3 To)
{
    const string MatchReference = "Match";
    const float HandDegrees = 1.3f, HandSpeed = 0.7f;

    Vector3 LookFrom { get; init; }
    Vector3 LookTo { get; init; }
    (Match.TeamType Side, PlayerPosition Position)? Subject { get; init; }
    float StartFov { get; init; } = 45;
    float EndFov { get; init; } = 45;
    bool IsCloseUp { get; init; }
    Curve Pace { get; init; } = Curve.Linear((0, 0), (1, 1));

    public Shot At(Vector3 point) => Panning(point, point);
    public Shot Panning(Vector3 from, Vector3 to) => this with { LookFrom = from, LookTo = to };

    /// <summary>Only an intro's shots know the match, and with it the players.</summary>
    public Shot Following(Match.TeamType side, PlayerPosition position) => this with { Subject = (side, position) };

    /// <summary>Vertical fields of view, in degrees.</summary>
    public Shot Lens(float from, float to) => this with { StartFov = from, EndFov = to };

    /// <summary>From the shoulder, with the stands out of focus.</summary>
    public Shot CloseUp() => this with { IsCloseUp = true };

    /// <summary>Starts at full speed and comes softly to rest, like a player who glides out.</summary>
    public Shot Settling() => this with { Pace = new(new(0, 0, OutTangent: 2), new(1, 1)) };

    /// <summary>The same shot from the other side of the rink's long axis.</summary>
    public Shot Flipped() => Scaled(new(-1, 1, 1));

    /// <summary>The same shot at the other end of the rink.</summary>
    public Shot HalfTurned() => Scaled(new(-1, 1, -1));

    /// <summary>Makes the clip, and the markers that it names below the timeline's player.</summary>
    public CameraPlayableClip Clip(string name, TimelinePlayer player)
    {
        CameraPlayableClip clip = Subject switch
        {
            var (side, position) => new CameraPlayableDollyTrackPlayerClip
            {
                Template = Held(new CameraPlayableDollyTrackPlayerBehaviour
                {
                    HomeTeam = side == Match.TeamType.Home, PlayerPosition = position, TrackYOffset = 1.1f,
                }),
            },
            null when LookFrom == LookTo => new CameraPlayableDollyTrackClip
            {
                Template = Held(new CameraPlayableDollyTrackBehaviour()), TrackLook = Marker("look", LookTo, From),
            },
            null => new CameraPlayableDollyClip { Template = Held(new CameraPlayableDollyBehaviour()) },
        };
        clip.Start = Start;
        clip.End = End;
        clip.StartLocation = Marker("start", From, LookFrom);
        clip.EndLocation = Marker("end", To, LookTo);
        clip.Match = new(MatchReference);
        return clip;

        ExposedReference<SceneObject> Marker(string role, Vector3 place, Vector3 facing)
        {
            var marker = player.Owner.Add(New($"{name} {role}"));
            marker.SetLocalPose(place, Rotations.Look(facing - place));
            player.SetReferenceValue(marker.Name, marker);
            return new(marker.Name);
        }
    }

    Shot Scaled(Vector3 signs) =>
        this with { From = From * signs, To = To * signs, LookFrom = LookFrom * signs, LookTo = LookTo * signs };

    T Held<T>(T shot) where T : CameraPlayableBehaviour
    {
        shot.StartFOV = StartFov;
        shot.EndFOV = EndFov;
        shot.Curve = Pace;
        shot.EnableDOF = IsCloseUp;
        shot.RotationWobbleScale = new(IsCloseUp ? HandDegrees : 0);
        shot.RotationWobbleSpeed = new(HandSpeed);
        return shot;
    }
}
