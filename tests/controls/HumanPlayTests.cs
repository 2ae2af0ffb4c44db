using Blueline.Tools;

namespace Blueline.Tests;

public class HumanPlayTests
{
    Match match = null!;

    HumanGameControls Controls => match.Observers.OfType<HumanGameControls>().Single();
    Player Controlled => Controls.HumanController.ControlledPlayer!;
    List<Player> Ours => SkatersOf(match.HumanTeam!);
    List<Player> Theirs => SkatersOf(match.AITeam);

    [Theory]
    [InlineData(true, Key.Right, 1, 0)]
    [InlineData(true, Key.W, 0, 1)]
    [InlineData(false, Key.PadUp, 0, 1)]
    [InlineData(false, Key.A, -1, 0)]
    public void TheSkaterGoesWhereTheKeyPointsOnTheScreen(bool atHome, Key key, float x, float y)
    {
        Begin(Play.Even with { HomeTeamHuman = atHome, AwayTeamHuman = !atHome });
        Carry(Ours[0], at: Vector2.Zero);
        Input.Feed.Press(key);
        match.For(1);
        var camera = match.Stadium.camera!;
        var ahead = Controlled.Position + Controlled.Motion.CurrentVelocityVector.RinkToWorldVector() * 0.2f;
        var way = (camera.WorldToScreen(ahead) - camera.WorldToScreen(Controlled.Position)).AsVector2();
        Assert.InRange(Vectors.Angle(way, new Vector2(x, y)), 0, 30);
        Assert.True(Controlled.Motion.CurrentVelocityVector.Length() > 3);
    }

    /// <summary>The last point is where the super power's button lies when there is one to fire.</summary>
    [Theory]
    [InlineData(0.2f, 0.5f)]
    [InlineData(0.9f, 0.9f)]
    [InlineData(0.94f, 0.27f)]
    public void ADragAnywhereOnTheIceSkates(float x, float y)
    {
        Begin();
        Carry(Ours[0], at: Vector2.Zero);
        var point = World.Current.ScreenSize * new Vector2(x, y);
        Input.Feed.Touch(PointerPhase.Down, point);
        Input.Feed.Touch(PointerPhase.Move, point - Vector2.UnitX * 200);
        match.For(1);
        Assert.True(Controlled.Motion.CurrentVelocityVector.X * match.HumanTeam!.forwardZValue < -3);
    }

