/*
 * Checks the stadium's light show: the dimmed intro, the beams after a goal, spotlights that
 * follow players, and the glare of lamps. Some tests play a real match and look at the lights of
 * its stadium; others build a small show of their own with Rig and Lamp, so that the number and
 * order of lights are known. Timing matters throughout, because the lights move or change as the
 * world is stepped.
 */
namespace Blueline.Tests;

public sealed class LightShowTests
{
    [Fact]
    public void TheIntroIsDarkAndFullOfBeamsPlayIsBrightAndAGoalBringsTheBeamsBack()
    {
        // The arena has no windows, so its lights go down furthest.
        var match = Play.Match(options: Play.Even with { StadiumScene = 1 }).For(0.1f);
        var lighting = match.Stadium.realtimeLighting!;
        var boards = lighting.BoardRenderers[0];
        // Kept so that the end of the test can show that the intro lighting brings back this very
        // instance, not an equal copy.
        var dimmed = boards.SharedMaterial;
        var kit = match.AITeam.teamData.AwayKit!;
        Assert.All(Beams().Where(beam => beam.AITeamColor), beam =>
            Assert.Contains(beam.BeamRenderer.Overrides().GetColor("_Color"), (Color[])[kit.BaseColour, kit.SecondColour]));
        // The colour check above passes on an empty list, so this line is what gives it meaning.
        Assert.NotEmpty(Beams());
        Assert.All([Light.Main!.Intensity, dimmed.Tint.R, lighting.Ice!.TintMultiplier], level => Assert.True(level < 0.7f));
        Assert.True(lighting.GlassRenderers[0].SharedMaterial.GetFloat("_Alpha") < 0.8f);

        match.UntilState(StatePaths.InPlay);
        Assert.Empty(Beams());
        Assert.Equal((1, 1, Color.White), (Light.Main.Intensity, lighting.Ice.TintMultiplier, boards.SharedMaterial.Tint));
        // Only the tint differs between the two lightings; the boards keep their picture.
        Assert.Same(dimmed.MainTexture, boards.SharedMaterial.MainTexture);

        match.PutInNet(match.AwayTeam);
        Assert.NotEmpty(Beams());
        lighting.CurrentLighting = lighting.IntroLighting;
        Assert.Same(dimmed, boards.SharedMaterial);
    }

    [Fact]
    public void AGoalsSpotlightIsOnItsPlayerAtOnceAndSwingsAfterHim()
    {
        var match = Play.Match().UntilState(StatePaths.Faceoff);
        var goal = match.HomeTeamObjects.goal;
        var spotlight = goal.playerSpotlight!.Owner;
        var skater = World.Spawn(new("Skater"));
        // Measures the gap between two directions, not a distance on the ice: 0 means that the
        // spotlight points exactly at the skater.
        float Miss() => Vector3.Distance(spotlight.Forward, (skater.Position - spotlight.Position).Normalized());

        goal.TurnOnSpotlights(playerOn: true, skater);
        Assert.Equal(0, Miss(), 0.001f);

        skater.Position = new(10, 0, -20);
        // Shortly after the jump the spotlight must still lag behind, which proves that it swings;
        // a second later it has caught up.
        match.For(0.05f);
        Assert.True(Miss() > 0.1f);
        match.For(1);
        Assert.Equal(0, Miss(), 0.01f);
    }

    [Fact]
    public void AFollowSpotStaysOnItsPlayer()
    {
        var match = Play.Match().For(3);
        var spot = World.FindAll<StadiumLightBehaviourTrackPlayer>().First(tracker => !tracker.HumanTeam).Owner;
        var toPlayer = match.AITeam.GetFormationPlayer(PlayerPosition.Center)!.Owner.Position - spot.Position;
        // A dot product of 0.999 allows an error of about 2.6 degrees.
        Assert.True(Vector3.Dot(spot.Forward, toPlayer.Normalized()) > 0.999f);
    }

