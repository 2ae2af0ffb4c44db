/*
 * Checks how the glass takes damage, breaks, is drawn and is mended. The constructor picks one
 * pane behind the far goal and records the glass events in heard; xUnit builds a new instance for
 * each test, so matches, damage and events are not shared. Tests hit the pane with a puck through
 * Shoot, or with a shockwave, impact or explosion, then compare damage, events and mesh. In the
 * numbers used here damage is speed divided by 20, and a pane breaks at 1.
 */
namespace Blueline.Tests;

public class GlassTests
{
    readonly Match match = Play.InPlay();
    readonly GlassWobble glass;
    readonly GlassMesh panes;

    /// <summary>The one in the middle of the far end.</summary>
    readonly GlassMesh.Quad pane;
    readonly List<string> heard = [];

    public GlassTests()
    {
        glass = match.Stadium.glassWobble;
        panes = glass.GlassMesh!;
        pane = panes.GetGlassFromRaycast(new(new(0, 2, 0), Vector3.UnitZ), 40)!;
        match.Puck.OnBounceOffGlass.Add(this, (_, _) => heard.Add("bounce"));
        match.Puck.OnSmashThroughGlass.Add(this, (_, _) => heard.Add("through"));
        match.OnGlassShattered.Add(this, player => heard.Add($"shattered by {player.FullName}"));
    }

    Player Culprit => match.HomeTeam.players[1];
    int BrokenPanes => panes.Filters.Sum(filter => filter.InactiveQuads.Count);
    MeshRenderer Renderer => pane.FilterInfo.Renderer;

    /// <summary>
    /// Starts half a metre in front of the pane and flies straight at it. In 0.15 seconds even the
    /// slowest shot used, at 6, covers 0.9 metres and so arrives.
    /// </summary>
    void Shoot(float speed) => match.Launch(pane.Center + pane.Normal * 0.5f, -pane.Normal * speed).For(0.15f);

    [Fact]
    public void TwelveMetresASecondBounceAndCrackItAndEightMoreBreakItAndPutThePuckOutOfPlay()
    {
        Shoot(12);
        Assert.Equal(0.6f, pane.Damage, tolerance: 0.001f);
        Assert.True(match.Puck.GetVelocity().Z < 0);
        // The damage shows in the red of the pane's four corners: 0.6 passes the threshold of
        // 0.59, and no other vertex of the mesh may.
        Assert.Equal(4, Renderer.Mesh!.Vertices.ToArray().Count(vertex => vertex.Color.R > 0.59f));

        // Adds 8 / 20 = 0.4 to the 0.6 already there, which makes 1 and breaks the pane.
        Shoot(8);
        Assert.Equal(["bounce", "through"], heard);
        Assert.Equal([pane], pane.FilterInfo.InactiveQuads);
        Assert.Equal(StatePaths.StopPlayNormal, match.Path);
        Assert.True(panes.GlassShatter.Crash!.IsPlaying);
    }

    [Fact]
    public void APaneBrokenByAShockwaveIsCreditedAndStopsNoPuckUntilTheNextFaceoff()
    {
        int wholeIndices = Renderer.Mesh!.Indices.Length;
        // The wave reaches 10 * 0.1 = 1 metre, so at 0.5 metres half of the 60 is left, still more
        // than the 20 that breaks a pane.
        glass.SetShockwave(pane.Center + pane.Normal * 0.5f, Vector3.UnitZ, 60, speed: 10, duration: 0.1f, Culprit);
        match.For(0.2f);
        // A pane is two triangles, hence six indices.
        Assert.Equal(wholeIndices - 6, Renderer.Mesh.Indices.Length);

        Shoot(6);
        Assert.Equal([$"shattered by {Culprit.FullName}"], heard);
        Assert.True(match.Puck.Position.Z > pane.Center.Z);

        match.UntilState(StatePaths.InPlay);
        Assert.Equal(wholeIndices, Renderer.Mesh.Indices.Length);
        Shoot(6);
        // Exactly 6 / 20, so the mended pane began again without damage.
        Assert.Equal(0.3f, pane.Damage, tolerance: 0.001f);
    }