    [Fact]
    public void TheClickThatWinsAFaceoffGoesOnAsADrag()
    {
        match = Play.Match(options: Hands.HumanAtHome).UntilState(StatePaths.Faceoff);
        var faceoff = (MatchStateFaceoff)match.StateManager.State(match.Path);
        match.Until(() => faceoff.HitGround, within: 2);
        var point = World.Current.ScreenSize / 2;
        Input.Feed.Touch(PointerPhase.Down, point);
        match.For(1 / 60f);
        Input.Feed.Touch(PointerPhase.Move, point - Vector2.UnitX * 120);
        match.UntilState(StatePaths.InPlay, within: 0.1f).For(1.5f);
        Assert.True(Controlled.Motion.CurrentVelocityVector.X * match.HumanTeam!.forwardZValue < -3);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void ASlapShotThatIsLetGoOrHeldAsTheWindowLosesTheFocusIsStruckAfterThePause(bool letGo)
    {
        Begin();
        Carry(Ours[0], at: new(0, 12));
        Input.Feed.Press(Key.K);
        match.For(0.6f);
        Input.Feed.Hold(Key.K, !letGo);
        match.For(1 / 60f);
        World.Current.ApplicationPaused = true;
        match.For(0.2f);
        Assert.True(Hands.Hud.Pause.IsPaused);
        World.Current.ApplicationPaused = false;
        Hands.Hud.Pause.OnResumeButton();
        match.Until(() => match.Puck.Shot.InProgress, within: 1);
    }

    [Theory]
    [InlineData(Key.D)]
    [InlineData(Key.MouseRight)]
    [InlineData(null)]
    public void AnyKeyOrClickSkipsACelebrationUnlessItWasMeantForThePlay(Key? key)
    {
        Begin();
        Input.Feed.Press(Key.Up);
        Input.Feed.Press(Key.K);
        match.For(0.5f).Score(Ours[0]).For(0.2f);
        Input.Feed.Release(Key.K);
        Hands.Tap(Key.L);
        Hands.Click(World.Current.ScreenSize / 2);
        Assert.Equal(StatePaths.StopPlayGoal, match.For(1).Path);

        if (key is { } pressed) Hands.Tap(pressed);
        else Hands.Click(World.Current.ScreenSize / 2);
        Assert.True(match.For(0.1f).Presenter.TransitionCanvas.TransitionActive);
    }

    [Theory]
    [InlineData(12, Key.K, 0.1f, AnimationState.WristShot)]
    [InlineData(12, Key.PadEast, 0.6f, AnimationState.SlapShot)]
    [InlineData(-12, Key.J, 0.1f, AnimationState.Pass)]
    [InlineData(12, Key.MouseRight, 0.6f, AnimationState.SlapShot)]
    [InlineData(-12, Key.MouseWheel, 0.1f, AnimationState.Pass)]
    public void AButtonPlaysThePuck(float upIce, Key key, float seconds, AnimationState expected)
    {
        Begin();
        var carrier = Carry(Ours[0], at: new(0, upIce));
        HashSet<AnimationState> moves = [];
        Input.Feed.Press(key);
        for (int frame = 0; frame < 90 && match.PossessionPlayer == carrier; frame++)
        {
            if (frame == (int)(seconds * 60)) Input.Feed.Release(key);
            moves.Add(match.For(1 / 60f).PossessionPlayer?.Motion.CurrentAnimationState ?? AnimationState.Skate);
        }
        Assert.Contains(expected, moves);
        Assert.Null(match.PossessionPlayer);
        Assert.Equal(expected != AnimationState.Pass, match.Puck.Shot.InProgress);
    }

    [Fact]
    public void WhoLeansOnTheBoardsOrANetSkatesOnAlongThemWithoutAJolt()
    {
        Begin();
        var skater = Ours[0];
        int hits = 0;
        skater.Motion.OnHitBoards.Add(this, _ => hits++);
        var places = new (string Place, float X, float Y, Key[] Leans, Key[] Then, float Metres)[]
        {
            ("right boards", 12.5f, 10, [Key.Right], [Key.Right, Key.Up], 6),
            ("bench", -12.5f, 5, [Key.Left], [Key.Left, Key.Down], 6),
            ("bench", -12.5f, 5, [Key.Left], [Key.Left], 0),
            ("end boards", 3.5f, 30, [Key.Up], [Key.Up, Key.Left], 6),
            ("corner", 10.1f, 27.6f, [Key.Up, Key.Right], [Key.Up, Key.Left], 6),
            ("corner", 10.1f, 27.6f, [Key.Up, Key.Right], [Key.Up, Key.Right], 0),
            ("behind the net", 0.2f, 28.8f, [Key.Down], [Key.Down, Key.Left], 6),
            ("beside the net", 1.5f, 27.8f, [Key.Left], [Key.Left], 0),
            ("beside the net", 1.5f, 27.8f, [Key.Left], [Key.Down], 6),
        };
        foreach (var (place, x, y, leans, then, metres) in places)
        {
            Carry(skater, at: new(x, y), facing: place == "behind the net" ? -90 : 0);
            foreach (var key in leans) Input.Feed.Press(key);
            match.For(0.5f);
            foreach (var key in leans) Input.Feed.Release(key);
            foreach (var key in then) Input.Feed.Press(key);
            var start = skater.RinkPosition;
            hits = 0;
            for (int frame = 0; frame < 60; frame++)
            {
                var before = skater.RinkPosition;
                match.For(1 / 60f);
                Assert.InRange(Vector2.Distance(before, skater.RinkPosition) * 60, 0, 11);
            }
            foreach (var key in then) Input.Feed.Release(key);
            float moved = Vector2.Distance(start, skater.RinkPosition);
            Assert.True(MathF.Abs(moved - metres) < 1 && hits <= 1, $"{place}, {string.Join("+", then)}: {moved} m, {hits} hits");
        }
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.9f)]
    public void AGentleStickTurnsHimBackAtOnceToo(float tilt)
    {
        Begin();
        var skater = Carry(Ours[0], at: new(0, -10));
        Input.Feed.Stick = new(0, tilt);
        match.For(1);
        Input.Feed.Stick = new(0, -tilt);
        match.For(0.4f);
        Assert.InRange(skater.Motion.CurrentVelocityVector.Y * match.HumanTeam!.forwardZValue, -11, -1.5f);
    }

