/*
 * Checks how the rink's surface and its actors are drawn: worn ice, whose picture lies in it,
 * spray at a stop, character shadows and banners. The match tests set up their conditions through
 * Play and then read the materials and property overrides that the renderers ended up with. The
 * spray and shadow tests need no match and spawn bare objects instead. World.Current is shared
 * state, so each spray run begins with a new World before it spawns anything.
 */
using static ZazovaZido.CharacterShadow.DevicePerformance;

namespace Blueline.Tests;

public sealed class IceAndDressingTests
{
    [Theory, InlineData(true, 0.5f), InlineData(false, 0)]
    public void TheIceWearsWithThePeriodsClockButOnlyInAGameMode(bool inGameMode, float wear)
    {
        var mode = new GameMode(new() { Name = "Test", SaveFileName = "Test" }, new GameModeTierData());
        var match = Play.InPlay(prepare: _ =>
        {
            mode.Definition.SourcePlayerTeam = (HockeyTeamData)TeamContent.Teams.teams[0];
            mode.Load();
            // The mode is built and loaded in both rows; handing it to the squad is the one
            // difference between them.
            if (inGameMode) PlayerCollectionController.Instance!.SetupTeamDataForGameModeSquad(mode);
        });
        var ice = match.Stadium.ice!;
        // Half of the period is left, so the wear expected in a game mode is 0.5, while outside
        // one it stays 0.
        match.Clock.remainingTime = match.Rulebook.RegulationPeriodDurationSeconds / 2;
        // This multiplier is why the red of the tint is compared with half of the interpolated
        // colour below.
        ice.TintMultiplier = 0.5f;

        World.Current.Step();

        var shown = ice.IceRenderers[0].Overrides();
        Assert.Equal(Maths.Lerp(ice.CleanScratches, 1, wear), shown.GetFloat("_Scratches"), 0.01f);
        Assert.Equal(Color.Lerp(ice.CleanTint, ice.DirtyTint, wear).R / 2, shown.GetColor("_AlbedoTint").R, 0.002f);
    }

    [Theory, InlineData(0, "figures"), InlineData(1, "ice")]
    public void TheOpponentDecidesWhoseCutsAreInTheIce(int opponent, string picture)
    {
        var match = Play.Match(options: Play.Even with { HomeTeam = 2, AwayTeam = opponent, HomeTeamHuman = true });
        var ice = match.Stadium.ice!.IceRenderers[0];
        // Without an override, the picture comes from the shared material.
        var shown = ice.Overrides().GetTexture("_MainTex") ?? ice.SharedMaterial.MainTexture!;
        Assert.Equal(picture, Path.GetFileName(shown.Name));
    }

    [Fact]
    public void AStopSpraysAsMuchAtAnyFrameRate()
    {
        // Returns the highest rate reported while a sled glides for one second at 10 units a
        // second and then stands still for another.
        static float HardestSpray(int framesASecond)
        {
            new World { Strict = true };
            var spray = new IceParticles { DecelerationParticleRateScale = 1, WarpVelocityThreshold = 20 };
            var sled = World.Spawn(New("Sled", spray));
            float hardest = 0;
            spray.OnPlayerEmitIceParticles.Add(sled, (_, rate) => hardest = MathF.Max(hardest, rate));
            for (int frame = 0; frame < 2 * framesASecond; frame++)
            {
                // The step shrinks with the frame, 1/3 of a unit at 30 frames and 1/12 at 120, so
                // the speed lost in the stop is 10 both times.
                if (frame < framesASecond) sled.Position += Vector3.UnitZ * 10 / framesASecond;
                World.Current.Step(1f / framesASecond);
            }
            return hardest;
        }

        Assert.InRange(HardestSpray(30), 8, 12);
        Assert.InRange(HardestSpray(120), 8, 12);
    }

    [Theory]
    [InlineData(PerformanceHigh, true, true, 0)]
    [InlineData(PerformanceMedium, true, false, 4)]
    [InlineData(PerformanceHigh, false, false, 16)]
    [InlineData(PerformanceLow, false, false, 0)]
    public void AShadowSuitsTheDeviceAndTheLightAndIsAddedOnce(
        CharacterShadow.DevicePerformance device, bool day, bool projected, int blobCorners)
    {
        Play.NewLoader();
        var body = new MeshRenderer(Mesh.Quad, new Material());
        var hips = New("Hips").At(0, 1, 0);
        var character = World.Spawn(New("Character", New("Root", hips), New("Body", body)));
        var blob = new Template(() => New("Blob", new MeshRenderer()));
        var shadows = new CharacterShadow();
        // The second call must add nothing: a doubled shadow would show up as a third material or
        // as twice the blob corners.
        for (int twice = 0; twice < 2; twice++)
            shadows.AddCharacterShadow(character, [body.Owner], hips.Parent!, device, day, blob, blob, followHips: true);
        World.Current.Step();
        hips.At(2, 1, 0);
        World.Current.Step();

        List<SceneObject> blobs = [.. character.Children.Where(child => child.Name == "Shadow")];
        Assert.Equal((projected, projected ? 2 : 1), (body.CastsShadow, body.SharedMaterials.Length));
        Assert.Equal(blobCorners, blobs.Sum(shadow => shadow.Get<MeshRenderer>()!.Mesh!.Vertices.Length));
        // The hips moved to x = 2 at height 1, and the blob follows them sideways but stays on the
        // ground. With no blobs this passes trivially, and the corner count above covers that
        // case.
        Assert.All(blobs, shadow => Assert.Equal(new(2, 0, 0), shadow.Position));
    }

    [Theory, InlineData(true, "banners"), InlineData(false, "banners_hostile")]
    public void TheBannersWearTheHostsColourAndGreetOnlyAHumanAtHome(bool humanAtHome, string picture)
    {
        var match = Play.Match(
            options: Play.Even with { StadiumScene = 1, HomeTeamHuman = humanAtHome, AwayTeamHuman = !humanAtHome });

        var banners = match.Stadium.Owner.AllBelow<Renderer>().First(part => part.SharedMaterials is [{ Name: "Banners" }]);
        Assert.Equal(picture, Path.GetFileName(banners.SharedMaterial.MainTexture!.Name));
        Assert.Equal(match.HomeTeam.teamData.HomeKit!.BaseColour.GetSaturatedColor(2), banners.Overrides().GetColor("_Tint"));
    }
}
