/*
 * Tests that the cameras of play keep the right things in the picture and move smoothly, in whole
 * matches, after long clearances, around powers and great shots. Two helpers carry the tests: one
 * tells whether a point is in the picture, and the other how far the view has moved and turned
 * since it was last asked. Some tests judge each frame of running play, while others put the puck
 * or a player at many places and update the mixer with no time passing.
 */
using static ZazovaZido.MatchPresenter;

namespace Blueline.Tests;

public class FollowCameraTests
{
    [Theory]
    [InlineData(FollowType.Medium, 1280)]
    [InlineData(FollowType.Medium, 1680)]
    [InlineData(FollowType.Low, 960)]
    [InlineData(FollowType.High, 960)]
    public void ThroughAWholeMatchThePlayIsInThePictureAndTheViewIsSteady(FollowType height, int screenWidth)
    {
        List<bool> puckSeen = [], goalSeen = [], ownGoalSeen = [];

        // One match may have all its rushes down the wing, where the goals are out of the picture.
        foreach (int seed in (int[])[2, 3])
        {
            var match = Play.Match(seed);
            World.Current.ScreenSize = new(screenWidth, 720);
            match.Presenter.SetFollowCamera(height);
            var lens = match.Stadium.camera!;
            var follow = match.Presenter.CurrentFollowCamera;
            List<Vector3> way = [];

            match.ToTheEnd(() =>
            {
                // Only play at full speed is judged. The recorded way is cleared at an
                // interruption, so that places from before and after a cut are not compared.
                if (match.Path != StatePaths.InPlay || Time.Scale != 1 || Time.Delta != Time.UnscaledDelta)
                {
                    way.Clear();
                    return;
                }
                // This is 1 or -1, so multiplying Z by it counts forward from the home side's view
                // in either period.
                float forward = match.HomeTeam.forwardZValue;
                Assert.True(follow.Owner.Forward.Z * forward > 0.3f, "The home side attacks up the screen.");
                puckSeen.Add(Sees(lens, match.Puck.Position));
                // The goal has to be seen only when it matters: when a home player carries the
                // puck beyond 12 in his direction of attack. The own goal is likewise judged only
                // while the visitors have the puck deep in the home end.
                if (match.PossessionPlayer is { } carrier && carrier.team == match.HomeTeam && carrier.Position.Z * forward > 12)
                    goalSeen.Add(Sees(lens, new(0, 1, RinkConstants.kGoalLineOffset * forward)));
                if (match.PossessionPlayer?.team == match.AwayTeam && match.Puck.Position.Z * forward < -16)
                    ownGoalSeen.Add(Sees(lens, new(0, 0.6f, -RinkConstants.kGoalLineOffset * forward)));

                // The change of the way gone in a frame: five centimetres are about two pixels.
                way.Add(follow.Position);
                // Three places in a row are needed. Along one axis 0, 0.2, 0.4 gives 0, an even
                // pace, while 0, 0.2, 0.5 gives 0.1 and fails.
                if (way is [.., var a, var b, var c]) Assert.InRange((a - 2 * b + c).Length(), 0, 0.05f);
            });
        }

        // The samples of both matches are counted together. Average throws on an empty list, so a
        // situation that never came up fails the test too.
        Assert.InRange(puckSeen.Average(seen => seen ? 1 : 0), 0.985, 1);
        Assert.InRange(goalSeen.Average(seen => seen ? 1 : 0), 0.97, 1);
        Assert.InRange(ownGoalSeen.Average(seen => seen ? 1 : 0), 0.8, 1);
    }

    [Theory]
    [InlineData(FollowType.Medium, 1280)]
    [InlineData(FollowType.Low, 960)]
    [InlineData(FollowType.High, 1280)]
    public void HoweverFarThePuckIsClearedTheHumansSkaterStaysInThePictureWithIt(FollowType height, int screenWidth)
    {
        var match = Play.InPlay(options: Hands.HumanAtHome, prepare: Play.WithoutCalls);
        World.Current.ScreenSize = new(screenWidth, 720);
        match.Presenter.SetFollowCamera(height);
        var lens = match.For(1).Stadium.camera!;
        var hand = match.Observers.OfType<HumanGameControls>().Single().HumanController;
        foreach (int way in (int[])[1, -1, 1, -1])
        {
            // The sign of the way sends the puck from one corner diagonally to the opposite end,
            // and then back again.
            match.Launch(new(-10 * way, 0, -26 * way), new(9 * way, 0, 28 * way));
            int lost = 0;
            for (int frame = 0; frame < 120 && match.Clock.inPlay; frame++)
            {
                match.For(1 / 60f);
                bool seen = Sees(lens, match.Puck.Position) && Sees(lens, hand.ControlledPlayer!.Position + Vector3.UnitY);
                // This counts unseen frames in a row and starts again once both are in view. Up to
                // 25 frames, about 0.4 seconds, are allowed for the camera to catch up.
                lost = seen ? 0 : lost + 1;
                Assert.InRange(lost, 0, 25);
            }
        }
    }

