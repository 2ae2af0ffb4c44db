/*
 * Checks what counts as a goal, who is credited for it and what follows. The constructor listens
 * for goals and keeps the latest in scored, which stays null until one is given. Some tests score
 * through helpers and follow the celebration to the next faceoff; others launch a real puck,
 * calling LeaveTheGoalOpen first so that the goalie cannot stop it. The away team defends the end
 * at positive Z in the first period, so that is where those pucks go.
 */
namespace Blueline.Tests;

public class GoalTests
{
    readonly Match match = Play.InPlay();
    ScoredGoalInfo? scored;

    public GoalTests() => match.StateManager.goalKeeping.OnGoalScored.Add(this, goal => scored = goal);

    /// <summary>
    /// The scores are those before the home goal: making it 1-1 or 2-0 earns the long celebration,
    /// 3-0 or 1-2 the short one.
    /// </summary>
    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(1, 0, true)]
    [InlineData(2, 0, false)]
    [InlineData(0, 2, false)]
    public void AGoalIsCountedCelebratedAndFollowedByACentreFaceoff(int home, int away, bool longCelebration)
    {
        const float wipe = 0.36f;
        match.HomeTeam.score = home;
        match.AwayTeam.score = away;
        // Asks for another spot beforehand, so that the faceoff at the centre proves that the goal
        // overrides it.
        match.StateManager.SetNextFaceoffLocation(RinkConstants.RinkFaceoffLocation.OffensiveLeft);
        match.Score(match.HomeTeam.players[1]);
        var lamp = scored!.Goal.redLight!;
        var scoredAt = Time.Now;
        Assert.Equal((home + 1, away, true), (match.HomeTeam.score, match.AwayTeam.score, lamp.IsOn));

        match.UntilState(StatePaths.PrepareFaceoff);
        // The short way takes 2.5 + 0.36 = 2.86 seconds, the long one 4.86 more, 7.72 in all.
        Assert.Equal(2.5f + wipe + (longCelebration ? 4.5f + wipe : 0), Time.Now - scoredAt, 0.15f);
        Assert.False(lamp.IsOn);

        Assert.True(match.UntilState(StatePaths.InPlay).Puck.RinkPosition.Length() < 0.5f);
        // The statistics count the goal itself, not the scores set by hand above.
        Assert.Equal(1, match.MatchStats.GetGoalCountTotal(match.HomeTeam));
    }

    [Fact]
    public void AfterAGoalEverybodyStandsNearHisPlaceAndPlaySoonGoesOn()
    {
        match.AwayTeam.score = 2;
        match.Score(match.HomeTeam.players[1]).UntilState(StatePaths.PrepareFaceoff);
        Vector2[] places = [.. match.Players.Select(player => player.RinkPosition)];
        // Each place finds itself in the list, so a single match means that nobody else stands
        // within a metre.
        Assert.All(places, place => Assert.Single(places, other => Vector2.Distance(place, other) < 1));
        match.UntilState(StatePaths.Faceoff, within: 2.5f);
    }

    [Fact]
    public void SkippingTheCelebrationPutsTheRedLightOut()
    {
        match.Score(match.HomeTeam.players[1]).StateManager.Skip(canTransition: true);
        match.UntilState(StatePaths.PrepareFaceoff, within: 1);
        Assert.False(scored!.Goal.redLight!.IsOn);
    }

    /// <summary>Digits are home players and letters away players, the goalie first.</summary>
    [Theory]
    [InlineData("321", "123", false)]
    [InlineData("121", "12", false)]
    [InlineData("3b21", "12", false)]
    [InlineData("21a", "12", false)]
    [InlineData("21b", "b", true)]
    [InlineData("", "", false)]
    [InlineData("121", "12", false, true)]
    public void ScorerAndAssistsComeFromTheCarriersSinceTheFaceoff(
        string carriers, string credited, bool ownGoal, bool isShot = false)
    {
        Player Named(char name) => char.IsDigit(name) ? match.HomeTeam.players[name - '0'] : match.AwayTeam.players[name - 'a'];
        match.PuckGoesLoose();
        // Forgets who had the puck during the opening play, which would otherwise add to the
        // carriers under test.
        match.StateManager.possessionKeeping.ResetPersistentPossession();
        foreach (char name in carriers) match.PossessionPlayer = Named(name);
        if (isShot) match.Puck.OnShot.Raise(null);
        match.PutInNet(match.AwayTeam);

        Assert.Equal(credited.Select(Named),
            new[] { scored!.ScoringPlayer, scored.AssistPlayer, scored.SecondAssistPlayer }.OfType<Player>());
        Assert.Equal((ownGoal, 1), (scored.OwnGoal, match.HomeTeam.score));

        // The books say the same, even if nobody shot.
        var shots = match.MatchStats.ScoringShotsOf(match.HomeTeam);
        // An own goal still counts for the home team, but leaves no scoring shot in its
        // statistics.
        Assert.Equal(ownGoal ? [] : credited.Select(Named),
            shots.SelectMany(shot => new[] { shot.ScoringPlayer, shot.AssistPlayer, shot.SecondAssistPlayer }).OfType<Player>());
    }

    [Theory]
    [InlineData(0.88f, 0.3f)]
    [InlineData(-0.88f, 0.3f)]
    [InlineData(0, 1.185f)]
    public void AShotThatTouchesTheNetJustBehindTheLineCounts(float x, float height)
    {
        LeaveTheGoalOpen();
        // Starts on the other side of the middle, so that the puck crosses the goal mouth and
        // meets the side netting from within; with x at 0 it rises to the roof instead.
        var from = new Vector3(-x / 2, 0.3f, 26.9f);
        var way = new Vector3(x, height, RinkConstants.kGoalLineOffset + 0.05f) - from;
        // One step passes before the launch so that the goal can react to the goalie being down;
        // its collider would otherwise still be closed.
        match.For(1 / 60f).Launch(from, way.Normalized() * 15).UntilState(StatePaths.StopPlayGoal, within: 0.5f);
    }

    [Theory]
    [InlineData(0.9f, false)]
    [InlineData(1.1f, true)]
    public void APuckThatLiesWhollyOverTheLineCounts(float radii, bool counts)
    {
        LeaveTheGoalOpen();
        // The centre must be more than one radius past the line: at 0.9 the puck's edge still
        // overlaps it, at 1.1 it is clear.
        float beyond = RinkConstants.kGoalLineOffset + radii * RinkConstants.kPuckRadius;
        match.For(1 / 60f).Launch(new(0, 0, beyond), Vector3.Zero).For(0.2f);
        Assert.Equal(counts, scored is not null);
    }

    [Theory]
    [InlineData(0.5f, 0.3f, 20)]
    [InlineData(-0.6f, 0.9f, 40)]
    [InlineData(0, 0, 12)]
    public void ThePuckStaysInTheNetWhileTheyCheer(float x, float height, float speed)
    {
        LeaveTheGoalOpen();
        // 2.3 seconds stays just within the 2.5 that the celebration lasts before the wipe, so the
        // puck has not been moved for the faceoff.
        match.For(1 / 60f).Launch(new(x, height, 26), new(0, 0, speed)).UntilState(StatePaths.StopPlayGoal, within: 0.5f).For(2.3f);
        Assert.InRange(match.Puck.Position.Z, RinkConstants.kGoalLineOffset, RinkConstants.kGoalLineOffset + 1);
    }

    [Fact]
    public void AfterTheChangeOfEndsAGoalOpensWhenItsOwnGoalieIsDown()
    {
        // After the horn the teams have swapped goals, so each collider must now follow the goalie
        // who stands there in this period.
        match.SoundHorn().UntilState(StatePaths.InPlay).For(0.1f);
        bool Closed(Team team) => team.CurrentTeamObjects.goalPuckColliderGameObject.Get<Collider>()!.Enabled;
        Assert.True(Closed(match.HomeTeam) && Closed(match.AwayTeam));

        match.HomeTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra)!.stateManager.KnockedOut = true;
        match.For(1 / 60f);
        Assert.Equal((false, true), (Closed(match.HomeTeam), Closed(match.AwayTeam)));
    }

    [Fact]
    public void ADefenderWhoWinsThePuckOnHisWayToHisOpenGoalDoesNotCarryItIn()
    {
        LeaveTheGoalOpen();
        var defender = match.AwayTeam.players[1];
        for (int distance = 1; distance <= 3; distance++)
        {
            var at = new Vector2(0, RinkConstants.kGoalLineOffset - distance);
            match.PuckGoesLoose();
            defender.movementAI.WarpToTarget(at, Vector2.UnitY);
            // The puck lies 0.9 metres ahead of him, so from the nearest start it is just 0.1
            // metres short of the line.
            match.Launch((at + 0.9f * Vector2.UnitY).RinkToWorldVector(), Vector3.Zero);
            // At a speed of 9 he would cross the line well within the second that follows, unless
            // he turns or brakes.
            defender.Motion.ForceCurrentState(0, 9, 0, 0, AnimationState.Skate);
            match.PossessionPlayer = defender;
            match.For(1);
        }
        Assert.Null(scored);
    }

    [Fact]
    public void ADefendersPassDoesNotGoIntoHisOpenGoal()
    {
        LeaveTheGoalOpen();
        var passer = match.AwayTeam.players[1];
        passer.movementAI.WarpToTarget(new(0, 23), Vector2.UnitY);
        match.Launch(new(0, 0, 24), Vector3.Zero).PossessionPlayer = passer;
        // The pass goes straight towards his own end, with the open goal in its way.
        passer.stateManager.StartPass(Vector2.UnitY * 28, correctVelocity: false);
        match.Until(() => match.PossessionPlayer != passer, within: 1).For(0.5f);
        Assert.Null(scored);
    }

    /// <summary>
    /// Knocking the goalie out is what opens the goal, but not before the next step; moving him
    /// aside keeps his body out of the puck's path.
    /// </summary>
    void LeaveTheGoalOpen()
    {
        var goalie = match.AwayTeam.GetActivePlayer(PlayerPosition.GoalieOrExtra)!;
        goalie.stateManager.KnockedOut = true;
        goalie.RinkPosition = new(6, 20);
    }
}
