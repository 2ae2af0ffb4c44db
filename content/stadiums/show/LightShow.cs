namespace Blueline.Content;

/// <summary>The groups of a stadium's light show, hung at the places of its plan. The low class leaves some places dark.</summary>
static class LightShow
{
    const int Blinders = 8, FlaresInPlay = 12;

    /// <param name="extras">They come on with the sweeping beams.</param>
    public static SceneObject Build(StadiumPlan plan, params IPart[] extras) => New("Light show", new StadiumLightManager(),
        SweepingBeams(plan).With(extras),
        FollowSpots(plan),
        ForShows("Crowd beams", plan.CrowdBeams.Select(Mount),
            new() { Low = [ShowLights.CrowdBeam, ShowLights.Disabled], High = [ShowLights.CrowdBeam] }),
        ForShows("Crowd flares", plan.CrowdBeams.Select(Mount),
            new() { Low = [ShowLights.Disabled], High = [ShowLights.CrowdFlare] }),
        ForShows("Rim", plan.Perimeter.Select(Mount), new() { Low = [ShowLights.RimFlare(size: 1)] }),
        Group("Opening blinders", Spread(plan.Floodlights, Blinders).Select(Mount), new()
        {
            StadiumLightSequence = new() { Low = [ShowLights.Blinder, ShowLights.Disabled], High = [ShowLights.Blinder] },
            ActiveDuringIntro = true,
        }),
        Group("Rim in play", Spread(plan.Perimeter, FlaresInPlay).Select(Mount), new()
        {
            StadiumLightSequence = new() { Low = [ShowLights.Disabled], High = [ShowLights.RimFlare(size: 0.5f)] },
            ActiveDuringMatch = true,
        }));

    /// <summary>At most so many of the places, evenly chosen.</summary>
    public static IEnumerable<Vector3> Spread(Vector3[] places, int count) =>
        places.Length <= count ? places : Enumerable.Range(0, count).Select(i => places[i * places.Length / count]);

    static SceneObject SweepingBeams(StadiumPlan plan)
    {
        Template[] beams = [.. Enumerable.Range(0, ShowLights.Patterns).Select(ShowLights.SweepingBeam)];
        return ForShows("Sweeping beams", plan.Beams.Select(AimedAcrossTheRink),
            new() { Low = [.. beams, ShowLights.Disabled], High = beams });
    }

    static SceneObject FollowSpots(StadiumPlan plan)
    {
        Template[] spots =
        [
            ShowLights.FollowSpot(human: false, PlayerPosition.Center),
            ShowLights.FollowSpot(human: true, PlayerPosition.Center),
            ShowLights.FollowSpot(human: true, PlayerPosition.LeftWing),
            ShowLights.FollowSpot(human: true, PlayerPosition.RightWing),
        ];
        return ForShows("Follow spots", Spread(plan.Beams, spots.Length).Select(AimedAcrossTheRink), new() { Low = spots });
    }

    static SceneObject ForShows(string name, IEnumerable<SceneObject> mounts, QualityFieldStadiumLightSequence lights) =>
        Group(name, mounts, new() { StadiumLightSequence = lights, ActiveDuringIntro = true, ActiveDuringGoal = true });

    static SceneObject Group(string name, IEnumerable<SceneObject> mounts, StadiumLightGroup group) =>
        New(name, [group, .. mounts]);

    static SceneObject Mount(Vector3 place) => New("Mount", new StadiumLightContainer()).At(place);

    /// <summary>Beams from the two sides cross above the ice, and together they cover its length.</summary>
    static SceneObject AimedAcrossTheRink(Vector3 place)
    {
        const float PastTheMiddle = 2, DrawnInwards = 0.8f, Farthest = 23;
        var mount = Mount(place);
        mount.LookAt(new(-PastTheMiddle * Maths.Sign(place.X), 0, Maths.Clamp(place.Z * DrawnInwards, -Farthest, Farthest)));
        return mount;
    }
}
