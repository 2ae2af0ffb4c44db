namespace Blueline.Tests;

public sealed class DamageZoneTests
{
    public DamageZoneTests() => Play.NewWorld();

    static T Spawned<T>(T zone) where T : DamageZone => World.Spawn(Building.New("Zone", zone, new MeshRenderer())).Get<T>()!;

    [Fact]
    public void EveryShapePaintsTheIceThatItStrikesAndNoOther()
    {
        DamageZone[] shapes =
        [
            new CircleDamageZone { Radius = 3, StepCount = 40 },
            new RingDamageZone { InnerRadius = 2, OuterRadius = 4, StepCount = 40 },
            new RectangleDamageZone { Dimensions = new(6, 2) },
            new ParallelogramDamageZone { Dimensions = new(6, 2), YOffset = 3 },
        ];
        foreach (var zone in shapes.Select(Spawned))
        {
            var mesh = zone.MeshHolder!.Mesh!;
            float painted = 0;
            foreach (int[] corners in mesh.Indices[..mesh.Part(0).Count].ToArray().Chunk(3))
            {
                Vector3[] points = [.. corners.Select(corner => mesh.Vertices[corner].Position)];
                Assert.True(zone.Covers((points[0] + points[1] + points[2]) / 3));
                painted += Vector3.Cross(points[1] - points[0], points[2] - points[0]).Length() / 2;
            }

            const int Across = 200;
            const float Cell = 0.05f;
            float struck = Cell * Cell * Enumerable.Range(0, Across * Across)
                .Count(cell => zone.IsPointInZone(new Vector2(cell % Across - 99.5f, cell / Across - 99.5f) * Cell));
            Assert.InRange(struck / zone.Area, 0.98f, 1.02f);
            Assert.InRange(painted / zone.Area, 0.93f, 1);
        }
    }

    [Fact]
    public void WavesFollowEachOtherAndBeginAgain()
    {
        DamageZone[] zones = [.. Enumerable.Range(0, 6).Select(_ => new CircleDamageZone())];
        var sequencer = new DamageZoneSequencer
        {
            Sequences = [new() { Zones = zones[..3], StaggerTime = 0.5f }, new() { Zones = zones[3..] }],
        };
        World.Spawn(Building.New("Waves", sequencer).With([.. zones.Select(zone => Building.New("Zone", zone).Inactive())]));

        List<float> shownAt = [];
        float start = Time.Now;
        while (Time.Now < start + 10.8f)
        {
            foreach (var zone in zones.Where(zone => zone.Owner.ActiveSelf))
            {
                shownAt.Add(MathF.Round((Time.Now - start) * 2) / 2);
                zone.Stop();
            }
            World.Current.Step();
        }
        Assert.Equal([0, 0.5f, 1, 6, 6, 6, 10.5f], shownAt);
    }

    [Fact]
    public void ASequencerWithoutWavesDoesNothing()
    {
        World.Spawn(Building.New("Waves", new DamageZoneSequencer()));
        World.Current.Step();
    }
}
