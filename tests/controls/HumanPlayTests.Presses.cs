namespace Blueline.Tests;

// What comes of a button that is pressed too early, too late, twice or for long.
public partial class HumanPlayTests
{
    static readonly (string Name, Key Key, Vector2 Way)[] Ways =
        [("up", Key.Up, new(0, 1)), ("down", Key.Down, new(0, -1)), ("right", Key.Right, new(1, 0))];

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

    /// <summary>One mate stands where the keys point at first, and one where they point later.</summary>
    /// <param name="later">In frames after the press.</param>
    [Theory]
    [InlineData("up", "right", 1, true)]
    [InlineData("up", "right", 4, true)]
    [InlineData("up", "right", 7, false)]
    [InlineData("up", "down", 3, true)]
    [InlineData("up", "up right", 3, true)]
    [InlineData("up right", "up", 3, false)]
    [InlineData("up right", "down", 3, true)]
    [InlineData("up right", "", 3, false)]
    [InlineData("", "right", 3, true)]
    public void APassFollowsAStickThatTurnsJustAfterThePress(string first, string then, int later, bool follows)
    {
        Begin();
        var passer = Carry(Ours[0], at: Vector2.Zero);
        var (before, after) = (Ours[1], Ours[2]);
        Stand(before, first == "" ? "up" : first);
        Stand(after, then == "" ? "down" : then);
        Hold(first);
        match.For(0.2f);

        Input.Feed.Press(Key.J);
        match.For(later / 60f);
        Hold(then);
        match.Until(() => match.PossessionPlayer != passer, within: 1);

        Assert.Same(follows ? after : before, match.HumanTeam!.teamAI.ExpectedNextPossessionPlayer);

        void Hold(string way) { foreach (var (name, key, _) in Ways) Input.Feed.Hold(key, way.Contains(name)); }

        void Stand(Player mate, string way)
        {
            var place = Vector2.Zero;
            foreach (var (name, _, step) in Ways)
                if (way.Contains(name)) place += step;
            mate.movementAI.WarpToTarget(place.Normalized() * 7 * match.HumanTeam!.forwardZValue, 0);
        }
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

    [Theory]
    [InlineData(Key.J, 0.1f, false)]
    [InlineData(Key.K, 0.1f, false)]
    [InlineData(Key.J, 0.3f, true)]
    [InlineData(Key.K, 0.3f, true)]
    public void WhatIsPressedBeforeHeCanSeeThatAMateHasWonThePuckDoesNotPlayItAway(Key key, float late, bool counts)
    {
        Begin();
        Carry(Theirs[0], at: new(0, -8));
        var mate = Ours.First(skater => skater != Controlled);
        match.PossessionPlayer = mate;
        match.Puck.Position = mate.Position + mate.Forward;
        match.For(late);
        Assert.Same(mate, Controlled);

        Hands.Tap(key);
        match.For(0.5f);
        Assert.Equal(counts, match.PossessionPlayer != mate);
    }

    [Fact]
    public void TheTapForAFaceoffMayBeRepeatedWithoutPassingThePuckAway()
    {
        match = Play.Match(options: Hands.HumanAtHome, prepare: Play.WithoutCalls).UntilState(StatePaths.Faceoff);
        var faceoff = (MatchStateFaceoff)match.StateManager.State(match.Path);
        match.Until(() => faceoff.HitGround, within: 2);
        Hands.Tap(Key.J);
        match.For(0.15f);
        Hands.Tap(Key.J);
        var receiver = Controlled;
        match.Until(() => match.PossessionPlayer == receiver, within: 0.5f).For(0.5f);
        Assert.Same(receiver, match.PossessionPlayer);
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

    /// <summary>What he had begun before the check, it has broken off.</summary>
    [Theory]
    [InlineData(8, Key.J, 0, AnimationState.Pass)]
    [InlineData(8, Key.J, 0.05f, AnimationState.Pass)]
    [InlineData(8, Key.K, 0, AnimationState.WristShot)]
    [InlineData(8, Key.K, 0.5f, AnimationState.WristShot)]
    [InlineData(-8, Key.K, 0, AnimationState.Clearance)]
    public void WhatIsLetGoWhileHeStumblesFromACheckComesAsSoonAsHeStands(
        float y, Key key, float pressedBefore, AnimationState action)
    {
        Begin();
        var carrier = Carry(Ours[0], at: new(0, y));
        carrier.stateManager.Animator.Play(BehaviourGraphs.Play);
        match.For(0.1f);
        if (pressedBefore > 0) Input.Feed.Press(key);
        match.For(pressedBefore);
        Assert.True(carrier.stateManager.StartPokeChecked(Theirs[0], keepPuck: true, intensity: 0));
        match.For(0.05f);
        Input.Feed.Press(key);
        match.For(0.05f);
        Input.Feed.Release(key);
        match.For(0.1f);
        Assert.Equal(AnimationState.PokeCheckedKeep, carrier.Motion.CurrentAnimationState);

        match.Until(() => carrier.Motion.CurrentAnimationState == action, within: 0.4f);
    }

    [Theory]
    [InlineData(Key.J, 0.05f)]
    [InlineData(Key.K, 0.05f)]
    [InlineData(Key.K, 0.6f)]
    public void WhatAnExplosionBreaksOffInMidSwingComesAsSoonAsHeStands(Key key, float held)
    {
        Begin();
        var carrier = Carry(Ours[0], at: new(0, 8));
        Input.Feed.Press(key);
        match.For(held);
        Input.Feed.Release(key);
        match.For(0.05f).PossessionPlayer!.stateManager.Stagger();
        match.For(0.3f);
        Assert.Same(carrier, match.PossessionPlayer);

        match.Until(() => match.PossessionPlayer != carrier, within: 0.5f);
    }

    [Fact]
    public void WhoeverHoldsShootBehindTheGoalWindsUpWhenHeIsBeforeItAgain()
    {
        Begin();
        var carrier = Carry(Ours[0], at: new(6, 28));
        match.For(0.5f);
        Input.Feed.Press(Key.K);
        match.For(0.5f);
        Assert.Equal(AnimationState.Skate, carrier.Motion.CurrentAnimationState);

        carrier.movementAI.WarpToTarget(new Vector2(6, 18) * match.HumanTeam!.forwardZValue, 0);
        match.Until(() => carrier.Motion.CurrentAnimationState == AnimationState.SlapShot, within: 0.5f);
    }

    /// <summary>As the lesson teaches it: he skates at the goal, and keeps SHOOT down until the meter is full.</summary>
    [Theory]
    [InlineData(0, 17, Key.Up, Key.K)]
    [InlineData(3, 15, Key.Up, Key.MouseRight)]
    [InlineData(6, 26, Key.Left, Key.PadEast)]
    public void WhoWindsUpOnHisWayToTheGoalShootsBeforeHeIsPastItOrAtTheGoalie(float x, float y, Key way, Key shoot)
    {
        Begin();
        var (up, goalie) = (match.HumanTeam!.forwardZValue, match.AITeam.GetActivePlayer(PlayerPosition.Goalie)!);
        var shooter = Carry(Ours[0], at: new(x, y), facing: way == Key.Left ? -90 : 0);
        bool hasMetGoalie = false;
        match.OnHitByPuckShot.Add(this, (who, _) => hasMetGoalie |= who == goalie);
        Input.Feed.Press(way);
        match.For(0.3f);
        Input.Feed.Press(shoot);
        match.Until(() => match.PossessionPlayer != shooter, within: 1.5f);
        Assert.True(match.Puck.Shot.InProgress && match.Puck.RinkPosition.Y * up < RinkConstants.kGoalLineOffset);
        match.Until(() => hasMetGoalie, within: 0.5f);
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
}
