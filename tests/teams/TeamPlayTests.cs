namespace Blueline.Tests;

public class TeamPlayTests
{
    static readonly PlayerPosition[] Forwards = [PlayerPosition.Center, PlayerPosition.LeftWing, PlayerPosition.RightWing];

    static Player[] Chasers(Team team) => [.. team.ActiveRinkPlayers.Where(player => player.stateManager.GetPlayerChaser())];

    /// <summary>The forwards' spots for a puck at rest, both as the team sees the rink.</summary>
    static Vector2[] Spots(Team team, Vector2 puck, bool attacking)
    {
        team.match.Launch((puck * team.forwardZValue).RinkToWorldVector(0), Vector3.Zero);
        team.teamAI.possession = attacking;
        team.teamAI.CurrentFormationName = attacking ? "o3v3arc" : "d3v3arc";
        return [.. Forwards.Select(role => team.teamAI.GetBlendedFormationPosition(role, true, false) * team.forwardZValue)];
    }

    [Fact]
    public void TheTeamWithoutThePuckHasOneChaserAndLosesHimOnWinningIt()
    {
        var match = Play.InPlay();
        Team home = match.HomeTeam, away = match.AwayTeam;
        home.teamAI.chaseDelay = away.teamAI.chaseDelay = 0;
        foreach (var (winners, losers) in new[] { (home, away), (away, home) })
        {
            match.PossessionPlayer = winners.players[2];
            match.For(1 / 60f);
            Assert.Empty(Chasers(winners));
            Assert.Same(losers.teamAI.CurrentChaser, Assert.Single(Chasers(losers)));
        }
    }

    [Fact]
    public void AChaserIsOnlyReplacedEarlyBySomebodyClearlyCloserOrWhenHeIsDown()
    {
        var match = Play.InPlay().Launch(new(0, 0, 10), Vector3.Zero);
        var ai = match.HomeTeam.teamAI;
        var first = match.HomeTeam.players[1];
        var second = match.HomeTeam.players[2];
        match.HomeTeam.players[3].RinkPosition = new(0, -20);
        first.RinkPosition = new(0, 0);

        Player? ChaserWithSecondAt(float y, bool forceSwap = false)
        {
            second.RinkPosition = new(0, y);
            ai.chaseDelay = 0;
            ai.DecideChaser(forceSwap, 0);
            return ai.CurrentChaser;
        }

        Assert.Same(first, ChaserWithSecondAt(-10, forceSwap: true));
        Assert.Same(first, ChaserWithSecondAt(1.9f));
        Assert.Same(second, ChaserWithSecondAt(6));

        second.Motion.SetAnimationState(AnimationState.BodyCheckedLose);
        Assert.Same(first, ChaserWithSecondAt(6));
        second.Motion.SetAnimationState(AnimationState.Skate);
        Assert.Same(second, ChaserWithSecondAt(6, forceSwap: true));

        second.stateManager.KnockedOut = true;
        Assert.Same(first, ChaserWithSecondAt(6));
    }

    [Fact]
    public void TheTriangleStaysOpenAndOnsideInAttackAndGoalSideInDefence()
    {
        var match = Play.InPlay();
        foreach (var team in match.Teams)
        for (float y = -26; y <= 26; y++)
        for (float x = -12; x <= 12; x += 2)
        {
            // Right on the blue line the team is about to follow the puck in, and its spots close up for a moment.
            if (MathF.Abs(y - RinkConstants.kBlueLineOffset) < 0.5f) continue;
            var puck = new Vector2(x, y);
            var attack = Spots(team, puck, attacking: true);
            Assert.True(attack.Count(spot => Vector2.DistanceSquared(spot, puck) <= 30) <= 1,
                $"A carrier at {puck} has two spots.");
            Assert.All(attack, spot => Assert.Equal(y > RinkConstants.kBlueLineOffset, spot.Y > RinkConstants.kBlueLineOffset));
            if (y > -23)
                Assert.True(Spots(team, puck, attacking: false).Min(spot => spot.Y) < y, $"Nobody is behind a puck at {puck}.");
        }
    }

