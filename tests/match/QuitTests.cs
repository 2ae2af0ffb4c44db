namespace Blueline.Tests;

public class QuitTests
{
    static string[] Everything() => [.. World.FindAll<Component>(includeInactive: true).Select(part => part.ToString()).Order()];

    static void NothingIsLeftAndTheNextMatchPlays(string[] before)
    {
        Play.Until(() => World.Find<TestLoader>().Exists(), within: 1);
        for (int frame = 0; frame < 30; frame++) World.Current.Step();
        Assert.Equal(before, Everything());
        Assert.Equal(1, Time.Scale);

        var next = Play.Loader().Start().UntilState(StatePaths.InPlay);
        Assert.True(Physics.LayersCollide((int)Layer.CollisionPlayerSimple, (int)Layer.CollisionPlayerSimple));
        Assert.Equal(1, next.Score(next.HomeTeam.players[1]).HomeTeam.score);
    }

    static TestLoader SettledLoader()
    {
        var loader = Play.NewLoader();
        for (int frame = 0; frame < 30; frame++) World.Current.Step();
        return loader;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(9)]
    [InlineData(17)]
    [InlineData(20)]
    public void QuittingWhileTheMatchIsBuilt(int frames)
    {
        var loader = SettledLoader();
        var before = Everything();
        loader.Play(Play.Even);
        for (int frame = 0; frame < frames; frame++) World.Current.Step();
        loader.Generator.EndMatch(Match.MatchEndReason.Quit, unloadScene: false);
        NothingIsLeftAndTheNextMatchPlays(before);
    }

    [Theory]
    [InlineData(StateNames.Intro, true)]
    [InlineData(StatePaths.Faceoff, false)]
    [InlineData(StatePaths.InPlay, false)]
    [InlineData(StatePaths.StopPlayGoal, true)]
    [InlineData(StatePaths.PrepareFaceoff, true)]
    public void QuittingFromThePause(string state, bool duringWipe)
    {
        var loader = SettledLoader();
        var before = Everything();
        var match = loader.Start();
        if (state.EndsWith("Goal") || state.EndsWith(StateNames.PrepareFaceoff))
            match.UntilState(StatePaths.InPlay).Score(match.AwayTeam.players[2]);
        match.Until(() => match.Path == state && match.Presenter.TransitionCanvas.TransitionActive == duringWipe);

        match.OnPauseRequest.Raise();
        Assert.Equal((0, state), (Time.Scale, match.For(0.1f).Path));
        match.OnExitRequest.Raise();
        Assert.True(match.IsDestroyed);
        NothingIsLeftAndTheNextMatchPlays(before);
    }
}
