using TollmarkGames.RateAndShare;

namespace Blueline.Tests;

public sealed class TestSceneTests
{
    public static TheoryData<string> Names => [.. TestScenes.All.Select(scene => scene.Name)];

    static InputFeed Hand => Input.Feed;

    static T Open<T>(string scene) where T : Component
    {
        Play.NewWorld();
        World.Current.Scenes.Load(scene);
        Play.Until(() => World.Find<T>() is not null, within: 10, scene);
        return World.Find<T>()!;
    }

    static void Frames(int count)
    {
        for (int frame = 0; frame < count; frame++) World.Current.Step();
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void EachRunsOnAnEmptyProfile(string scene)
    {
        Play.NewWorld();
        World.Current.Scenes.Load(scene);
        Frames(90);
    }

    [Fact]
    public void TheFormStartsTheMatchThatWasChosenAndComesBackForTheNext()
    {
        var form = Open<GeneratorTest>(SceneNames.GeneratorTest);
        form.AwayTeam.Index = form.AwayTeamDifficulty.Index = form.StadiumScene.Index = form.TimeProfile.Index = 2;
        form.HomeTeamHuman.IsOn = false;
        Hands.Tap(Key.Enter);
        var match = Hands.WaitForMatch();
        Assert.Null(match.HumanTeam);
        Assert.Same(TeamContent.Difficulties[2].Name, match.AwayTeam.teamDifficultySettings.Name);
        Assert.Equal((TeamContent.Teams.teams[2].TeamName, Stadiums.Names[2], MatchContent.TimeProfiles[2]),
            (match.AwayTeam.teamData.TeamName, World.ActiveScene.Name, match.Clock.timeProfile));

        var generator = match.Generator;
        generator.EndMatch(Match.MatchEndReason.Quit, unloadScene: false);
        Play.Until(() => World.Find<GeneratorTest>() is not null, within: 1);
        Hands.Tap(Key.Enter);
        Assert.Same(generator, Hands.WaitForMatch().Generator);
    }

    [Fact]
    public void APuckFliesOnAtTheSpeedOfItsDrag()
    {
        const int Steps = 30;
        var puck = Open<PuckTouch>(SceneNames.PuckTest).Owner;
        Vector2 from = new(500, 200), to = new(800, 300);
        Hand.Touch(PointerPhase.Down, from);
        Frames(2);
        var start = puck.Position;
        for (int step = 1; step <= Steps; step++)
        {
            Hand.Touch(PointerPhase.Move, Vector2.Lerp(from, to, step / (float)Steps));
            Frames(1);
        }
        Hand.Touch(PointerPhase.Up, to);
        Frames(1);
        var way = (puck.Position - start).WorldToRinkVector();
        Frames(1);

        var speed = puck.Get<Body>()!.Velocity;
        Assert.True(way.Length() > 1);
        Assert.Equal(0, Vector2.Distance(way / (Steps / 60f), speed.WorldToRinkVector()), way.Length() / 4);
        Assert.True(speed.Y >= 0);
    }

    [Fact]
    public void EachFingerHasAColourUntilItIsLifted()
    {
        var marks = Open<TestTouchBehaviour>(SceneNames.TouchTest).Crosshairs;
        Hand.Touch(PointerPhase.Down, new(100, 200));
        Hand.Touch(PointerPhase.Down, new(300, 200), finger: 1);
        Hand.Touch(PointerPhase.Up, new(110, 210));
        Hand.Touch(PointerPhase.Down, new(100, 200));
        Frames(2);
        var colors = marks[..4].Select(mark => mark.Owner.Get<Image>()!.Color).ToArray();
        Assert.Equal(colors[0], colors[2]);
        Assert.Equal(3, colors.Distinct().Count());
        Assert.Equal("110.0, 210.0", marks[2].Owner.Below<Text>()!.Value);
        Assert.False(marks[4].Owner.ActiveSelf);
    }

    [Fact]
    public void ASkaterGoesWhereHeIsSentAndFacesAsHeIsTold()
    {
        var test = Open<SkaterTest>(SceneNames.SkaterTest);
        var match = test.Match.UntilState(StatePaths.InPlay);
        var instructor = test.Instructor;
        instructor.target.Position = new(6, 0, -4);
        instructor.heading.Position = new(9, 0, -4);
        match.Until(() => Vector2.Distance(instructor.player.RinkPosition, new(6, -4)) < 0.6f, within: 10).For(1);
        Assert.Equal(90, instructor.player.RinkForwardHeadingAngle, 15f);
    }

    [Fact]
    public void TheQuestionForARatingCanBeForcedAndWaitsForAChance()
    {
        Open<TestButtonScript>(SceneNames.ButtonTest).Owner.Get<Button>()!.Click();
        Frames(2);
        Assert.False(RateAndShareManager.Instance!.IsPromptActive());
        RateAndShareManager.Instance.AllowShowPromptThisFrame();
        Frames(2);
        Assert.True(RateAndShareManager.Instance.IsPromptActive());
    }

    [Fact]
    public void AGraphForgetsItsOldestSample()
    {
        var graph = new ValueGraph();
        for (int sample = 0; sample <= ValueGraph.valueHistory; sample++)
        {
            graph.Advance();
            graph.SubmitValue("All", sample);
            if (sample == 5) graph.SubmitValue("One", sample);
        }
        Assert.Equal(1, graph.GetValue("All", 0));
        Assert.Equal(ValueGraph.valueHistory, graph.GetValue("All", ValueGraph.valueHistory - 1));
        Assert.Equal([5], Enumerable.Range(0, ValueGraph.valueHistory).Select(index => graph.GetValue("One", index))
            .Where(value => !float.IsNaN(value)));
    }
}