    [Fact]
    public void InTheLastMinuteTheLeadersDefendAndTheOthersRiskEverything()
    {
        var match = Play.InPlay();
        match.HomeTeam.score = 1;
        match.Clock.currentPeriodNumber = 2;
        match.Clock.remainingTime = 30 * match.Clock.realtimeMultiplier;
        match.AwayTeam.teamAI.tactic = TeamAI.Tactic.FullDefense; // As after a penalty.
        match.For(0.1f);
        Assert.All(match.Teams, team => Assert.Equal(TeamAI.Tactic.Normal, team.teamAI.tactic));

        match.Clock.currentPeriodNumber = 3;
        match.For(0.1f);
        TeamAI.Tactic[] pressing = [TeamAI.Tactic.FullDefense, TeamAI.Tactic.DesperateOffense];
        Assert.Equal(pressing, match.Teams.Select(team => team.teamAI.tactic));
        Assert.Equal([0, 0.8f], match.Teams.Select(team => team.teamAttitude.defenseAggressionLevel));

        // An equaliser doesn't end it.
        match.AwayTeam.score = 1;
        match.For(0.1f);
        Assert.Equal(pressing, match.Teams.Select(team => team.teamAI.tactic));
    }

    [Fact]
    public void AnUnknownSetUpIsReportedAndTheOldSpotsStay()
    {
        var ai = Play.InPlay().HomeTeam.teamAI;
        var errors = new List<string>();
        World.Current.Strict = false;
        Log.OnWritten.Add(this, line => errors.Add(line.Text));

        ai.CurrentSetupPositionName = "9x";

        Assert.Contains("Set CurrentSetupPositionName: 9x", errors);
        Assert.Equal(new Vector2(0, -1), ai.GetSetupPositionForPlayer(PlayerPosition.Center, adjustForFaceoff: true));
    }

    [Fact]
    public void APlayerBackFromTheSinBinIsListedOnceAndKeepsHisPlace()
    {
        var team = Play.Match().HomeTeam;
        var winger = team.GetActivePlayer(PlayerPosition.RightWing)!;
        team.SinBinnedPlayers.Add(winger);

        team.ReenterSinBinPlayer(winger);

        Assert.Equal(team.players, team.ActiveRinkPlayers);
        Assert.Same(winger, team.GetFormationPlayer(PlayerPosition.RightWing));
        Assert.Empty(team.SinBinnedPlayers);
    }

    [Theory]
    [InlineData(0, 0, -8)]
    [InlineData(180, 180, 2.4f)]
    public void APointBehindIsReachedBackwardsOrAfterATurnByTheFinalFacing(float facing, float heading, float speed)
    {
        var steering = Play.InPlay().HomeTeam.players[1].movementAI;
        steering.WarpToTarget(Vector2.Zero, 0);
        steering.playerMotion.desiredForwardVelocity = 0;
        steering.playerMotion.CurrentVelocityVector = new(0, 1);

        steering.GoToTarget(new(0, -10), facing, 0, 8, AvoidanceOption.None, 0.5f, 1);

        Assert.Equal(0, Maths.DeltaAngle(heading, steering.playerMotion.desiredHeadingAngle), 0.01f);
        Assert.Equal(speed, steering.playerMotion.desiredForwardVelocity, 0.01f);
    }

    [Theory]
    [InlineData(0, 0, 0.3f)]
    [InlineData(2, 0, 0.25f)]
    [InlineData(0, 2, 0.3f)]
    public void ANewcomersHelpShrinksWithHisLeadAndNotWithHisDeficit(int scored, int conceded, float seconds)
    {
        var match = Play.InPlay(options: new() { AwayTeam = 1, HomeTeamHuman = true });
        Composition.Platform.Shop.Tuning.Vary("attributeAdjustFactorMatch1", 150);
        var help = new AdaptiveTeamDifficulty { faceoffMinigameWinningTapDuration = 0.2f };
        help.SetUpForMatch(match.HomeTeam);

        match.HomeTeam.score = scored;
        match.AwayTeam.score = conceded;
        Assert.Equal(seconds, help.GetFaceoffWinningTapDuration(), 0.001f);
    }
}
