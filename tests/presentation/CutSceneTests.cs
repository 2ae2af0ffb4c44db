namespace Blueline.Tests;

public class CutSceneTests
{
    [Theory]
    [InlineData(false, "+IntroArena -IntroArena +Line1Players -Line1Players +TeamAtTeam -TeamAtTeam")]
    [InlineData(true, "+IntroArena -IntroArena +TeamAtTeam -TeamAtTeam")]
    public void TheIntroShowsEachPlateOnceAndTakesItAwayAgain(bool skipping, string expected)
    {
        var match = Play.Match();
        List<string> seen = [];
        foreach (string plate in (string[])["IntroArena", "Line1Players", "TeamAtTeam"])
        {
            match.Presenter.GetShowEvent(plate).Add(this, _ => seen.Add("+" + plate));
            match.Presenter.GetHideEvent(plate).Add(this, _ => seen.Add("-" + plate));
        }

        for (int skips = skipping ? 2 : 0; skips > 0; skips--) match.For(0.5f).StateManager.Skip(true);
        Watch(match, until: () => match.Path != StatePaths.Intro, within: skipping ? 1 : 9);
        Assert.Equal(expected, string.Join(' ', seen));
    }

    [Theory]
    [InlineData(Match.TeamType.Home, 1)]
    [InlineData(Match.TeamType.Away, 3)]
    public void TheGoalCutSceneIsCloseOnTheScorerAtHisEndAndHisMatesJoinHim(Match.TeamType side, int number)
    {
        var match = Play.InPlay(options: new() { AwayTeam = 1, AwayTeamHuman = true });
        var scorer = match.Teams[(int)side].ActiveRinkPlayers[number];
        match.Score(scorer).UntilState(StatePaths.PostGoalTimelineCelebration);

        Watch(match, until: () => match.Presenter.TransitionCanvas.TransitionActive && CutScene(match).Position > 4, within: 5);
        var chest = match.Stadium.camera!.WorldToViewport(scorer.Position + Vector3.UnitY * 1.3f);
        Assert.True(Vector2.Distance(chest.AsVector2(), new(0.5f)) < 0.05f && chest.Z < 8);
        Assert.True(scorer.Position.Z * scorer.team.forwardZValue > 15);
        Assert.All(scorer.team.ActiveRinkPlayers.Where(player => !player.IsGoalieOrExtra), skater =>
        {
            Assert.InRange(Vector3.Distance(skater.Position, scorer.Position), 0, 3);
            Assert.Equal(AnimationState.Celebrate, skater.Motion.CurrentAnimationState);
        });
        match.UntilState(StatePaths.PrepareFaceoff, within: 1);
        Assert.False(CutScene(match).Playing);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void TheWinnersCelebrateBehindTheResultThoughTheLosersScoredLast(int lead)
    {
        var match = Play.InPlay(options: new() { AwayTeam = 1, HomeTeamHuman = true });
        match.SoundHorn().SoundHorn().UntilState(StatePaths.InPlay)
            .Score(match.HomeTeam.players[1]).UntilState(StatePaths.InPlay);
        match.AwayTeam.score = match.HomeTeam.score + lead;
        Watch(match.SoundHorn(), until: () => match.Path == StatePaths.MatchResults, within: 12);

        float until = Time.Now + 10;
        Watch(match, () => Time.Now > until, within: 11);
        Assert.All(match.AwayTeam.ActiveRinkPlayers, winner =>
        {
            Assert.InRange(match.Stadium.camera!.WorldToViewport(winner.Position).X, 0, 1);
            Assert.Equal(AnimationState.Celebrate, winner.Motion.CurrentAnimationState);
        });
    }

    [Fact]
    public void ASuddenDeathGoalLeadsThroughTheWinnersCutSceneToTheResult()
    {
        var match = Play.InPlay(options: new() { AwayTeam = 1, HomeTeamHuman = true });
        match.SoundHorn().SoundHorn().SoundHorn().UntilState(StatePaths.InPlay).Score(match.HomeTeam.players[1]);
        var cutScene = match.Stadium.matchTimelines.PostMatchCelebrations[1];
        Watch(match, until: () => cutScene.Playing && cutScene.Timeline.Position > 5, within: 12);
        match.UntilState(StatePaths.MatchResults, within: 3);
    }

    static TimelinePlayer CutScene(Match match) => match.Stadium.matchTimelines.PostGoalCelebrations[0].Timeline;

    /// <summary>Plays on, and fails when anybody comes within a stick's reach of the lens.</summary>
    static void Watch(Match match, Func<bool> until, float within) => match.Until(() =>
    {
        var lens = match.Stadium.camera!.Owner.Position;
        foreach (var player in match.StateManager.ActiveRinkPlayers)
            Assert.True(Vector3.Distance(player.Position + Vector3.UnitY, lens) > 2.2f, $"{player} is in the lens at {lens}.");
        return until();
    }, within);
}
