/*
 * Checks the numbers by which players judge a situation: pressure, the worth of a shot, attributes
 * and the goalie's intercept. Each test arranges players or ratings and reads the result, after a
 * single frame where the match has to recompute it. The expected values are tuned results, so a
 * change to the formulas shows up here first.
 */
namespace Blueline.Tests;

public class SituationTests
{
    readonly Duel duel = new();

    Player Player => duel.Carrier;

    [Theory]
    [InlineData(1.4f, 1)]
    [InlineData(-1.4f, 0.1f)]
    [InlineData(2.7f, 0.25f)]
    [InlineData(4.1f, 0)]
    public void PressureComesFromNearOpponentsAhead(float ahead, float pressure)
    {
        // A negative distance puts the opponent behind him, where the same 1.4 m counts 0.1 and
        // not 1.
        Duel.Put(duel.Checker, Player.RinkPosition + Player.RinkForward * ahead, 0);
        duel.Match.For(1 / 60f);
        Assert.Equal(pressure, Player.playerAttitude.pressure, 0.01f);
    }

    [Fact]
    public void AShotIsWorthMostFromTheSlotWithNobodyInTheWay()
    {
        float end = Player.team.forwardZValue;
        float Worth(float y, float blockerX)
        {
            // Moves all skaters to the far end first. Shooter and checker are among them, so they
            // must be placed afterwards.
            foreach (var other in duel.Match.Players.Where(other => other.IsOutfield))
                Duel.Put(other, other.RinkPosition with { Y = -20 * end }, 0);
            Duel.Put(Player, new(0, y * end), 0);
            // The checker stands 4.5 m nearer the goal: at x = 0 right in the line of the shot, at
            // 8 well out of it.
            Duel.Put(duel.Checker, new(blockerX, (y + 4.5f) * end), 0);
            duel.Match.For(1 / 60f);
            return Player.playerAttitude.shotOpportunity;
        }

        Player.playerData.Shooting = 100;
        Player.team.teamDifficultySettings.statScale = 2;
        Assert.Equal(1.6f, Worth(22.365f, 8), 0.01f);
        // A man in the way costs a tenth, from 1.6 to 1.44.
        Assert.Equal(1.6f * 0.9f, Worth(22.365f, 0), 0.01f);
        Assert.InRange(Worth(8, 8), 0.5f, 1);
        Assert.Equal(0, Worth(-10, 8));
    }

    [Theory]
    [InlineData(80, 80, PlayerPosition.Center, 0.595f)]
    [InlineData(50, 90, PlayerPosition.Center, 0.55f)]
    [InlineData(80, 80, PlayerPosition.LeftDefend, 0.545f)]
    public void AttributesFollowHomeIceLineOpponentAndPosition(float own, float other, PlayerPosition played, float speed)
    {
        var home = duel.Checker;
        var team = duel.Match.HomeTeam;
        home.playerData.Speed = 50;
        home.linePosition = played;
        team.teamData.LineBoosts = [10];
        team.teamDifficultySettings.statScale = 1;
        team.teamData.TeamAttributes.Overall = own;
        team.OpposingTeam.teamData.TeamAttributes.Overall = other;
        // Comes last, so that it works from the ratings set above. Among the rows, playing out of
        // position costs 0.595 - 0.545 = 0.05.
        home.attributes!.Refresh();

        Assert.Equal(speed, home.NormalisedSpeedAttribute, 0.001f);
        // For example 7 + 4 * 0.595 = 9.38.
        Assert.Equal(7 + 4 * speed, home.GetSprintSpeed(1), 0.01f);
    }

    [Fact]
    public void AGoalieFindsWhereAFallingShotPassesHimAndNoneForAPuckThatLeaves()
    {
        var goalie = (GoaliePlayer)duel.Goalie;
        Duel.Put(goalie, new(0, 26), 180);

        // The puck covers 10 m in 0.25 s and is then at z = 25.2, which is 0.8 in front of him. It
        // falls 0.5 * 9.81 * 0.25² = 0.307 to 0.693. He faces -z, so x = 0.5 becomes -0.5 on his
        // side.
        Assert.True(goalie.ComputePlanarIntercept(new(0.5f, 1, 15.2f), new(0, 0, 40), out var local, out _, out float time));
        Assert.Equal(0.25f, time, 0.001f);
        Assert.True(Vector3.Distance(new(-0.5f, 0.693f, 0.8f), local) < 0.01f);
        Assert.True(goalie.IsSavePossible(local));
        Assert.False(goalie.ComputePlanarIntercept(new(0.5f, 1, 15.2f), new(0, 0, -40), out _, out _, out _));

        // Leaves the save possible in reach, but he may no longer try it.
        goalie.GoalieStateManager.IgnoreSaving = true;
        Assert.False(goalie.IsSaveAttemptable(local));
    }
}
