/*
 * Checks which camera the match presenter shows at faceoffs, in play, after goals and in slow
 * motion, and how hits shake the view. The tests read the mixer's list of cameras, which holds
 * several while a blend runs and one when it has settled, and compare this with the lens itself.
 * Most wait for a match state and then step a few tenths of a second, so the checks bracket the
 * moment of a change.
 */
using static ZazovaZido.MatchPresenter;
using static ZazovaZido.RinkConstants;

namespace Blueline.Tests;

public class DirectorTests
{
    static GameCamera[] Shown(Match match) => [.. match.Presenter.Mixer.GameCameraMixes.Select(mix => mix.Camera)];
    static Vector3 Eye(Match match) => match.Stadium.camera!.Owner.Position;

    [Fact]
    public void EveryFaceoffShowsItsOwnSpotFromAboveAndThenCloseUp()
    {
        var match = Play.InPlay();
        var director = match.Presenter;
        var start = director.FaceoffCloseupStartCamera;
        var end = director.FaceoffCloseupEndCamera;
        foreach (var location in (RinkFaceoffLocation[])[RinkFaceoffLocation.NeutralDefensiveLeft, RinkFaceoffLocation.Center])
        {
            // The location must be set before play is stopped, since the stop leads to the next
            // faceoff. Waiting for play first lets the second round begin after the first faceoff
            // is over.
            match.UntilState(StatePaths.InPlay).StateManager.SetNextFaceoffLocation(location);
            match.StateManager.StopPlayManual();
            match.UntilState(StatePaths.PrepareFaceoff).For(0.1f);
            Assert.Equal(director.FaceoffCamera.Position, Eye(match));

            match.UntilState(StatePaths.Faceoff).For(0.2f);
            // The height lies strictly between those of the two close-up cameras, so the view is
            // caught on its way down. A quarter of a second later only the end camera may be left.
            Assert.InRange(Eye(match).Y, end.CameraHeight + 0.1f, start.CameraHeight - 0.1f);
            match.For(0.25f);
            Assert.Equal([end], Shown(match));
            var spot = match.Stadium.camera!.WorldToViewport(GetPosition(location, 1).RinkToWorldVector());
            Assert.Equal(0.5, spot.X, 0.01);
            Assert.InRange(spot.Z, 3, 7);
        }
    }

    [Fact]
    public void AnotherHeightBlendsInDuringAPauseAndLooksAtThePresentPlay()
    {
        var match = Play.InPlay();
        var director = match.Presenter;
        director.SetFollowCamera(FollowType.Low);
        match.For(0.5f).Launch(new(8, 0.1f, 24), default).For(0.7f);
        // With the timescale at 0 the play stands still, but the blend below must go on, so it
        // cannot run on scaled time.
        TimescaleStack.SetTimescale("Test", 0);
        var low = Eye(match.For(0.1f));

        // Two steps lead from Low to Medium. The second is taken before the first has blended,
        // which is why three cameras are mixed shortly afterwards.
        director.NextFollowCamera();
        director.NextFollowCamera();
        Assert.Equal(FollowType.Medium, director.CameraFollowType);
        Assert.Equal(3, Shown(match.For(0.3f)).Length);
        Assert.Equal([director.MainFollowCamera], Shown(match.For(0.1f)));
        // The puck went to Z 24 while the low camera was in use. The medium one must stand near
        // the low one's place and not where it was last used.
        Assert.Equal(low.Z, Eye(match).Z, tolerance: 6f);
    }

