namespace Blueline.Tests;

public sealed class BenchTests
{
    readonly Match match = Play.Match().For(0.1f);

    Bench SinBin => match.HomeTeamObjects.sinBinBench!;
    List<Player> Hosts => match.HomeTeam.players;

    [Fact]
    public void SkatersAndGoaliesKeepToTheirOwnSeatsAndAFullBenchTakesNobody()
    {
        foreach (var player in (Player[])[Hosts[1], Hosts[1], Hosts[0], match.AwayTeam.players[0]]) SinBin.OccupyBench(player);
        Assert.Equal([Hosts[1], null, Hosts[0]], SinBin.players);

        SinBin.OccupyBench(Hosts[2]);
        SinBin.OccupyBench(Hosts[3]);
        SinBin.VacateBench(Hosts[1]);
        Assert.Equal([null, Hosts[2], Hosts[0]], SinBin.players);
        Assert.Equal(SinBin.Owner.Position, SinBin.GetPlayerBenchPosition(Hosts[3]));
    }

    [Fact]
    public void AnOffenderSitsOnHisSeatInHisOwnKitUntilHeIsBack()
    {
        var offender = Hosts[2];
        SinBin.OccupyBench(offender);

        var kit = SinBin.Owner.Below<BenchPlayer>()!.Owner.Child("Kit")!.Get<MeshRenderer>()!;
        var worn = offender.Owner.Child("Kit")!.Get<MeshRenderer>()!;
        Assert.Equal((worn.SharedMaterial.Name, worn.OverridesIfAny(0), worn.Mesh!.Vertices.Length),
            (kit.SharedMaterial.Name, kit.OverridesIfAny(0), kit.Mesh!.Vertices.Length));
        Assert.InRange(kit.WorldBounds.Max.Y, 1.3f, 1.95f);
        Assert.InRange((kit.WorldBounds.Center - SinBin.GetPlayerBenchPosition(offender)).WorldToRinkVector().Length(), 0, 0.4f);

        offender.SetVisible(true);
        Assert.Null(SinBin.Owner.Below<BenchPlayer>());
    }

    [Fact]
    public void SubstitutesSitUprightAlongTheirOwnBench()
    {
        foreach (var team in match.Teams)
        {
            var bench = team.PermanentTeamObjects.regularBench!;
            var heads = team.Owner.Below<TeamBenched>()!.m_RendererHead.WorldBounds;
            Assert.Equal(bench.Owner.Position.Z, heads.Center.Z, 0.2f);
            Assert.InRange(heads.Extents.Z, bench.width * 0.4f, bench.width * 0.5f);
            Assert.InRange(heads.Min.Y, 1, 1.4f);
        }
    }
}
