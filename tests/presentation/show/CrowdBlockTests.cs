namespace Blueline.Tests;

public sealed class CrowdBlockTests
{
    readonly Match match = Play.Match();
    readonly CrowdBlockManager manager;
    readonly CrowdBlock block;

    public CrowdBlockTests()
    {
        manager = match.Stadium.crowd!.BlockManager!;
        block = manager.CrowdBlocks[0];
        manager.CrowdBlocks = [block];
        manager.TemplateWidth = 1;
        block.BlockWidth = 5;
        block.StepCount = 4;
    }

    [Theory]
    [InlineData(5, 1, 20), InlineData(5, 0.25f, 5), InlineData(5, 0.5f, 10), InlineData(0.9f, 1, 0)]
    public void ABlockFillsItsShareOfSeatsAndNoSeatTwice(float width, float density, int people)
    {
        block.BlockWidth = width;
        manager.GenerateCrowd(new(Density: 1));
        manager.GenerateCrowd(new(density));
        match.For(0.1f);

        var seats = block.Owner.Children.Select(person => (MathF.Round(person.LocalPosition.X), person.LocalPosition.Z));
        Assert.Equal(people, block.Owner.Children.Count);
        Assert.Equal(people, seats.Distinct().Count());
        Assert.Equal(people, Batches().Sum(batch => batch.Instances.Length));
    }

    [Fact]
    public void WithoutVariationAllAreOfOneKindAndWithoutInstancingEachHasHisOwnSkeleton()
    {
        var options = new CrowdBlockManagerDebugger(manager);
        options.GenerateCrowd();
        Assert.Single(Batches());

        options.DebugInstancingEnabled = false;
        options.GenerateCrowd();
        var head = block.Owner.Children[0].Child(PlayerBones.Head)!;
        manager.CrowdIntensity = 0;
        match.For(0.3f);
        float seated = head.Position.Y;
        manager.CrowdIntensity = 1;

        Assert.Empty(Batches());
        Assert.All(block.Owner.AllBelow<SkinnedMeshRenderer>(), skin => Assert.True(skin.Enabled));
        match.Until(() => head.Position.Y > seated + 0.2f, 3);
    }

    [Fact]
    public void ASpectatorClapsAndCheersAtHisThresholdsAndStandsUpBetween()
    {
        var fan = new Fan(manager);
        float between = (fan.ClappingThreshold + fan.ExcitedThreshold) / 2;
        fan.Start();

        Assert.Equal("Clap", fan.After(fan.ClappingThreshold));
        Assert.Contains(fan.After(fan.ClappingThreshold), Names(manager.Animation.IdleAnimations));
        Assert.Equal("StandUp", fan.After(1));
        Assert.Contains(fan.After(0), Names(manager.Animation.ExcitedAnimations));
        Assert.Equal("SitDown", fan.After(between));
        Assert.Equal("Clap", fan.After(between));
    }

    static IEnumerable<string> Names(CrowdAnimation[] holds) => holds.Select(hold => hold.HoldAnimationName);
    static List<InstancedRenderer> Batches() => InstancedAnimationManager.Instance?.Owner.AllBelow<InstancedRenderer>() ?? [];

    sealed class Fan(CrowdBlockManager manager) : CrowdAnimator(manager)
    {
        string playing = "";

        /// <summary>What he plays when what he was doing has had its time.</summary>
        public string After(float intensity)
        {
            Update(10, intensity);
            return playing;
        }

        protected override void PlayAnimation(string name, float speed, bool randomStartFrame) => playing = name;
    }
}
