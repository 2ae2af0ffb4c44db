namespace Blueline.Tests;

public class PowerReplayTests
{
    [Theory]
    [InlineData("ToInfinity")]
    [InlineData("JailTime")]
    [InlineData("HappyEaster")]
    [InlineData("ShieldWall")]
    [InlineData("FestivalFireworks")]
    [InlineData("PrettyPollyStrikesAgain")]
    [InlineData("RichesBeyondCompare")]
    [InlineData("AReallyBigStick")]
    [InlineData("Howitzer")]
    public void AReplayShowsAllThatAPowerShowedAndLeavesNoneOfItBehind(string ability)
    {
        var power = new Power(ability, level: 2);
        var match = power.Match.ShowReplays();
        var usual = Looks();
        HashSet<string> played = [], shown = [];
        power.Fire().UntilAction();
        for (float left = 3; left > 0 && match.Path == StatePaths.InPlay; left -= 1 / 60f)
        {
            played.UnionWith(Looks());
            match.For(1 / 60f);
        }
        if (match.Path == StatePaths.InPlay) match.Score(power.Caster);
        played.ExceptWith(usual);
        Assert.NotEmpty(played);

        var recorder = match.UntilState(StatePaths.Replay).RecorderManager;
        match.Until(() =>
        {
            shown.UnionWith(Looks());
            return recorder.PlaybackTime >= recorder.Duration - 0.05f;
        });
        Assert.Empty(played.Except(shown));

        recorder.PlaybackTime = recorder.Duration / 2;
        match.StateManager.Skip(canTransition: false);
        Assert.Empty(played.Intersect(Looks()));
    }

    [Theory, InlineData("FestivalFireworks"), InlineData("RaiseTheChain")]
    public void AfterAReplayAPropWaitsForItsNextUseAsBefore(string ability)
    {
        static IEnumerable<string> Ready() => World.FindAll<RinkUberShaderObject>(includeInactive: true)
            .SelectMany(prop => prop.Owner.Subtree()).Where(part => part.ActiveSelf).Select(part => part.Name).Order();
        var power = new Power(ability);
        var match = power.Match.ShowReplays();
        power.Fire().UntilAction().Match.For(1);
        if (match.Path == StatePaths.InPlay) match.Score(power.Caster);
        match.For(2);
        string[] before = [.. Ready()];
        var recorder = match.UntilState(StatePaths.Replay).RecorderManager;
        match.Until(() => recorder.PlaybackTime >= recorder.Duration - 0.05f).StateManager.Skip(canTransition: false);
        Assert.Equal(before, Ready());
    }

    [Fact]
    public void AFlameThatARewindPutsOutStaysOut()
    {
        var power = new Power("RocketSkates");
        power.Match.ShowReplays();
        power.Fire().UntilAction().Match.For(1).StateManager.StopPlayRewind();
        power.Match.UntilState(StatePaths.Rewind).Until(() => power.Match.Path != StatePaths.Rewind);
        Assert.DoesNotContain(World.FindAll<ParticleSystem>(), flame => flame is { IsEmitting: true, Owner.Name: "Nozzle" });
    }

    [Fact]
    public void AGiantHasHisOwnSizeAgainAfterARewind()
    {
        var power = new Power("MightyShout");
        var skeleton = power.Caster.Owner.Child(PlayerBones.Root)!;
        var size = skeleton.LocalScale;
        power.Fire().UntilAction().Match.For(1).StateManager.StopPlayRewind();
        Assert.True(skeleton.LocalScale.X > 1.3f * size.X);
        power.Match.UntilState(StatePaths.Rewind).UntilState(StatePaths.Faceoff);
        Assert.Equal(size, skeleton.LocalScale);
    }

    [Fact]
    public void AFlightIsShownAgainThoughEverybodyElseStoodStill()
    {
        var power = new Power("ToInfinity");
        var match = power.Match.ShowReplays();
        var skeleton = power.Caster.Owner.Child(PlayerBones.Root)!;
        power.Fire().UntilUnfrozen().Match.Score(power.Caster).UntilState(StatePaths.Replay);

        match.Until(() => skeleton.Position.Y > 8, within: 6).StateManager.Skip(canTransition: false);

        Assert.Equal(0, skeleton.Position.Y, tolerance: 0.01f);
    }

    [Fact]
    public void AReplayDoesNotStandStillWhileFusesBurnDown()
    {
        var power = new Power("FestivalFireworks");
        var recorder = power.Match.RecorderManager;
        float recorded = recorder.Duration;
        power.Fire().UntilAction().Match.For(1);
        Assert.Equal(recorded, recorder.Duration, tolerance: 0.1f);
    }

    [Fact]
    public void ACannonballIsAsLargeInTheReplayAndAPuckAgainAfterIt()
    {
        var power = new Power("RollOutTheLongNines");
        var match = power.Match.ShowReplays();
        power.Fire().UntilAction().Match.For(0.2f).Score(power.Caster).UntilState(StatePaths.Replay);

        match.Until(() => match.Puck.Owner.LocalScale.X == 3, within: 6).StateManager.Skip(canTransition: false);

        Assert.Equal(Vector3.One, match.Puck.Owner.LocalScale);
    }

    /// <summary>What is seen on the ice, apart from what skates and a loose puck bring.</summary>
    static HashSet<string> Looks() =>
    [
        .. World.FindAll<Renderer>()
            .Where(look => look.ActiveAndEnabled && look is not ParticleSystem { Count: 0 })
            .Where(look => look.Owner.Above<Stadium>() is null && look.Owner.Get<Ribbon>() is null)
            .Select(look => $"{look.Owner.Parent?.Name}/{look.Owner.Name}")
            .Where(path => path != "Puck/Shadow" && !path.EndsWith("/Ice spray")),
    ];
}