    [Theory]
    [InlineData(6, 12, AnimationState.SlapShot)]
    [InlineData(-6, -12, AnimationState.Clearance)]
    [InlineData(-3, 6, AnimationState.SlapShot)]
    public void WhatIsHeldForAPassComesThoughThePassIsLate(float from, float to, AnimationState expected)
    {
        Begin();
        Carry(Ours[0], at: new(0, from));
        var (receiver, ai, up) = (Ours[1], match.HumanTeam!.teamAI, match.HumanTeam.forwardZValue);
        receiver.movementAI.WarpToTarget(new Vector2(5, to) * up, 0);
        Input.Feed.Press(Key.K);
        match.For(0.05f).PossessionPlayer = null;
        match.Puck.Position = new(-8, 0.05f, from * up);
        ai.ExpectedNextPossessionPlayer = receiver;
        ai.ExpectedNextPossessionPlayerTime = Time.Now + 0.3f;
        match.For(0.4f);
        Assert.Same(receiver, Controlled);

        match.PossessionPlayer = receiver;
        match.Until(() => receiver.Motion.CurrentAnimationState == expected, within: 0.2f);
    }

    [Fact]
    public void ShootTappedRightAfterPassIsTheReceiversShot()
    {
        match = Play.InPlay(options: Hands.HumanAtHome, prepare: Play.WithoutCalls).For(1.5f);
        Carry(Ours[0], at: new(-6, 10));
        Ours[1].movementAI.WarpToTarget(new Vector2(5, 18) * match.HumanTeam!.forwardZValue, 0);
        Hands.Tap(Key.J, Key.K);
        match.Until(() => Ours[1].Motion.CurrentAnimationState == AnimationState.WristShot, within: 1.5f);
    }

    [Theory]
    [InlineData("free puck", 8, Key.K, 0.15f, 0.08f, AnimationState.WristShot)]
    [InlineData("free puck", 8, Key.K, 0.15f, 1, AnimationState.SlapShot)]
    [InlineData("free puck", -8, Key.K, 0.15f, 0.08f, AnimationState.Clearance)]
    [InlineData("free puck", 8, Key.J, 0.15f, 0.08f, AnimationState.Pass)]
    [InlineData("free puck", 8, Key.J, 0, 1, AnimationState.Pass)]
    [InlineData("free puck", 8, Key.K, 0.5f, 1, null)]
    [InlineData("fought for", 8, Key.K, 0.15f, 0.08f, null)]
    [InlineData("just theirs", -8, Key.K, 0.15f, 1, null)]
    [InlineData("passed to him", 8, Key.J, 0.15f, 0.08f, AnimationState.Pass)]
    public void WhatIsPressedAMomentBeforeHeHasThePuckComesIfItWasMeantForThat(
        string puck, float upIce, Key key, float early, float held, AnimationState? expected)
    {
        Begin();
        var skater = Carry(Ours[0], at: new(0, upIce));
        var ai = match.HumanTeam!.teamAI;
        if (puck == "just theirs") match.For(0.1f).PossessionPlayer = Theirs[0];
        match.For(1 / 60f).PuckGoesLoose();
        skater.stateManager.StartIdle(AvoidanceOption.None);
        match.Puck.ResetPuck(skater.Position + skater.Forward * 3);
        if (puck == "fought for") Theirs[0].movementAI.WarpToTarget(skater.RinkPosition + new Vector2(2, 0), 0);
        if (puck == "passed to him")
        {
            ai.ExpectedNextPossessionPlayer = skater;
            ai.ExpectedNextPossessionPlayerTime = Time.Now + 1;
        }
        match.For(0.3f);

        AnimationState? came = null;
        Input.Feed.Press(key);
        for (int frame = 0; frame < (early + 0.4f) * 60 && came is null; frame++)
        {
            if (frame == (int)(held * 60)) Input.Feed.Release(key);
            if (frame == (int)(early * 60)) match.PossessionPlayer = skater;
            var state = match.For(1 / 60f).PossessionPlayer?.Motion.CurrentAnimationState;
            if (state is AnimationState.WristShot or AnimationState.SlapShot or AnimationState.Clearance or AnimationState.Pass)
                came = state;
        }
        Assert.Equal(expected, came);
    }

