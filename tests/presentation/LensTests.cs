namespace Blueline.Tests;

public class LensTests : WorldTest
{
    [Theory]
    [InlineData(1280, 720, 10)]
    [InlineData(1920, 1080, 20)]
    [InlineData(2560, 1440, 80)]
    [InlineData(320, 180, 10)]
    public void TheBlurGrowsFasterOnALargerScreen(int width, int height, float blurriness)
    {
        World.Current.ScreenSize = new(width, height);
        Assert.Equal(blurriness, DepthOfField.CalculateScaledBlurriness(10));
    }

    // At 204.8 m of depth a texel is 0.1 m, and each 6.83 m beyond the band is one step of blur.
    [Theory]
    [InlineData(20, 139, 255, 0, 0, 0)]
    [InlineData(20, 174, 128, 127, 0, 0)]
    [InlineData(20, 311, 0, 0, 126, 129)]
    [InlineData(20, 2047, 0, 0, 0, 255)]
    [InlineData(60, 311, 255, 0, 0, 0)]
    public void TheSharpBandFollowsItsRangeAndFadesIntoTheBlurredPictures(float range, int texel, params int[] shares)
    {
        var focus = new DepthOfField();
        World.Spawn(Building.New("Camera", new Camera { Near = 0.2f, Far = 205 }, focus));
        focus.InFocusRange = range;
        Frames();

        var actual = focus.lookupTexture.Pixels[(texel * 4)..(texel * 4 + 4)];
        Assert.All(shares.Zip(actual), pair => Assert.InRange(pair.Second, pair.First - 1, pair.First + 1));
    }

    [Fact]
    public void TheViewIsBlurredOnlyWhileTheTopmostCameraAsksForIt()
    {
        var match = Play.InPlay();
        var director = match.Presenter;
        var camera = match.Stadium.camera!;
        director.GoalCamera.DOF = true;

        director.Mixer.LinearBlendToCamera(director.GoalCamera, 1, useRealtime: true);
        match.For(0.1f);
        Assert.True(camera.Owner.Get<DepthOfField>()!.Enabled && camera.KeepsDepths);

        director.Mixer.LinearBlendToCamera(director.ExtraFollowCamera1, 1, useRealtime: true);
        match.For(0.1f);
        Assert.False(camera.Owner.Get<DepthOfField>()!.Enabled || camera.KeepsDepths);
    }

    [Theory]
    [InlineData(0, 5, 10)]
    [InlineData(5, 0, 1)]
    public void ABillboardFacesTheCameraAndIsLargestInTheMiddleOfTheView(float x, float z, float size)
    {
        World.Spawn(Building.New("Camera", new Camera()));
        var billboard = World.Spawn(Building.New("Flare", new BillboardFaceCamera { widthScale = 2 }).At(x, 0, z));
        Frames();

        Assert.Equal(new(2 * size, size, 1), billboard.LocalScale);
        Assert.Equal(-1, Vector3.Dot(billboard.Forward, billboard.Position.Normalized()), tolerance: 0.001f);
    }

    [Fact]
    public void TheBigScreenRepeatsTheIntroAndThenFollowsThePuckFromItsSpot()
    {
        // In this intro no shot stands behind the end boards, which would switch the screen to its close-up.
        var match = Play.Match(prepare: generator => generator.UseTutorialIntro = true).For(0.1f);
        var screen = match.Stadium.bigScreenCamera!;
        Assert.Equal(match.Stadium.camera!.Owner.Position, screen.Owner.Position);

        match.UntilState(StatePaths.InPlay).For(2);
        Assert.Equal(screen.PuckTrackingCameraPosition, screen.Owner.Position);
        Assert.InRange(Vectors.Angle(screen.Owner.Forward, match.Puck.Position - screen.Owner.Position), 0, 0.1f);
    }
}
