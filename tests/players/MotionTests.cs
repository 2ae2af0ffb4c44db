/*
 * Drives a skater's or goalie's motion directly and checks speed, facing, animation states and the
 * events they report. The constructor switches off the players' animators, so that no behaviour
 * overrides the wishes a test writes; the animator still serves as the place where the Ready
 * parameter is read. Tests usually put the skater somewhere with Place, set a desired heading and
 * velocity or force an animation state, and then run the match in seconds or the world in single
 * frames. A distance per frame times 60 is a speed per second.
 */
namespace Blueline.Tests;

/// <summary>One player alone on the ice of a running match, steered by the test instead of by his behaviours.</summary>
public sealed class MotionTests
{
    /// <summary>
    /// The test framework makes a new instance for each case, so no case inherits another's match.
    /// </summary>
    readonly Match match = Play.InPlay();
    readonly Player skater, goalie;

    public MotionTests()
    {
        skater = match.Players.First(player => player.IsOutfield);
        goalie = match.Players.First(player => player.IsGoalieOrExtra);
        // Leaves the puck at rest in a corner, away from where the tests skate.
        match.Launch(new(-10, 0, 24), Vector3.Zero);
        foreach (var (index, player) in match.Players.Index())
        {
            player.stateManager.Animator.Enabled = false;
            // Lines everybody up along one side, 2 m apart from z = -8 on, which clears the middle
            // for the test.
            player.RinkPosition = new(-11, 2 * index - 8);
            player.Motion.ForceHalt();
        }
        match.For(0.1f);
    }

    HockeyPlayerMotion Motion => skater.Motion;

    [Fact]
    public void ASprintTopsOutAtTheSkatersSpeedAndHeCoversWhatHeReports()
    {
        // Starting far down the rink leaves room for three seconds of sprinting, up to 33 m at 11
        // m/s.
        Place(new(0, -22), heading: 0, speed: 0);
        Motion.desiredForwardVelocity = skater.GetSprintSpeed(1);
        // The first second is for speeding up; the distance is measured over the two after it.
        match.For(1);
        var from = skater.RinkPosition;
        match.For(2);

        Assert.InRange(Motion.CurrentForwardVelocity, 7, 11);
        Assert.Equal(skater.GetSprintSpeed(1), Motion.CurrentForwardVelocity, 0.01);
        Assert.Equal(Motion.CurrentForwardVelocity, Vector2.Distance(from, skater.RinkPosition) / 2, 0.01);
    }

    [Theory]
    [InlineData(90, 0)]
    [InlineData(20, 7.52f)]
    public void TheBoardsTakeTheSpeedThatGoesIntoThemAndLetHimGoAgain(float heading, float slidingSpeed)
    {
        // At 20 degrees the part along the boards is 8 * cos 20 = 7.52 and survives, while 8 * sin
        // 20 = 2.74 goes into them and is lost. At 90 degrees nothing is left.
        Place(new(11.5f, -12), heading, speed: 8);
        match.Until(() => Motion.CurrentVelocityVector.X < 1, within: 1);
        Assert.Equal(slidingSpeed, Motion.CurrentVelocityVector.Y, 0.3);
        match.For(0.5f);
        Assert.InRange(skater.RinkPosition.X, 12.3f, 12.7f);

        // Turning away must free him: he has to get from about 12.5 to below 10.
        Motion.desiredHeadingAngle = -90;
        match.Until(() => skater.RinkPosition.X < 10, within: 1.5f);
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(-5, true)]
    [InlineData(2.9f, false)]
    public void AFlipTurnChangesTheWayHeFacesButNotTheWayHeGoes(float speed, bool flips)
    {
        Place(Vector2.Zero, heading: 0, speed);
        Motion.desiredHeadingAngle = 180;
        // Facing 180 degrees and moving at -speed is the same path over the ice as before, so what
        // is wished for is a change of facing only. At 2.9 he is too slow for a flip and gets the
        // Stop state instead.
        Motion.desiredForwardVelocity = -speed;
        match.For(0.03f);
        Assert.Equal(flips ? AnimationState.Turn180 : AnimationState.Stop, Motion.CurrentAnimationState);
        if (!flips) return;

        for (int frame = 0; frame < 60; frame++)
        {
            var place = skater.Owner.Position;
            var facing = skater.Owner.Forward;
            World.Current.Step();
            // His path must hold through the whole turn, hence a check in each frame and not just
            // at the end.
            Assert.Equal(speed, (skater.Owner.Position.Z - place.Z) * 60, 0.6);
            // At 10 degrees a frame at most, the half turn takes 18 frames or more and cannot
            // happen in a jump.
            Assert.InRange(Vectors.Angle(facing, skater.Owner.Forward), 0, 10);
        }
        Assert.Equal((AnimationState.Skate, "Locomotion/Skate"), (Motion.CurrentAnimationState, Motion.Model.CurrentPath()));
        Assert.Equal(-1, skater.Owner.Forward.Z, 0.001);
        // The sign has changed because he now faces -z while still gliding towards +z.
        Assert.Equal(-speed, Motion.CurrentForwardVelocity, 0.1);
    }

