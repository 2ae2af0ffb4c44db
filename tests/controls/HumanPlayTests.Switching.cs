namespace Blueline.Tests;

// Whom the human steers.
public partial class HumanPlayTests
{
    [Fact]
    public void WhoeverIsGivenToTheHumanEndsNoPokeThatHeHasBegunByHimself()
    {
        Begin();
        Carry(Theirs[0], at: new(0, 5));
        var before = Controlled;
        foreach (var mate in Ours.Where(skater => skater != before)) mate.stateManager.SetPokeCheckChaseState(true);
        int pokes = 0;
        match.OnPokeCheckStarted.Add(this, _ => pokes++);
        match.For(0.3f);

        Hands.Tap(Key.J);
        match.For(0.2f);

        Assert.NotSame(before, Controlled);
        Assert.Equal(0, pokes);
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

        // Whoever asks for another just then has not seen that he has one.
        Hands.Tap(Key.J);
        match.For(0.1f);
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
}