    [Fact]
    public void AShockwaveReachesEachPaneInTurnAndWeakensToNothingAtItsEdge()
    {
        var neighbour = panes.GetGlassFromRaycast(new(new(1.8f, 2, 0), Vector3.UnitZ), 40)!;
        // The reach is 10 * 0.5 = 5 metres. The pane is 2.4 metres away and hit after 0.24
        // seconds; the neighbour, 1.8 metres to the side, is 3 metres away and hit after 0.3. The
        // check at 0.27 falls between the two.
        glass.SetShockwave(pane.Center + pane.Normal * 2.4f, Vector3.UnitZ, 20, speed: 10, duration: 0.5f, null);

        match.For(0.27f);
        Assert.Equal(1 - 2.4f / 5, pane.Damage, tolerance: 0.001f);
        Assert.Equal(0, neighbour.Damage);
        match.For(0.5f);
        Assert.Equal(1 - 3f / 5, neighbour.Damage, tolerance: 0.001f);
    }

    [Fact]
    public void PanesBrokenTogetherLeaveTheMeshAndAllOthersKeepTheirOwnTriangles()
    {
        glass.SetInstantImpact(pane.Center, Vector3.UnitZ, 400, radius: 4, null);
        glass.SetInstantImpact(new(-13, 0, 18), Vector3.UnitZ, 400, radius: 3, null);
        Assert.InRange(BrokenPanes, 7, 9);
        AssertEveryWholePaneIsDrawn();

        glass.ResetGlass();
        Assert.Equal(0, BrokenPanes);
        AssertEveryWholePaneIsDrawn();
    }

    [Fact]
    public void AnExplosionBreaksTheGlassAroundIt()
    {
        // Damage is 0, so the glass must break from the blast itself and not from the harm done to
        // players.
        ExplosionTests.Blast(match, new(0, 28), radius: 4, damage: 0, speed: 10);
        match.For(0.5f);
        Assert.Equal(3, BrokenPanes);
    }

    [Fact]
    public void AnotherPuckDoesNoHarm()
    {
        match.Puck.SphereCollider.Owner.Tag = Puck.ExtraPuckTag;
        Shoot(12);
        Assert.Equal(0, pane.Damage);
        Assert.Empty(heard);
    }

    [Fact]
    public void WobbleAndShardsStandStillWhileAnAbilityHoldsTimeAndThenDieAway()
    {
        glass.SetInstantImpact(pane.Center, Vector3.UnitZ, 30, radius: 1, null);
        // Single also proves that the impact broke one pane, as each shattered pane has its own
        // control.
        var shards = panes.GlassShatter.Controls.Single().Owner.Get<MeshRenderer>()!;
        (Bounds, float) Seen() => (shards.WorldBounds, Renderer.Overrides().GetFloat("_Intensity"));
        match.For(0.2f).OnSpecialAbilityStart.Raise(new(Culprit, null!));
        var held = Seen();

        match.For(0.5f);
        Assert.Equal(held, Seen());

        // The action event ends the hold that the start event began.
        match.OnSpecialAbilityAction.Raise(new(Culprit, null!));
        match.For(0.1f);
        Assert.NotEqual(held, Seen());
        match.Until(() => panes.GlassShatter.Controls.Count == 0, within: 5);
        // By the time the control is gone the shards must lie flat on the ice.
        Assert.InRange(shards.Mesh!.Bounds.Max.Y, 0, 0.05f);
    }

    /// <summary>
    /// Takes the drawn indices six at a time and reduces them to their distinct corners, which must
    /// match the active quads in the same order. A pane removed without keeping indices and quads
    /// in step would make another pane draw the wrong triangles.
    /// </summary>
    void AssertEveryWholePaneIsDrawn()
    {
        foreach (var filter in panes.Filters)
        {
            var mesh = filter.Renderer.Mesh!;
            var drawn = mesh.Indices.ToArray().Select(index => mesh.Vertices[index].Position).Chunk(6);
            Assert.Equal(filter.ActiveQuads.Select(quad => quad.Positions),
                drawn.Select(corners => corners.Distinct().ToArray()));
            Assert.All(filter.ActiveQuads, quad => Assert.True(quad is { IsBroken: false, Collider.Box.Enabled: true }));
        }
    }
}