    [Theory]
    [InlineData(AnimationState.Pass)]
    [InlineData(AnimationState.Skate)]
    public void AFlipTurnThatIsCutShortSwingsBackWhileHeGlidesOn(AnimationState interruption)
    {
        Place(Vector2.Zero, heading: 0, speed: 5);
        Motion.desiredHeadingAngle = 180;
        Motion.desiredForwardVelocity = -5;
        // Waits until he has turned more than 120 degrees, so that the interruption finds him
        // facing mostly backwards.
        match.Until(() => skater.Owner.Forward.Z < -0.5f, within: 0.5f);
        // The wish is turned back together with the state; otherwise he would still be heading for
        // 180 degrees.
        Motion.desiredHeadingAngle = 0;
        Motion.desiredForwardVelocity = 5;
        Motion.SetAnimationState(interruption);
        // Twelve frames of at most 20 degrees allow 240, enough to swing back from any angle
        // without a snap.
        for (int frame = 0; frame < 12; frame++)
        {
            var place = skater.Owner.Position;
            var facing = skater.Owner.Forward;
            World.Current.Step();
            Assert.Equal(5, (skater.Owner.Position.Z - place.Z) * 60, 0.1);
            Assert.InRange(Vectors.Angle(facing, skater.Owner.Forward), 0, 20);
        }
        Assert.Equal(1, skater.Owner.Forward.Z, 0.001);
    }

    [Fact]
    public void TheStrideRunsOnUnbrokenThroughStartsTurnsAndStops()
    {
        Place(Vector2.Zero, heading: 0, speed: 0);
        HashSet<AnimationState> seen = [];
        // In turn a start, a turn at speed, a sharp turn of 170 degrees, a stop and skating
        // backwards, each for 45 frames or 0.75 s.
        foreach (var wish in ((float Heading, float Speed)[])[(0, 10), (50, 6), (-120, 9), (-120, 0), (-120, -4)])
        {
            (Motion.desiredHeadingAngle, Motion.desiredForwardVelocity) = wish;
            for (int frame = 0; frame < 45; frame++)
            {
                float before = Motion.Model.CurrentState().NormalizedTime;
                World.Current.Step();
                // The stride's progress in cycles per second. A restarted animation would make the
                // difference negative and a frozen one zero, so the range catches both.
                Assert.InRange((Motion.Model.CurrentState().NormalizedTime - before) * 60, 0.49f, 1.68f);
                seen.Add(Motion.CurrentAnimationState);
            }
        }
        // Sorted by enum value, since a set promises no order. Turn180 is absent: even the 170
        // degree turn is skated, as the wished speed stays forward.
        Assert.Equal([AnimationState.Skate, AnimationState.Stop], seen.Order());
    }