    [Fact]
    public void ADoubleTapOnPassIsOnePass()
    {
        match = Play.InPlay(options: Hands.HumanAtHome, prepare: Play.WithoutCalls).For(1.5f);
        Carry(Ours[0], at: new(-2, 10));
        Ours[1].movementAI.WarpToTarget(new Vector2(2, 13) * match.HumanTeam!.forwardZValue, 0);
        Hands.Tap(Key.J);
        match.For(0.15f);
        Hands.Tap(Key.J);
        match.Until(() => match.PossessionPlayer == Ours[1], within: 1);
        match.For(0.4f);
        Assert.Same(Ours[1], match.PossessionPlayer);
    }

    [Theory]
    [InlineData(Key.K, 0.1f, false)]
    [InlineData(Key.J, 0.1f, false)]
    [InlineData(Key.K, 0.3f, true)]
    [InlineData(Key.J, 0.3f, true)]
    public void WhatIsPressedBeforeHeCanSeeThatThePuckIsTakenIsNoCheckAndNoSwitch(Key key, float late, bool counts)
    {
        Begin();
        Carry(Ours[0], at: new(0, 8));
        Theirs[0].movementAI.WarpToTarget(new Vector2(4, 10) * match.HumanTeam!.forwardZValue, 0);
        match.PossessionPlayer = Theirs[0];
        match.Puck.Position = Theirs[0].Position;
        match.For(late);
        var before = Controlled;
        Input.Feed.Press(key);
        match.For(0.3f);
        Assert.Equal(counts, Controlled != before || Controlled.stateManager.BodyCheckChasing);
    }

    [Fact]
    public void LettingGoOfTheCheckWithNobodyNearKeepsTheChaseUntilSomebodyIs()
    {
        Begin();
        Carry(Theirs[0], at: new(0, 10));
        var hunter = Controlled.stateManager;
        Hands.Tap(Key.K);
        match.For(0.2f);
        Assert.Empty(hunter.playersInBodyCheckRange);
        Assert.True(hunter.BodyCheckChasing);

        Theirs[1].movementAI.WarpToTarget(Controlled.RinkPosition + Controlled.RinkForward, 0);
        match.Until(() => hunter.player.Motion.CurrentAnimationState == AnimationState.BodyCheck, within: 0.2f);
    }

    [Fact]
    public void ATappedCheckThatFindsNobodyForLongIsForgotten()
    {
        Begin();
        Carry(Theirs[0], at: new(0, 10));
        var hunter = Controlled.stateManager;
        Hands.Tap(Key.K);
        for (int frame = 0; frame < 100; frame++)
        {
            hunter.player.movementAI.WarpToTarget(new Vector2(0, -20) * match.HumanTeam!.forwardZValue, 0);
            match.For(1 / 60f);
        }
        Assert.False(hunter.BodyCheckChasing);
    }

    [Theory]
    [InlineData(8, Key.J, AnimationState.Pass)]
    [InlineData(8, Key.K, AnimationState.WristShot)]
    [InlineData(-8, Key.K, AnimationState.Clearance)]
    public void WhatIsTappedWhileHeStumblesFromACheckComesAsSoonAsHeStands(float y, Key key, AnimationState action)
    {
        Begin();
        Carry(Ours[0], at: new(0, y));
        var carrier = Controlled;
        carrier.Motion.SetAnimationState(AnimationState.PokeCheckedKeep);
        Hands.Tap(key);
        Assert.Equal(AnimationState.PokeCheckedKeep, carrier.Motion.CurrentAnimationState);

        carrier.Motion.SetAnimationState(AnimationState.Skate);
        match.For(0.05f);
        Assert.Equal(action, carrier.Motion.CurrentAnimationState);
    }

    [Fact]
    public void WhoeverIsGivenToTheHumanEndsNoPokeThatHeHasBegunByHimself()
    {
        Begin();
        Carry(Theirs[0], at: new(0, 5));
        var before = Controlled;
        foreach (var mate in Ours.Where(skater => skater != before)) mate.stateManager.SetPokeCheckChaseState(true);
        int pokes = 0;
        match.OnPokeCheckStarted.Add(this, _ => pokes++);

        Hands.Tap(Key.J);
        match.For(0.2f);

        Assert.NotSame(before, Controlled);
        Assert.Equal(0, pokes);
    }