    [Fact]
    public void AHeightChosenAtAFaceoffWaitsForPlay()
    {
        var match = Play.Match().UntilState(StatePaths.Faceoff).For(0.5f);
        match.Presenter.PreviousFollowCamera();
        // The choice is stored, but the close-up stays alone on the screen. The chosen height
        // shows when play begins.
        Assert.Equal([match.Presenter.FaceoffCloseupEndCamera], Shown(match));
        Assert.Equal([match.Presenter.ExtraFollowCamera2], Shown(match.UntilState(StatePaths.InPlay)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheGoalCameraComesAfterASecondUnlessTheGoalIsSkipped(bool skipped)
    {
        var match = Play.InPlay().For(2);
        var director = match.Score(match.HomeTeam.players[1]).Presenter;
        if (skipped) match.StateManager.Skip(false);
        // The checks at 0.9 and 1.1 seconds after the goal enclose the second after which the goal
        // camera takes over. A skipped goal goes to the faceoff camera and must still be there
        // when that second is over.
        Assert.Equal([skipped ? director.FaceoffCamera : director.MainFollowCamera], Shown(match.For(0.9f)));
        Assert.Equal([skipped ? director.FaceoffCamera : director.GoalCamera], Shown(match.For(0.2f)));
        if (!skipped) Assert.Equal(0.5, match.Stadium.camera!.WorldToViewport(match.HomeTeam.players[1].Position).X, 0.02);
    }

    [Theory]
    [InlineData(-7.5f, 24.7f, -26)]
    [InlineData(5, 20, 30)]
    public void AScorerWhoRacesToTheBoardsIsStillSeenInTheFace(float x, float y, float heading)
    {
        var match = Play.InPlay();
        var scorer = match.HomeTeam.players[1];
        scorer.movementAI.WarpToTarget(new Vector2(x, y), heading);
        scorer.Motion.ForceCurrentState(heading, 9, 0, 0, AnimationState.Skate);
        match.Score(scorer).For(2.2f);
        Assert.Equal([match.Presenter.GoalCamera], Shown(match));
        // The height is taken out so that only the direction along the ice counts. Up to 60
        // degrees from his forward direction the camera sees him from the front.
        var towardsCamera = (match.Stadium.camera!.Owner.Position - scorer.Position) with { Y = 0 };
        Assert.InRange(Vectors.Angle(scorer.Forward, towardsCamera), 0, 60);
    }

    [Fact]
    public void AChargedShotFliesInSlowMotionAndPlayGoesOnAtFullSpeed()
    {
        var match = Play.InPlay();
        // Nothing is set up here: the match plays by itself until some shot slows the time.
        match.Until(() => Time.Scale < 1, within: 600);
        Assert.Equal((kSlowMotionSpeedScale, PuckShot.ShotTypes.Charged), (Time.Scale, match.Puck.Shot.ShotType));
        match.Until(() => Time.Scale == 1, within: 13);
        Assert.False(match.Puck.Shot.InProgress);
    }

    [Fact]
    public void SlowMotionEndsWhenTheShotComesBackOffThePost()
    {
        // The puck starts just outside half the goal's width and flies along Z, so that it meets
        // the post and comes back.
        var match = new Drill().Match.Launch(new(RinkConstants.kGoalSize.X / 2 + 0.03f, 0.5f, 26.9f), new(0, 0, 40));
        // A launched puck is no shot by itself, so the state of an unstoppable one and the slow
        // motion are set by hand.
        match.Puck.Shot.InProgress = true;
        match.Puck.Shot.SetUnstoppable(true, match.Players[1], false);
        match.Presenter.SetSlowMotionActive(true);

        match.Until(() => Time.Scale == 1, within: 1);

        // The shot is still under way when full speed returns, so it is the rebound that ends the
        // slow motion and not the end of the shot.
        Assert.True(match.Puck.Shot.InProgress);
    }

    [Fact]
    public void AHitShakesTheViewBrieflyAndAFailedOneLess()
    {
        var match = Play.Match().UntilState(StatePaths.Faceoff).For(0.5f);
        var view = match.Stadium.camera!.Owner;
        var still = match.Presenter.FaceoffCloseupEndCamera.Owner;
        // For small angles the distance between two unit vectors is nearly the angle in radians:
        // 0.0175 gives about 1 degree. The faceoff camera does not shake and serves as the
        // reference.
        float Tilt() => Vector3.Distance(view.Up, still.Up) * Maths.RadiansToDegrees;
        // Steps 24 frames and returns the largest tilt among them. Reading it therefore also plays
        // the shake out.
        float Peak() => Enumerable.Range(0, 24).Max(_ =>
        {
            World.Current.Step();
            return Tilt();
        });

        match.OnSmashChecked.Raise(match.Players[0]);
        float hard = Peak();
        Assert.InRange(hard, 0.5f, 1.5f);
        // The view must be level again here, or the rest of the first shake would count towards
        // the second.
        Assert.Equal(0, Tilt(), tolerance: 0.001f);
        match.OnBodyCheckFailed.Raise(default!);
        Assert.InRange(Peak(), 0.05f, hard / 2);
    }
}
