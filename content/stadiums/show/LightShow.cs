using static ZazovaZido.RinkConstants;

namespace Blueline.Content;

/// <summary>The groups of a stadium's light show, hung at the places of its plan.</summary>
sealed class LightShow(StadiumPlan plan, ShowCue cue)
{
    /// <summary>Over the paint on the ice, and under the beams' pools.</summary>
    const int WashOrder = Material.DecalOrder - 5;

    /// <summary>They race round the top of the boards in the hosts' colour.</summary>
    public Renderer RunningLights { get; } = new MeshRenderer(RoundTheBoards(),
        new Material("Unlit") { MainTexture = ShowMaterials.Picture("running_lights"), Tiled = true, TwoSided = true, Blend = Blend.Additive }
            .With("_Glow", 2.2f));

    /// <summary>The wash for a rink's ice.</summary>
    public static Renderer WashOver(Mesh ice) => new MeshRenderer(ice,
        new Material("Wash") { Tint = new(0.3f, 0.38f, 0.7f), Blend = Blend.Multiply, TwoSided = true, Order = WashOrder });

    public SceneObject Build() => New("Light show", new StadiumLightManager(),
        ForShows("Sweeping beams", plan.Beams.Select(AimedAcrossTheRink),
                new() { Low = [.. Enumerable.Range(0, ShowLights.Patterns).Select(ShowLights.SweepingBeam)] })
            .With(cue, New("Wash", cue.Wash), New("Running lights", RunningLights, new LightScroll { scrollSpeed = new(-1.6f, 0) })),
        ForShows("Follow spots", Spread(plan.Beams, 4).Select(AimedAcrossTheRink), new()
        {
            Low =
            [
                ShowLights.FollowSpot(human: true, PlayerPosition.Center), ShowLights.FollowSpot(human: false, PlayerPosition.Center),
                ShowLights.FollowSpot(human: true, PlayerPosition.LeftWing), ShowLights.FollowSpot(human: true, PlayerPosition.RightWing),
            ],
        }),
        ForShows("Crowd beams", plan.CrowdBeams.Select(Mount), new() { Low = [ShowLights.CrowdBeam] }),
        ForShows("Crowd flares", plan.CrowdBeams.Select(Mount),
            new() { Low = [ShowLights.Disabled], High = [ShowLights.CrowdFlare] }),
        ForShows("Rim", plan.Perimeter.Select(Mount), new() { Low = [ShowLights.RimFlare(size: 1)] }),
        Group("Opening blinders", Spread(plan.Floodlights, 8).Select(Mount),
            new() { StadiumLightSequence = new() { Low = [ShowLights.Blinder] }, ActiveDuringIntro = true }),
        Group("Rim in play", Spread(plan.Perimeter, 12).Select(Mount), new()
        {
            StadiumLightSequence = new() { Low = [ShowLights.Disabled], High = [ShowLights.RimFlare(size: 0.5f)] },
            ActiveDuringMatch = true,
        }));

    /// <summary>At most so many of the places, evenly chosen.</summary>
    public static IEnumerable<Vector3> Spread(Vector3[] places, int count) =>
        places.Length <= count ? places : Enumerable.Range(0, count).Select(i => places[i * places.Length / count]);

    static SceneObject ForShows(string name, IEnumerable<SceneObject> mounts, QualityFieldStadiumLightSequence lights) =>
        Group(name, mounts, new() { StadiumLightSequence = lights, ActiveDuringIntro = true, ActiveDuringGoal = true });

    static SceneObject Group(string name, IEnumerable<SceneObject> mounts, StadiumLightGroup group) => New(name, [group, .. mounts]);

    static SceneObject Mount(Vector3 place) => New("Mount", new StadiumLightContainer()).At(place);

    /// <summary>Beams from the two sides cross above the ice, and together they cover its length.</summary>
    static SceneObject AimedAcrossTheRink(Vector3 place)
    {
        var target = new Vector3(-2 * Maths.Sign(place.X), 0, Maths.Clamp(place.Z * 0.8f, -23, 23));
        var mount = Mount(place);
        mount.LookAt(target);
        return mount;
    }

    static Mesh RoundTheBoards()
    {
        const int StepsACorner = 8, Comets = 14;
        const float Inset = 0.06f, Height = 0.97f, HalfWidth = 0.4f;
        List<Vector3> way = [];
        for (int corner = 0; corner < 4; corner++)
        {
            var middle = new Vector3(corner < 2 ? 1 : -1, 0, corner is 0 or 3 ? 1 : -1)
                * CornerCenter.RinkToWorldVector(0);
            for (int step = 0; step <= StepsACorner; step++)
                way.Add(middle + Vector3.UnitZ.Rotated(Rotations.Yaw(90 * (corner + step / (float)StepsACorner))) * (kRinkCornerRadius - Inset));
        }
        var sides = way.Zip([.. way.Skip(1), way[0]]).ToList();
        float cometsAMetre = Comets / sides.Sum(side => Vector3.Distance(side.First, side.Second)), u = 0;
        var mesh = new Mesh("Running lights");
        foreach (var (from, to) in sides)
        {
            float length = Vector3.Distance(from, to) * cometsAMetre;
            mesh.AddQuad((from + to) / 2 + Vector3.UnitY * Height, (to - from) / 2, Vector3.UnitY * HalfWidth, Color.White,
                new(u, 0, length, 1));
            u += length;
        }
        return mesh;
    }
}
