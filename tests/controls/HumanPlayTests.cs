using Blueline.Tools;

namespace Blueline.Tests;

public partial class HumanPlayTests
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