    [Fact]
    public void ACheckThatIsAskedForRightAfterPlayingThePuckAwayIsNotForgotten()
    {
        Begin();
        Carry(Ours[0], at: Vector2.Zero);
        match.PossessionPlayer = null;
        match.Puck.Position = new(0, 0.05f, 8);
        match.For(0.1f);
        Assert.True(match.HumanTeam!.teamAI.possession);

        Hands.Tap(Key.K);
        match.For(0.1f);

        Assert.True(Controlled.stateManager.BodyCheckChasing);
    }

    [Fact]
    public void EachNewOpposingCarrierHasTheSkaterChosenAnew()
    {
        Begin();
        Carry(Theirs[0], at: Vector2.Zero);
        var before = Controlled;
        var nearer = Ours.First(skater => skater != before);
        before.movementAI.WarpToTarget(new(0, -7), 0);
        nearer.movementAI.WarpToTarget(new(2, -5), 0);
        Theirs[1].movementAI.WarpToTarget(new(2, 0), 180);
        match.For(0.1f);
        Assert.Same(before, Controlled);

        match.PossessionPlayer = Theirs[1];
        match.Puck.Position = Theirs[1].Position;
        match.For(1 / 60f);
        Assert.Same(nearer, Controlled);
    }

    [Fact]
    public void APassThatFliesByDoesNotTakeTheSkaterAwayForAFewFrames()
    {
        Begin();
        Carry(Theirs[0], at: Vector2.Zero);
        var (mine, far) = (Controlled, Ours.First(skater => skater != Controlled));
        float up = match.HumanTeam!.forwardZValue;
        mine.movementAI.WarpToTarget(new(0, -4 * up), 0);
        far.movementAI.WarpToTarget(new(0, -20 * up), 0);
        match.For(0.1f).Launch(new(1, 0, -3 * up), new(0, 0, -25 * up));
        match.Until(() => match.HumanTeam.teamAI.CurrentChaser == far, within: 1).For(0.1f);
        Assert.Same(mine, Controlled);

        match.For(0.2f);
        Assert.Same(far, Controlled);
    }

    [Fact]
    public void WhoeverIsBesideTheCarrierKeepsTheStickForAWhileThoughSomebodyFartherOffIsSent()
    {
        Begin();
        Carry(Theirs[0], at: Vector2.Zero);
        var (mine, far) = (Controlled, Ours.First(skater => skater != Controlled));
        match.HumanTeam!.teamAI.AppointChaser(far, until: Time.Now + 5);
        Stay(0.6f);
        Assert.Same(mine, Controlled);

        Stay(0.4f);
        Assert.Same(far, Controlled);

        void Stay(float seconds)
        {
            for (int frame = 0; frame < seconds * 60; frame++)
            {
                mine.movementAI.WarpToTarget(match.Puck.RinkPosition + new Vector2(2, 0), 0);
                far.movementAI.WarpToTarget(match.Puck.RinkPosition + new Vector2(0, 12), 0);
                match.For(1 / 60f);
            }
        }
    }

    [Fact]
    public void TheStickLeavesWhoFallsThoughThePuckFliesAwayFromAll()
    {
        Begin();
        Carry(Theirs[0], at: Vector2.Zero);
        float up = match.HumanTeam!.forwardZValue;
        var fallen = Controlled;
        fallen.movementAI.WarpToTarget(new(0, -4 * up), 0);
        match.Launch(new(0, 0.05f, 2 * up), new(0, 0, 25 * up)).For(0.1f);
        Assert.Same(fallen, Controlled);

        fallen.stateManager.StartChainChecked();
        match.For(0.1f);

        Assert.Empty(match.HumanTeam.teamAI.chaserList);
        Assert.True(Controlled.CanChase);
    }

