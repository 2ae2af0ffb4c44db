using static ZazovaZido.RinkConstants;

namespace Blueline.Tests;

public class PuckTests
{
    readonly Match match = Play.InPlay().For(1);

    Puck Puck => match.Puck;
    StopPlayInfo? Stoppage => ((MatchStateOutOfPlay)match.StateManager.State(StatePaths.OutOfPlay)).StopPlayInfo;

    void ClearTheIce(Player? except = null)
    {
        match.PuckGoesLoose();
        match.Clock.remainingTime = 1e6f;
        foreach (var player in match.Players.Where(player => player != except)) player.Owner.SetActive(false);
    }

    internal static float BeyondTheBoards(Vector2 place) =>
        Vector2.Max(Vector2.Abs(place) - CornerCenter, Vector2.Zero).Length() - kRinkCornerRadius;

    [Fact]
    public void NoShotGetsThroughTheBoardsOrIntoAGuardedGoal()
    {
        ClearTheIce();
        foreach (var team in match.Teams) team.GetActivePlayer(PlayerPosition.GoalieOrExtra)!.RinkPosition = Vector2.Zero;
        var dice = new Dice(3);
        for (int shot = 0; shot < 600; shot++)
        {
            var from = new Vector3(dice.Range(-7f, 7f), 0.1f, dice.Range(-29f, 29f));
            if (MathF.Abs(from.X) < 1.2f) continue;
            var atGoal = new Vector3(dice.Range(-1f, 1f), 0.1f, Maths.Sign(from.Z) * 27.6f) - from;
            match.Launch(from, (shot % 2 == 0 ? atGoal : dice.OnUnitSphere with { Y = 0 }).Normalized() * 60 + Vector3.UnitY)
                .For(0.5f);
            Assert.True(BeyondTheBoards(Puck.RinkPosition) < 0, $"Shot {shot} ended at {Puck.Position}");
            Assert.Equal(StatePaths.InPlay, match.Path);
        }
    }