    [Theory]
    [InlineData(AnimationState.Pass, 1, 0)]
    [InlineData(AnimationState.WristShot, 1, 0)]
    [InlineData(AnimationState.SlapShotRelease, 1, 0)]
    [InlineData(AnimationState.Clearance, 1, 0)]
    [InlineData(AnimationState.PokeCheck, 1, 0)]
    [InlineData(AnimationState.BodyCheck, 1, 0)]
    [InlineData(AnimationState.PokeCheckedKeep, 0, 1)]
    [InlineData(AnimationState.BodyCheckedKeep, 0, 1)]
    [InlineData(AnimationState.PokeCheckedLose, 0, 1)]
    [InlineData(AnimationState.BodyCheckedLose, 0, 1)]
    [InlineData(AnimationState.ChainChecked, 0, 1)]
    [InlineData(AnimationState.SmashChecked, 0, 1)]
    public void AnActionReportsItsMomentsOnceSaysReadyAndReturnsToSkating(AnimationState action, int hits, int ends)
    {
        // Both models run through the same list, because each has to report the same moments.
        foreach (var player in (Player[])[skater, goalie])
            foreach (float direction in (float[])[-float.MaxValue, -0.001f, 1, 101, 201])
            {
                // In the rows above, actions he performs report one hit and no end; checks he
                // suffers report one end and no hit.
                var motion = player.Motion;
                var seen = (Hits: 0, Ends: 0);
                motion.onHitEvent.Add(this, (_, _) => seen.Hits++);
                motion.onEndEvent.Add(this, (_, _) => seen.Ends++);
                // Cleared first, so that a true value at the end was set by this action and not by
                // the one before.
                player.stateManager.Animator.ResetTrigger(PlayerParameters.Ready);
                motion.SetActionDirection(direction);
                motion.SetAnimationState(action);

                // The extra 0.05 s leaves time for Ready to arrive and for a surplus event to be
                // counted.
                match.Until(() => motion.CurrentAnimationState == AnimationState.Skate, within: 2.5f).For(0.05f);
                Assert.Equal(((hits, ends), true), (seen, player.stateManager.Animator.GetBool(PlayerParameters.Ready)));
                // Handlers left in place would still be attached when the next direction adds its
                // own.
                motion.onHitEvent.Remove(this);
                motion.onEndEvent.Remove(this);
            }
    }

    [Fact]
    public void EveryAnimationStateHasAStateInBothModelsAndAWayBack()
    {
        // The walk stops before RollOutTheLongNines, so that value and those above it need no
        // state in the models.
        foreach (var player in (Player[])[skater, goalie])
            foreach (var state in Enum.GetValues<AnimationState>().Where(state => state < AnimationState.RollOutTheLongNines))
            {
                // A frozen player's motion passes on even those states that skating would replace at once.
                player.Frozen = true;
                player.Motion.SetAnimationState(state);
                match.For(0.05f);
                // The path is split because a state may lie inside a nested graph, as Skate does
                // in "Locomotion/Skate".
                Assert.Contains(NameInGraph(state), player.Motion.Model.CurrentPath().Split('/'));

                player.Frozen = false;
                player.Motion.ForceHalt();
                // Proves the way back and also gives the next state a clean start.
                match.Until(() => player.Motion.Model.CurrentPath() == "Locomotion/Skate", within: 0.5f);
            }
    }

    [Theory]
    [InlineData(AnimationState.PokeCheck, 0.15f)]
    [InlineData(AnimationState.SlapShot, 1.5f)]
    public void AnActionThatCodeCutsShortStillSaysReady(AnimationState action, float after)
    {
        Motion.SetAnimationState(action);
        match.For(after);
        // Cleared just before the cut, so the Ready awaited below has to come from cutting the
        // action short.
        skater.stateManager.Animator.ResetTrigger(PlayerParameters.Ready);
        // A slap shot is ended through its own cancel state, the poke check by going straight to
        // skating.
        Motion.SetAnimationState(action == AnimationState.SlapShot ? AnimationState.SlapShotCancel : AnimationState.Skate);
        match.Until(() => skater.stateManager.Animator.GetBool(PlayerParameters.Ready), within: 0.4f);
    }