    [Theory]
    [InlineData(Key.K)]
    [InlineData(Key.L)]
    public void AHeldCheckKeepsTheSkaterUntilThePuckHasANewCarrier(Key check)
    {
        Begin();
        Carry(Theirs[0], at: Vector2.Zero);
        var mine = Controlled;
        mine.movementAI.WarpToTarget(new(0, -8), 0);
        Input.Feed.Press(check);
        match.For(0.1f);
        var nearer = Ours.First(skater => skater != mine);
        for (int frame = 0; frame < 120 && match.PossessionPlayer == Theirs[0]; frame++)
        {
            mine.movementAI.WarpToTarget(new(0, -8), 0);
            nearer.movementAI.WarpToTarget(match.Puck.RinkPosition + new Vector2(3, -2), 0);
            match.For(1 / 60f);
            Assert.Same(mine, Controlled);
        }

        match.PossessionPlayer = Theirs[1];
        match.Puck.Position = Theirs[1].Position;
        match.For(1 / 60f);
        Assert.NotSame(mine, Controlled);
    }

    [Fact]
    public void WhoeverWinsThePuckWithPokeHeldCanShootAtOnce()
    {
        Begin();
        Carry(Ours[0], at: new(0, 6));
        match.PossessionPlayer = null;
        match.Launch(new(0, 0, 10 * match.HumanTeam!.forwardZValue), Vector3.Zero);
        Input.Feed.Press(Key.Up);
        Input.Feed.Press(Key.L);
        match.Until(() => match.PossessionPlayer == Ours[0], within: 3);
        Input.Feed.Release(Key.L);
        Hands.Tap(Key.K);
        match.Until(() => Ours[0].Motion.CurrentAnimationState == AnimationState.WristShot, within: 0.2f);
    }

    [Theory]
    [InlineData(Key.K)]
    [InlineData(Key.L)]
    public void ACheckHeldSinceOnesOwnShotFlewBeginsWhenTheShotIsOver(Key check)
    {
        Begin();
        Carry(Ours[0], at: new(0, 8));
        Input.Feed.Press(Key.K);
        match.For(0.1f);
        Input.Feed.Release(Key.K);
        match.Until(() => match.Puck.Shot.InProgress, within: 1).For(0.1f);
        Input.Feed.Press(check);
        match.For(0.1f);
        Assert.False(IsChasing());

        match.Until(() => !match.Puck.Shot.InProgress, within: 3).For(0.1f);
        Assert.True(IsChasing());

        bool IsChasing() => Controlled.stateManager is var hunter
            && (check == Key.K ? hunter.BodyCheckChasing : hunter.PokeCheckChasing);
    }

    [Theory]
    [InlineData("ShinobiSkills", true)]
    [InlineData("ShieldWall", false)]
    public void AButtonHeldSinceHisPowerRanWorksWhenItIsOver(string ability, bool hasPuck)
    {
        var power = new Power(ability, options: Hands.HumanAtHome);
        match = power.Match;
        match.For(0.1f);
        Hands.Tap(Key.I);
        match.Until(() => power.Caster.stateManager.SpecialAbilityInProgress, within: 0.5f).For(0.2f);
        Input.Feed.Press(Key.K);
        power.UntilFinish();
        match.Until(() => hasPuck ? Controlled.Motion.CurrentAnimationState == AnimationState.SlapShot
            : Controlled.stateManager.BodyCheckChasing, within: 0.5f);
    }

    [Fact]
    public void EachPressOfSwitchBringsTheNextSkaterWhoThenStaysForAWhile()
    {
        Begin();
        Carry(Theirs[0], at: new(0, 5));
        for (int i = 0; i < 3; i++) Ours[i].movementAI.WarpToTarget(new(3 * i, -3 - 4 * i), 0);
        match.For(0.1f);
        List<Player> brought = [Controlled];
        for (int press = 0; press < 3; press++)
        {
            Hands.Tap(Key.J);
            match.For(0.1f);
            brought.Add(Controlled);
        }
        Assert.Equal(3, brought.Distinct().Count());
        Assert.Same(brought[0], brought[3]);

        Hands.Tap(Key.J);
        match.For(0.5f);
        Assert.Same(brought[1], Controlled);

        // Their pass is often why he was asked for.
        Theirs[1].movementAI.WarpToTarget(brought[0].RinkPosition + new Vector2(0, 2), 180);
        match.PossessionPlayer = Theirs[1];
        match.Puck.Position = Theirs[1].Position;
        match.For(0.4f);
        Assert.Same(brought[1], Controlled);
    }