    [Theory]
    [InlineData(FollowType.Medium)]
    [InlineData(FollowType.High)]
    public void NothingThatHangsFromTheRoofComesIntoThePicture(FollowType height)
    {
        var match = Play.InPlay();
        match.Presenter.SetFollowCamera(height);
        var lens = match.For(0.5f).Stadium.camera!;
        // Collects the mesh corners higher than 10 in world space. A part whose only material is
        // additive is left out.
        Vector3[] overhead = [.. match.Stadium.Owner.AllBelow<MeshRenderer>()
            .Where(part => part.SharedMaterials is not [{ Blend: Blend.Additive }])
            .SelectMany(part => part.Mesh?.Vertices.ToArray() ?? [], (part, corner) => part.Owner.TransformPoint(corner.Position))
            .Where(point => point.Y > 10)];
        // Without any such corner the checks below would prove nothing.
        Assert.NotEmpty(overhead);

        for (int x = -12; x <= 12; x += 6)
            for (int z = -30; z <= 30; z += 2)
            {
                // The reset and an update of zero seconds put the camera at its final place for
                // this puck at once. So 155 places can be tried without playing.
                match.Launch(new(x, 0, z), default).Presenter.CurrentFollowCamera.ForceReset();
                match.Presenter.Mixer.DoUpdate(0);
                Assert.DoesNotContain(overhead, point => Sees(lens, point));
            }
    }

    [Fact]
    public void TheViewIsBehindTheHumanWhenHePlaysAwayAndAfterTheEndsChange()
    {
        var match = Play.InPlay(options: new() { AwayTeam = 1, AwayTeamHuman = true }).For(0.1f);
        var view = match.Stadium.camera!.Owner;
        // The visitors attack towards negative Z at first, so their human must look that way.
        // After the change of ends both signs are reversed.
        Assert.True(view.Forward.Z < 0);
        match.SoundHorn().UntilState(StatePaths.InPlay).For(1 / 60f);
        Assert.Equal(1, match.AwayTeam.forwardZValue);
        Assert.True(view.Forward.Z > 0.5f && view.Position.Z < -8);
    }

    [Theory]
    [InlineData("HappyEaster")]
    [InlineData("TerrifyingRoar")]
    [InlineData("Howitzer")]
    [InlineData("MightyShout")]
    [InlineData("RocketSkates", false)]
    [InlineData("ShieldWall", false)]
    public void OnTheWayToWhoeverUsesAPowerAndBackTheViewKeepsHimAndDoesNotWhirl(string ability, bool human = true)
    {
        var power = new Power(ability, options: human ? Hands.HumanAtHome : new() { AwayTeam = 1, AwayTeamHuman = true });
        var (match, mixer) = (power.Match, power.Match.Presenter.Mixer);
        // The follow camera is put in its place and one frame is played before the measuring
        // starts, so that the jump does not count as a turn of the view.
        match.Presenter.CurrentFollowCamera.ForceReset();
        var steps = Steps(match.For(1 / 60f));
        power.Fire();
        match.Until(() =>
        {
            Assert.True(Sees(match.Stadium.camera!, power.Caster.Position + Vector3.UnitY));
            Assert.InRange(steps().Degrees, 0, 9);
            // The way back counts too: the test ends only when no close-up is left and a single
            // camera remains in the mix.
            return match.Presenter.InCloseUp is null && mixer.GameCameraMixes.Count == 1;
        }, within: 12);
    }