    [Fact]
    public void WhatGlancesOffAGuardedGoalFallsToTheIce()
    {
        ClearTheIce();
        match.AwayTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra)!.RinkPosition = Vector2.Zero;
        match.Launch(new(0.85f, 0.01f, 26.73f), new(-39, 14.7f, 18.5f)).For(1);
        Assert.InRange(Puck.RinkPosition.X, -6, 0);
    }

    [Fact]
    public void AShotOffThePostComesBackAndGoesOnButCanBeStopped()
    {
        ClearTheIce();
        int hits = 0;
        Puck.OnHitFrame.Add(this, (_, _) => hits++);
        match.Launch(new(0.945f, 0.5f, 25), new(0, 0, 40));
        Puck.Shot.InProgress = true;
        Puck.Shot.SetUnstoppable(true, match.Players[1], false);
        match.For(0.1f);

        Assert.Equal((1, true, false), (hits, Puck.Shot.InProgress, Puck.Shot.IsUnstoppable));
        Assert.InRange(Puck.GetVelocity().Z, -30, -15);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(0, 1)]
    [InlineData(0.4f, 1)]
    [InlineData(-0.55f, -1)]
    public void APuckOverTheGlassLeadsToAFaceoffOutsideTheCulpritsAttackingEnd(float x, float z)
    {
        var culprit = match.HomeTeam.players[1];
        match.PossessionPlayer = culprit;
        match.Launch(new(x * 8, 5, z * 25), new Vector3(x, 0.2f, z) * 25)
            .UntilState(StatePaths.StopPlayNormal, within: 1);
        Assert.Equal(new(culprit, StopPlayInfo.Reason.PuckOutOfBounds), Stoppage);

        var spot = GetPosition(match.StateManager.FaceoffLocation, 1);
        Assert.True(spot != Vector2.Zero && spot.Y < kBlueLineOffset);
        match.UntilState(StatePaths.InPlay);
        Assert.True(Vector2.Distance(Puck.RinkPosition, spot) < 0.5f);
        Assert.True(Vector2.Distance(match.PossessionPlayer!.RinkPosition, spot) < 2.5f);
    }

    [Theory]
    [InlineData(27.7f)]
    [InlineData(27.3f)]
    public void APuckOnTopOfTheNetIsFacedOffAtTheLastSpot(float z)
    {
        match.Launch(new(0, 1.5f, z), Vector3.Zero).For(5);
        Assert.Equal(StatePaths.InPlay, match.Path);
        match.UntilState(StatePaths.StopPlayNormal, within: 1);
        Assert.Equal(new(null, StopPlayInfo.Reason.FrozenPuck), Stoppage);
        Assert.True(match.UntilState(StatePaths.InPlay).Puck.RinkPosition.Length() < 0.5f);
    }

    /// <summary>A skater alone on the ice who stands where he is put.</summary>
    Player Statue(Vector2 place, float heading)
    {
        var skater = match.HomeTeam.players[1];
        ClearTheIce(except: skater);
        skater.stateManager.Owner.SetActive(false);
        skater.movementAI.WarpToTarget(place, heading);
        skater.Motion.SetPossession(true);
        match.For(0.3f);
        return skater;
    }

    [Fact]
    public void TheCarriedPuckStaysInsideTheRoundedCorner()
    {
        var skater = Statue(CornerCenter + Vector2.Normalize(Vector2.One) * 8, heading: 45);
        Puck.ResetPuck(skater.Position);
        match.PossessionPlayer = skater;
        match.For(0.5f);
        Assert.Equal(-kPuckRadius, BeyondTheBoards(Puck.RinkPosition), 0.002f);
    }

    [Fact]
    public void AWonPuckGlidesToTheStick()
    {
        var skater = Statue(Vector2.Zero, heading: 0);
        Puck.ResetPuck(new(-1.2f, 0, 0.5f));
        match.PossessionPlayer = skater;
        float longest = 0;
        for (int frame = 0; frame < 30; frame++)
        {
            var before = Puck.RinkPosition;
            match.For(1 / 60f);
            longest = MathF.Max(longest, Vector2.Distance(before, Puck.RinkPosition));
        }
        Assert.InRange(longest, 0.1f, 0.26f);
        Assert.True(Puck.RinkPosition is { X: > 0, Y: > 0.5f });
    }

    [Theory]
    [InlineData(0, 28.6f, true)]
    [InlineData(5, 28.6f, false)]
    public void APuckCaughtBehindTheNetIsDropped(float x, float z, bool dropped)
    {
        var skater = Statue(new(x, 25.5f), heading: 0);
        Puck.ResetPuck(new(x, 0, z));
        match.PossessionPlayer = skater;
        Assert.Equal(dropped ? null : skater, match.For(0.5f).PossessionPlayer);
    }

    [Fact]
    public void AShotIntoASkaterHurtsAndGlancesOffAtAThirdOfItsSpeed()
    {
        var blocker = match.HomeTeam.players[1];
        ClearTheIce(except: blocker);
        blocker.movementAI.WarpToTarget(Vector2.Zero, 0);
        float energy = blocker.Energy;
        var after = Vector3.Zero;
        Puck.OnShotReflected.Add(this, () => after = Puck.GetVelocity());
        match.Launch(new(0, 1, -3), new(0, 0, 30)).OnPlayerShotHitEventStart.Raise(match.AwayTeam.players[1]);
        match.For(0.15f);

        Assert.Equal(9.9f, after.Length(), 0.2f);
        Assert.True(after.Z < 0 && blocker.Energy < energy);
    }

    [Fact]
    public void AWristShotAfterAChargedOneIsAWristShotAsItLeavesTheStick()
    {
        var shooter = match.HomeTeam.players[1];
        match.PossessionPlayer = shooter;
        Puck.Shot.ShotType = PuckShot.ShotTypes.Charged;
        shooter.Motion.SetAnimationState(AnimationState.WristShot);
        match.OnPlayerShotHitEventStart.Raise(shooter);
        Assert.Equal(PuckShot.ShotTypes.Wrist, Puck.Shot.ShotType);
    }

    [Theory]
    [InlineData(1, 0, PuckShot.ShotTypes.Charged)]
    [InlineData(0.99f, 0, PuckShot.ShotTypes.Slap)]
    [InlineData(1, 0.1f, PuckShot.ShotTypes.Slap)]
    public void OnlyAFullChargeReleasedAtOnceIsUnstoppable(float held, float delay, PuckShot.ShotTypes type)
    {
        ClearTheIce();
        match.OnSlapShotStateUpdate.Raise(match.Players[1], held);
        match.For(delay).OnSlapShotReleaseStateEnter.Raise(match.Players[1]);
        Assert.Equal((type, type == PuckShot.ShotTypes.Charged), (Puck.Shot.ShotType, Puck.Shot.IsUnstoppable));
    }
}
