/*
 * Checks who wins a faceoff and when, what is heard as the puck lands, where the skaters look and
 * what computers do with the puck. Each test drives a match to the state it needs, then steps it
 * until an event or a condition shows the outcome. Event handlers write to captured locals, which
 * the assertions read afterwards.
 */
namespace Blueline.Tests;

public class FaceoffTests
{
    [Theory]
    [InlineData(0.1f, false, "late")]
    [InlineData(0.8f, false, "early")]
    [InlineData(0.1f, true, "won")]
    [InlineData(5, true, "late")]
    public void TheHumanWinsOnlyByTappingJustAfterThePuckLands(float tapAfter, bool fromLanding, string outcome)
    {
        var match = Play.Match(options: Play.Even with { AwayTeamHuman = true }).UntilState(StatePaths.Faceoff);
        var faceoff = (MatchStateFaceoff)match.StateManager.State(match.Path);
        // Stays at won if neither event is raised; otherwise the last one raised decides.
        var heard = "won";
        var taker = (Player?)null;
        faceoff.OnFaceoffOutcomeTooEarly.Add(this, () => heard = "early");
        faceoff.OnFaceoffOutcomeTooLate.Add(this, () => heard = "late");
        // Keeps the first player to have the puck at a start of the clock; later starts do not
        // replace him.
        match.Clock.onStartTimer.Add(this, () => taker ??= match.PossessionPlayer);

        // The tap is timed from the landing here, otherwise from the start of the state: 0.1 after
        // the landing wins, but 0.1 after the start ends as late.
        if (fromLanding) match.Until(() => faceoff.HitGround, within: 1.5f);
        match.For(tapAfter).AwayTeam.OnFaceoffTakePuck.Raise();
        match.Until(() => taker is not null, within: outcome == "won" ? 0 : 3);

        Assert.Equal((outcome, outcome == "won" ? match.AwayTeam : match.HomeTeam), (heard, taker!.team));
    }

    [Fact]
    public void OneHearsThePuckLandWhenATapBeginsToWin()
    {
        var match = Play.Match(options: Hands.HumanAtHome).UntilState(StatePaths.Faceoff);
        var faceoff = (MatchStateFaceoff)match.StateManager.State(match.Path);
        var audio = World.Find<MatchAudio>()!;
        bool IsHeard() => Array.Exists(audio.Channels, channel => channel.IsPlaying && channel.Clip == audio.AudioClipPuckDropped);

        match.Until(IsHeard, within: 2);
        Assert.True(faceoff.IsMinigameWon);
        Assert.InRange(match.Puck.Position.Y, 0, 0.1f);
    }

    [Fact]
    public void BothTeamsComeToTheFaceoffWithTheirEyesOnThePuck()
    {
        var match = Play.InPlay().For(2);
        match.StateManager.StopPlayFrozenPuck(default);
        match.UntilState(StatePaths.PrepareFaceoff).For(0.05f);
        // Up to 90 degrees means that the puck lies in the half in front of the skater.
        foreach (var skater in match.Players.Where(player => player.IsOutfield))
            Assert.InRange(Vectors.Angle(skater.RinkForward, match.Puck.RinkPosition - skater.RinkPosition), 0, 90);
    }

    [Fact]
    public void BetweenComputersEitherSideWinsAndPlaysThePuckBackToEitherWing()
    {
        HashSet<bool> homeWon = [], toTheLeft = [];
        for (int seed = 1; seed <= 6; seed++)
        {
            var match = Play.InPlay(seed);
            var taker = match.PossessionPlayer!;
            homeWon.Add(taker.team.IsHome);
            match.Until(() => match.PossessionPlayer is null, within: 0.5f);
            // Multiplying by 1 or -1 turns the velocity to the taker's view: with -1, (3, 5)
            // becomes (-3, -5), a pass back and to the left.
            var pass = match.Puck.GetRinkVelocity() * taker.team.forwardZValue;
            toTheLeft.Add(pass.X < 0);
            Assert.True(pass.Y < 0);
        }
        // Two entries in each set mean that the six seeds gave both values.
        Assert.Equal((2, 2), (homeWon.Count, toTheLeft.Count));
    }
}