    [Fact]
    public void APowerThatIsBrokenOffAtItsStartDoesNotThrowTheViewIntoTheCloseUp()
    {
        var power = new Power("TerrifyingRoar", options: Hands.HumanAtHome);
        var match = power.Match;
        match.Presenter.CurrentFollowCamera.ForceReset();
        // After 0.15 seconds the blend towards the close-up is still running, and the caster is
        // knocked out of his power in the middle of it.
        power.Fire().Match.For(0.15f);
        var steps = Steps(match);
        power.Caster.stateManager.StartChainChecked();
        // The frame is played in the loop's condition, so the first question covers only what the
        // check itself did to the view. The loop ends when a follow camera alone is mixed in
        // fully.
        do Assert.InRange(steps().Metres, 0, 2);
        while (match.For(1 / 60f).Presenter.Mixer.GameCameraMixes is not [{ Camera: FollowCameraBase, MixAmount: 1 }]);
    }

    [Fact]
    public void TheViewFliesEvenlyWithAGreatShotIntoTheGoal()
    {
        var match = new Drill().Match.Launch(new(4, 0.5f, 4), new(-4, 0, 40));
        match.Puck.Shot.ShootingPlayer = match.HomeTeam.players[1];
        match.Presenter.BlendToFollowPuckShotUnstoppableCamera();
        // The blend has to be over before measuring, or its own movement would be counted as part
        // of the flight.
        match.For(kBlendDurationFast);
        var steps = Steps(match);
        while (match.Puck.Position.Z < 26)
        {
            match.For(1 / 60f);
            var (metres, degrees) = steps();
            // The lower bound matters as well, for a view that stops while the puck flies on would
            // stay under the upper one.
            Assert.InRange(metres, 0.1f, 0.4f);
            Assert.InRange(degrees, 0, 2);
        }
    }

    [Theory]
    [InlineData("Howitzer")]
    [InlineData("RollOutTheLongNines")]
    public void FromWhereverAGreatShotIsFiredItsShooterIsSeenWindingUp(string ability)
    {
        var power = new Power(ability, options: Hands.HumanAtHome).Fire();
        var (match, caster) = (power.Match, power.Caster);
        World.Current.ScreenSize = new(960, 720);
        var mixer = match.Presenter.Mixer;
        // The close-up must be alone in the mix, since a remaining blend would falsify the places
        // tried below.
        match.Until(() => mixer.GameCameraMixes is [{ Camera: CameraSpecialShot }]);
        for (int x = -12; x <= 12; x += 4)
            for (int y = 1; y <= 26; y += 5)
            {
                // The factor turns the place for a side that attacks towards negative Z, so the 42
                // places lie in the attacking half for either direction.
                caster.RinkPosition = new Vector2(x, y) * caster.team.forwardZValue;
                mixer.DoUpdate(0);
                Assert.True(Sees(match.Stadium.camera!, caster.Position + Vector3.UnitY), $"{x}, {y}");
            }
    }

    [Fact]
    public void APuckOutsideTheRinkIsNotFollowed()
    {
        var match = Play.InPlay().Launch(new(0, 0.1f, 10), default);
        var camera = match.Presenter.CurrentFollowCamera;
        // Drops any smoothing and gives the place the camera wants for the present puck. Without
        // the reset, a slow camera could seem to ignore a puck that it merely had not reached yet.
        Vector3 Snap()
        {
            camera.ForceReset();
            camera.UpdateCamera(0);
            return camera.Position;
        }

        var before = Snap();
        // At Z 33 the puck lies beyond the end of the rink, and the camera must want the same
        // place as before.
        match.Puck.ResetPuck(new(0, 4, 33));
        Assert.Equal(before, Snap());
    }

    /// <summary>How far the view goes and turns from one question to the next.</summary>
    static Func<(float Metres, float Degrees)> Steps(Match match)
    {
        var view = match.Stadium.camera!.Owner;
        var (eye, rotation) = (view.Position, view.Rotation);
        // The function keeps the last place and rotation between calls. It therefore has to be
        // called once a frame for its values to be steps per frame, and the first call measures
        // from the moment Steps was called.
        return () =>
        {
            var step = (Vector3.Distance(eye, view.Position), Rotations.Angle(rotation, view.Rotation));
            (eye, rotation) = (view.Position, view.Rotation);
            return step;
        };
    }

    /// <summary>
    /// The depth is tested too, because a point behind the lens can also be projected to
    /// coordinates between 0 and 1.
    /// </summary>
    static bool Sees(Camera lens, Vector3 point) => lens.WorldToViewport(point) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
}