    [Theory]
    [InlineData(AnimationState.Pass)]
    [InlineData(AnimationState.BodyCheckedKeep)]
    public void ACheckInAnyFrameOfAnotherMovementIsPlayedToItsOwnEnd(AnimationState interrupted)
    {
        var mind = skater.stateManager.Animator;
        var late = skater.Owner.Add(new LateCaller());
        int ends = 0;
        Motion.onEndEvent.Add(this, (_, _) => ends++);
        // Interrupts after 1 to 31 frames, one length per round, so that blends and event moments
        // of the first movement are hit too.
        for (int frames = 1; frames < 32; frames++)
        {
            Motion.SetAnimationState(interrupted);
            match.For(frames / 60f);
            // Runs in the next step. Counter and trigger are reset inside it because the
            // interrupted movement may report its own end up to that moment.
            late.Once = () =>
            {
                mind.ResetTrigger(PlayerParameters.Ready);
                ends = 0;
                Motion.SetAnimationState(AnimationState.PokeCheckedLose);
            };
            match.For(0.3f);
            bool ready = mind.GetBool(PlayerParameters.Ready);
            // After 0.3 s the new check must still be playing. An end or a Ready seen here could
            // only have leaked from the movement it replaced.
            Assert.Equal((AnimationState.PokeCheckedLose, false, 0), (Motion.CurrentAnimationState, ready, ends));
            match.Until(() => ends == 1, within: 1.5f).For(0.05f);
        }
    }

    [Fact]
    public void ThePuckPassesThroughItsLastCarrierForOneSecond()
    {
        Motion.SetPossession(true);
        match.For(0.2f);
        Assert.Equal(1, Motion.PuckPossessionWeight);

        Motion.SetPossession(false);
        // At 0.9 s his colliders are still on the possession layer; at 1.1 s they are back on the
        // normal one.
        match.For(0.9f);
        // Needed because Assert.All passes on an empty collection.
        Assert.NotEmpty(Motion.Colliders);
        Assert.All(Motion.Colliders, part => Assert.Equal((int)Layer.CollisionPossessionPlayer, part.Owner.Layer));
        match.For(0.2f);
        Assert.All(Motion.Colliders, part => Assert.Equal((int)Layer.CollisionPlayer, part.Owner.Layer));
        Assert.Equal(0, Motion.PuckPossessionWeight);
    }

    [Fact]
    public void TheNewestSpeedModifierCountsAndNoneOutlastsThePlay()
    {
        var modifiers = skater.speedModifiers;
        // The older modifier lasts 100 s and the newer 1 s. While both run the newer one's 2
        // counts alone, not 0.5 * 2; once it has expired the older shows again.
        modifiers.AddFixedDuration(0.5f, null, 100);
        modifiers.AddFixedDuration(2, null, 1);
        Assert.Equal(2, modifiers.CurrentScale);
        match.For(1.1f);
        Assert.Equal(0.5f, modifiers.CurrentScale);
        // The older modifier still has almost 99 s to run, so it is the end of play that removes
        // it.
        match.SoundHorn().For(0.05f);
        Assert.Equal(1, modifiers.CurrentScale);
    }

    [Fact]
    public void AFlungGoalieSlidesEvenlyAndThenStopsShortOfTheTarget()
    {
        goalie.RinkPosition = Vector2.Zero;
        goalie.fixedMotion.BeginNewMotion(new(7, 0), 1.247f, 0.477f);
        match.For(0.5f);
        // An even glide of 7 / 1.247 = 5.61 m/s gives 2.81 m after half a second.
        Assert.Equal(7 / 1.247 * 0.5, goalie.RinkPosition.X, 0.01);
        match.For(1);
        // He stops well before 7. For comparison, 5.61 m/s over 1.247 - 0.477 = 0.77 s comes to
        // 4.32 m.
        Assert.InRange(goalie.RinkPosition.X, 4.1f, 4.5f);
    }

    /// <summary>
    /// Stop has no graph state of its own; the models show Skate for it.
    /// </summary>
    static string NameInGraph(AnimationState state) => state == AnimationState.Stop ? "Skate" : state.ToString();

    /// <summary>
    /// Forces heading and speed at once, so a test starts at full speed with no run-up. The coast
    /// deceleration is fixed first, which keeps the loss while gliding the same across tests.
    /// </summary>
    void Place(Vector2 at, float heading, float speed)
    {
        skater.RinkPosition = at;
        Motion.coastDeceleration = 1;
        Motion.ForceCurrentState(heading, speed, 0, 0, AnimationState.Skate);
    }

    /// <summary>Acts once between the motion's step and the model's, as a behaviour state does.</summary>
    sealed class LateCaller : Component
    {
        public Action? Once;

        protected override void Step()
        {
            Once?.Invoke();
            // Cleared after the call, so an action that sets Once again from inside would lose
            // what it set.
            Once = null;
        }
    }
}