    [Fact]
    public void WhoeverWasAskedForKeepsTheStickUntilSomebodyElseIsNearerToThePuck()
    {
        Begin();
        var carrier = Carry(Theirs[0], at: new(0, 5));
        match.For(0.1f);
        Hands.Tap(Key.J);
        match.For(0.1f);
        var asked = Controlled;
        var other = Ours.First(skater => skater != asked);
        float up = match.HumanTeam!.forwardZValue;

        // He has to turn back for the puck, so the other could be there sooner.
        Hold(askedAt: 4, otherAt: -6.5f);
        Assert.Same(asked, Controlled);
        Hold(askedAt: 5, otherAt: -2);
        Assert.Same(other, Controlled);

        void Hold(float askedAt, float otherAt)
        {
            for (int frame = 0; frame < 150; frame++)
            {
                carrier.movementAI.WarpToTarget(new(0, 5 * up), 180);
                asked.movementAI.WarpToTarget(new(1, (5 + askedAt) * up), 0);
                other.movementAI.WarpToTarget(new(1, (5 + otherAt) * up), 0);
                match.For(1 / 60f);
            }
        }
    }

    [Theory]
    [InlineData(-15, 0)]
    [InlineData(10, 8)]
    [InlineData(-29, 5)]
    public void StandingStillWithThePuckDoesNotRunDownTheClock(float upIce, float across)
    {
        Begin(Hands.HumanAtHome with { HomeTeamDifficulty = 1, AwayTeamDifficulty = 2 });
        var carrier = Carry(Ours[0], at: new(across, upIce));
        match.Until(() => match.PossessionPlayer != carrier, within: 20);
    }

    [Fact]
    public void ACheckKeyLetGoDuringHisPowerIsNotStuckAfterIt()
    {
        var power = new Power("TheBigHit", options: Hands.HumanAtHome);
        match = power.Match;
        match.For(0.1f);
        Assert.Same(power.Caster, Controlled);
        Input.Feed.Press(Key.K);
        match.For(0.1f);
        Assert.True(Controlled.stateManager.BodyCheckChasing);

        Hands.Tap(Key.I);
        match.Until(() => power.Caster.stateManager.SpecialAbilityInProgress, within: 0.5f).For(0.2f);
        Input.Feed.Release(Key.K);
        power.UntilFinish();
        match.For(0.2f);

        Assert.False(match.HumanTeam!.teamAI.LockChaserSelection);
        Assert.False(power.Caster.stateManager.BodyCheckChasing);
    }

    [Fact]
    public void ACheckKeyHeldThroughTheHornIsNotStuckInTheNextPeriod()
    {
        Begin();
        Carry(Theirs[0], at: new(0, 10));
        Input.Feed.Press(Key.L);
        Assert.True(match.For(0.1f).HumanTeam!.teamAI.LockChaserSelection);
        match.SoundHorn().For(0.5f);
        Input.Feed.Release(Key.L);
        match.UntilState(StatePaths.InPlay).For(0.1f);
        Assert.False(Controlled.stateManager.PokeCheckChasing);
    }

    [Fact]
    public void OneKnowsWhoOneIsOnAndOffTheScreen()
    {
        Begin();
        var skater = Carry(Ours[0], at: new(0, 12));
        var aiming = World.Find<IceAiming>()!;
        Assert.Contains(skater.playerData.CallName, Hands.Shown);
        Assert.Equal(Controls.PossessionCircleTint, skater.HighlightRenderer!.Owner.Get<ObjectHighlighter>()!.tint);
        Assert.True(aiming.PassLineRenderer.Enabled && aiming.ShotMarker.Enabled);
        Assert.DoesNotContain(World.Running<Canvas>(), canvas => canvas.Owner.Name == PanelNames.SpecialAbility);
        Assert.DoesNotContain(World.Running<ObjectHighlighter>(), ring => ring.IsOffscreenPlayerHighlight);

        // Straight behind the view, where the way to him has no extent across the rink.
        match.Presenter.Owner.SetActive(false);
        var camera = match.Stadium.camera!;
        camera.Owner.SetLocalPose(new(0, 12, 0), Rotations.Euler(20, 0, 0));
        skater.movementAI.WarpToTarget(new(0, -10), 0);
        match.For(2 / 60f);
        var arrow = World.Running<ObjectHighlighter>().Single(ring => ring.IsOffscreenPlayerHighlight).Owner;
        Assert.InRange(Vector2.Distance(camera.WorldToViewport(arrow.Position).AsVector2(), new(0.5f, 0)), 0, 0.02f);
        Assert.True(arrow.Forward.Z < -0.99f);
    }

