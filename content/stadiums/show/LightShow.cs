namespace Blueline.Content;

/// <summary>A stadium's light show, at the places of its plan, of which the low class leaves some dark.</summary>
static class LightShow
{
    const int Blinders = 8, FlaresInPlay = 12;
    const float PastTheMiddle = 1.5f;

    static readonly float[] TargetDepths = [22, 4, 18, 24, 11];

    /// <param name="extras">They come on with the sweeping beams.</param>
    public static SceneObject Build(StadiumPlan plan, ShowLights lights, params IPart[] extras) => New("Light show",
        new StadiumLightManager(),
        SweepingBeams(plan, lights).With(extras),
        FollowSpots(plan, lights),
        ForShows("Crowd beams", plan.CrowdBeams.Select(Mount),
            new() { Low = [lights.CrowdBeam, ShowLights.Disabled], High = [lights.CrowdBeam] }),
        ForShows("Crowd flares", plan.CrowdBeams.Select(Mount),
            new() { Low = [ShowLights.Disabled], High = [lights.CrowdFlare] }),
        ForShows("Rim", plan.Perimeter.Select(Mount), new() { Low = [lights.RimFlare(size: 1)] }),
        Group("Opening blinders", Spread(plan.Floodlights, Blinders).Select(Mount), new()
        {
            StadiumLightSequence = new() { Low = [lights.Blinder, ShowLights.Disabled], High = [lights.Blinder] },
            ActiveDuringIntro = true,
        }),
        Group("Rim in play", Spread(plan.Perimeter, FlaresInPlay).Select(Mount), new()
        {
            StadiumLightSequence = new() { Low = [ShowLights.Disabled], High = [lights.RimFlare(size: 0.5f)] },
            ActiveDuringMatch = true,
        }));

    /// <summary>At most so many of the places, evenly chosen.</summary>
    public static IEnumerable<Vector3> Spread(Vector3[] places, int count) =>
        places.Length <= count ? places : Enumerable.Range(0, count).Select(i => places[i * places.Length / count]);

    static SceneObject SweepingBeams(StadiumPlan plan, ShowLights lights)
    {
        var ways = plan.Beams.Select((place, index) => Target(place, index) - place).ToList();
        var usualWay = new Vector2(ways.Average(way => way.WorldToRinkVector().Length()), ways.Average(way => -way.Y));
        Template[] beams =
        [
            .. Enumerable.Range(0, ShowLights.Patterns).Select(pattern => lights.SweepingBeam(pattern, usualWay)),
        ];
        return ForShows("Sweeping beams", plan.Beams.Select(AimedAcrossTheRink),
            new() { Low = [.. beams, ShowLights.Disabled], High = beams });
    }

    static SceneObject FollowSpots(StadiumPlan plan, ShowLights lights)
    {
        Template[] spots =
        [
            lights.FollowSpot(human: false, PlayerPosition.Center),
            lights.FollowSpot(human: true, PlayerPosition.Center),
            lights.FollowSpot(human: true, PlayerPosition.LeftWing),
            lights.FollowSpot(human: true, PlayerPosition.RightWing),
        ];
        return ForShows("Follow spots", Spread(plan.Beams, spots.Length).Select(AimedAcrossTheRink), new() { Low = spots });
    }

    static SceneObject ForShows(string name, IEnumerable<SceneObject> mounts, QualityFieldStadiumLightSequence lights) =>
        Group(name, mounts, new() { StadiumLightSequence = lights, ActiveDuringIntro = true, ActiveDuringGoal = true });

    static SceneObject Group(string name, IEnumerable<SceneObject> mounts, StadiumLightGroup group) =>
        New(name, [group, .. mounts]);

    static SceneObject Mount(Vector3 place) => New("Mount", new StadiumLightContainer()).At(place);

    static SceneObject AimedAcrossTheRink(Vector3 place, int index)
    {
        var mount = Mount(place);
        mount.LookAt(Target(place, index));
        return mount;
    }

    /// <summary>Beams from the two sides cross above the ice, most of them before the goals, where teams celebrate.</summary>
    static Vector3 Target(Vector3 place, int index) =>
        new(-PastTheMiddle * Maths.Sign(place.X), 0, Maths.Sign(place.Z) * TargetDepths[index % TargetDepths.Length]);
}