    [Fact]
    public void AGroupTakesItsTemplatesInTurnAndInPlayKeepsPlainBeamsAndWhiteFlares()
    {
        var match = Play.Match();
        // Three templates on five mounts give beam, crowd beam, flare, beam, crowd beam. Without
        // the crowd beams, which are dropped in play, beam, flare, beam remain.
        var manager = Rig(5,
            () => Lamp(renderer => new StadiumLightBeam { BeamRenderer = renderer }),
            () => Lamp(renderer => new StadiumLightBeamCrowd { BeamRenderer = renderer }),
            () => Lamp(_ => new StadiumLightFlareColor()));
        manager.Setup(match);
        // Fetched before the lights are stopped, so that the same renderer can be checked again
        // during play.
        var flare = manager.Owner.Below<StadiumLightFlareColor>()!.Owner.Get<Renderer>()!;
        Assert.NotEqual(Color.White, flare.SharedMaterial.GetColor("_Color"));

        manager.StopLights();
        manager.PlayGoalLights();
        // Rig marks its group as active during the match only, so the goal lights find nothing to
        // show.
        Assert.Empty(manager.Owner.AllBelow<StadiumLightBase>());
        manager.PlayMatchLights();

        Assert.Equal([typeof(StadiumLightBeam), typeof(StadiumLightFlareColor), typeof(StadiumLightBeam)],
            manager.Owner.AllBelow<StadiumLightBase>().Select(light => light.GetType()));
        Assert.Equal(Color.White, flare.SharedMaterial.GetColor("_Color"));
    }

    [Fact]
    public void ABeamSweepsAsFarInASecondAtAnyFrameRate()
    {
        // The seed is fixed and each range has equal ends, so the length of the frame is the only
        // thing that differs between runs.
        static Vector3 AfterASecond(int frames)
        {
            new World(seed: 3) { Strict = true };
            var sweep = new StadiumLightBehaviourSineMovement { AmplitudeYRange = new(40, 40), SpeedYRange = new(0.03f, 0.03f) };
            Rig(1, () => New("Light", new StadiumLightBase(), sweep));
            for (int frame = 0; frame < frames; frame++) World.Current.Step(1f / frames);
            return sweep.Owner.Forward;
        }

        // A beam that never moved would pass the comparison below, so this rules it out first.
        Assert.NotEqual(Vector3.UnitZ, AfterASecond(30));
        Assert.InRange(Vector3.Distance(AfterASecond(30), AfterASecond(144)), 0, 0.001f);
    }

    [Fact]
    public void ALampDazzlesOnlyWhenTheCameraLooksStraightAtIt()
    {
        new World { Strict = true };
        // Puts a lamp 30 units from the origin, where the camera stands, turned away from +Z by
        // the given angle.
        SceneObject Spot(float degrees) => New("Spot", new MeshRenderer()).At(Vector3.UnitZ.Rotated(Rotations.Yaw(degrees)) * 30);
        var spots = New("Spots", Spot(0), Spot(9), Spot(120));
        var glows = new MeshRenderer();
        World.Spawn(New("Camera", new Camera()));
        World.Spawn(New("Lamps", spots, glows, new FancySpotLights { spotLightsParent = spots },
            new LightFlareCollectionFaceCamera { BaseLayerList = [.. spots.Children] }));

        World.Current.Step();

        // Four corners make one quad, so of the three lamps only the one straight ahead glows.
        Assert.Equal(4, glows.Mesh!.Vertices.Length);
        Assert.InRange(Vector3.Distance(new(12, 6, 0), glows.Mesh.Bounds.Extents), 0, 0.01f);
        // The flare shrinks as the lamp leaves the line of sight: 10 at 0 degrees, 9 at 9 degrees
        // and 1 at 120 degrees.
        Assert.Equal([10, 9, 1], spots.Children.Select(spot => MathF.Round(spot.LocalScale.X)));
    }

    /// <summary>
    /// A beam whose renderer is switched off counts as absent, even though its object is still in
    /// the scene.
    /// </summary>
    static List<StadiumLightBeam> Beams() => World.FindAll<StadiumLightBeam>().FindAll(beam => beam.BeamRenderer.Enabled);

    /// <summary>
    /// The renderer is made first because the light may need a reference to it; both then sit on
    /// the same object.
    /// </summary>
    static SceneObject Lamp(Func<Renderer, StadiumLightBase> light)
    {
        var renderer = new MeshRenderer(Mesh.Quad, new Material().With("_Color", Color.Black));
        return New("Lamp", light(renderer), renderer);
    }

    /// <summary>
    /// Spawns a manager above one group with the given number of mounts, and offers the lights as
    /// templates in the order of the arguments. Setup is not called here: a test that has a match
    /// passes it in itself.
    /// </summary>
    static StadiumLightManager Rig(int places, params Func<SceneObject>[] lights)
    {
        var group = new StadiumLightGroup
        {
            StadiumLightSequence = new() { Low = [.. lights.Select(build => new Template(build))] }, ActiveDuringMatch = true,
        };
        var mounts = Enumerable.Range(0, places).Select(_ => New("Mount", new StadiumLightContainer()).At(5, 10, 0));
        return World.Spawn(New("Show", new StadiumLightManager(), New("Group", [group, .. mounts]))).Get<StadiumLightManager>()!;
    }
}