    [Fact]
    public void WhoOnlyWatchesHasNoMarkersAndCanSkip()
    {
        match = Play.InPlay().For(1);
        Assert.DoesNotContain(World.Running<ObjectHighlighter>(), ring => ring.Owner.Above<Player>() is not null);
        match.Score(match.HomeTeam.ActiveRinkPlayers[0]).For(0.3f);
        Hands.Tap(Key.Space);
        Assert.True(match.Presenter.TransitionCanvas.TransitionActive);
    }

    [Fact]
    public void TheSameSeedAndKeysGiveTheSameMatch()
    {
        Vector2 PuckAfterAWhile()
        {
            match = Play.Match(5, Hands.HumanAtHome);
            var player = new KeyPlayer(match, seed: 5);
            for (int frame = 0; frame < 3600; frame++)
            {
                player.Step();
                World.Current.Step();
            }
            return match.Puck.RinkPosition;
        }

        Assert.Equal(PuckAfterAWhile(), PuckAfterAWhile());
    }

    [Fact]
    public void TheScriptedNewcomerFiresASuperPowerByItsKey()
    {
        match = Play.NewLoader(seed: 5, abilities: true).Start(Hands.HumanAtHome);
        AbilityScripts.ForbidComputer(match);
        var player = new KeyPlayer(match, seed: 5);
        Player? caster = null;
        match.OnSpecialAbilityStart.Add(this, start => caster = start.Player);

        for (int frame = 0; frame < 3600 && caster is null; frame++)
        {
            player.Step();
            World.Current.Step();
        }

        Assert.Equal(match.HomeTeam, caster?.team);
    }

    [Theory]
    [InlineData(Key.J, 0.1f)]
    [InlineData(Key.K, 0.1f)]
    [InlineData(Key.K, 0.5f)]
    public void AGoalieTooPlaysThePuckByTheButtons(Key key, float seconds)
    {
        Begin();
        var goalie = Carry(match.HomeTeam.GetActivePlayer(PlayerPosition.Goalie)!, at: new(0, -25));
        match.For(0.3f);
        Assert.Same(goalie, Controlled);
        Input.Feed.Press(key);
        match.For(seconds);
        Input.Feed.Release(key);
        match.Until(() => match.PossessionPlayer != goalie, within: 0.5f);
        Assert.True(match.Puck.GetRinkVelocity().Y > 3);
    }

    [Fact]
    public void AGoalieWhoGetsThePuckOnTheMoveStopsWhileNoKeyIsHeld()
    {
        Begin();
        Carry(Ours[0], Vector2.Zero);
        var goalie = match.HomeTeam.GetActivePlayer(PlayerPosition.Goalie)!;
        goalie.movementAI.WarpToTarget(new(3, -25), 0);
        match.Until(() => goalie.Motion.CurrentVelocityVector.Length() > 2, within: 2);
        match.Launch(goalie.Position + goalie.Forward, Vector3.Zero).PossessionPlayer = goalie;
        var from = goalie.RinkPosition;

        match.For(3);

        Assert.Same(goalie, match.PossessionPlayer);
        Assert.InRange(Vector2.Distance(from, goalie.RinkPosition), 0, 1.5f);
    }

    static List<Player> SkatersOf(Team team) => [.. team.ActiveRinkPlayers.Where(player => !player.IsGoalieOrExtra)];

    void Begin(MatchOptions? options = null) => match = Play.InPlay(options: options ?? Hands.HumanAtHome).For(1.5f);

    /// <summary>Gives him the puck, with everybody else far off by the boards.</summary>
    Player Carry(Player carrier, Vector2 at, float facing = 0)
    {
        float up = match.HumanTeam!.forwardZValue, along = -22;
        foreach (var skater in Ours.Concat(Theirs))
        {
            skater.stateManager.Reset();
            skater.stateManager.StartIdle(AvoidanceOption.None);
            if (skater != carrier) along += 2;
            skater.movementAI.WarpToTarget(skater == carrier ? at * up : new(11, along),
                (skater.team.forwardZValue > 0 ? 0 : 180) + (skater == carrier ? facing : 0));
        }
        match.PuckGoesLoose();
        match.For(1 / 60f).PossessionPlayer = carrier;
        match.For(0.2f);
        return carrier;
    }
}
