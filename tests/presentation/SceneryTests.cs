namespace Blueline.Tests;

public sealed class SceneryTests : WorldTest
{
    const int Castle = 3, Street = 4;

    static DragonPath Straight() => new()
    {
        DragonPathWaypoints = [.. Enumerable.Range(0, 5).Select(i => new DragonPathWaypoint(new(i * 10, 20, 0)))],
    };

    static Dragon[] Hatch(int count, DragonPath path, float rest = 1)
    {
        var template = new Template(() => New("Dragon", new Dragon
        {
            ShadowPrefab = new(() => New("Shadow", new MeshRenderer(Mesh.Quad, new Material()), new DragonShadow())),
            InactivityDurationRandomRange = new(rest, rest),
            HeadingLerp = new() { Low = 0.02f, Medium = 0.02f, High = 0.02f, VeryHigh = 0.02f },
        }));
        var dragons = new Dragons { DragonPrefabs = [.. Enumerable.Repeat(template, count)], Paths = [path] };
        return [.. World.Spawn(New("Dragons", dragons)).AllBelow<Dragon>()];
    }

    [Fact]
    public void TheSecondDragonWaitsUntilThePathIsFree()
    {
        var dragons = Hatch(2, Straight());
        Seconds(0.9f);
        Assert.DoesNotContain(dragons, dragon => dragon.Active);

        Seconds(4);
        Assert.Equal([true, false], dragons.Select(dragon => dragon.Active));

        Seconds(1.5f);
        Assert.Equal([false, true], dragons.Select(dragon => dragon.Active));
    }

    [Fact]
    public void AFlightBackwardsEndsAtTheFirstWaypointAndItsShadowGoesAlong()
    {
        var path = Straight();
        var dragon = Hatch(1, path, rest: 60)[0];
        var shadow = World.Find<DragonShadow>()!.Owner.Get<MeshRenderer>()!;
        Assert.False(shadow.Enabled);

        dragon.StartFlight(path, reverse: true);
        Seconds(1);
        Assert.Equal(32, dragon.Owner.Position.X, 0.2f);
        Assert.Equal(new Vector3(dragon.Owner.Position.X - 3, 0.1f, -6), shadow.Owner.Position);
        Assert.Equal(-1, shadow.Owner.TransformDirection(Vector3.UnitX).X, 0.01f);
        Assert.True(shadow.Enabled);
        Assert.Equal(0.25f, shadow.Material.Tint.A);

        Seconds(4);
        Assert.Equal(2, dragon.Owner.Position.X, 0.2f);
        Assert.Null(path.CurrentDragon);
        Assert.False(shadow.Enabled);
    }

    [Fact]
    public void ADragonTakesTheSameBendAtAnyFrameRate()
    {
        Assert.InRange(Vector3.Distance(AfterABend(framesASecond: 30), AfterABend(framesASecond: 120)), 0, 0.5f);

        Vector3 AfterABend(int framesASecond)
        {
            Restart();
            var path = new DragonPath { DragonPathWaypoints = [new(Vector3.Zero), new(new(10, 0, 0)), new(new(10, 0, 80))] };
            var dragon = Hatch(1, path, rest: 60)[0];
            dragon.StartFlight(path, reverse: false);
            for (int frame = 0; frame < 3 * framesASecond; frame++) World.Current.Step(1f / framesASecond);
            return dragon.Owner.Position;
        }
    }

    [Fact]
    public void TheCastlesDragonsFlyEveryPathBothWaysAboveTheCameras()
    {
        var castle = World.Spawn(StadiumScenery.Backdrop(StadiumLook.All[Castle]));
        var dragon = castle.AllBelow<Dragon>()[0];
        var dragons = dragon.Dragons!;
        dragons.Enabled = false;
        foreach (var path in dragons.Paths)
            foreach (bool reverse in (bool[])[false, true])
            {
                dragon.StartFlight(path, reverse);
                Play.Until(() =>
                {
                    Assert.False(dragon.Owner.Position is { X: > -18 and < 18, Y: < 16, Z: > -36 and < 36 });
                    return !dragon.Active;
                }, within: 40);
            }
    }

    [Fact]
    public void TheSirenSoundsWhileThePolicePassAndStopsForAPause()
    {
        var match = Play.Match(options: Play.Even with { StadiumScene = Street });
        var cars = World.Find<MovingCars>()!;
        var police = cars.Owner.Named("Police")!;

        match.Until(() => police.Position is { X: > -2 and < 2, Y: > -1 }, within: 40);
        Assert.True(cars.PoliceSiren3!.IsPlaying);

        Time.Scale = 0;
        Frames(2);
        Assert.False(cars.PoliceSiren3.IsPlaying);
    }

    [Fact]
    public void AGateMayLackOneOfItsLooks()
    {
        var leaf = New("Leaf").Inactive();
        new Openable { openObjects = [null, leaf] }.Open();
        Assert.True(leaf.ActiveSelf);
    }

    [Fact]
    public void EveryStadiumIsWholeAndTheOneBeforeIsLetGo()
    {
        WeakReference? before = null;
        foreach (var look in StadiumLook.All)
        {
            Restart();
            var model = Show(look);
            GC.Collect();
            Assert.False(before?.IsAlive ?? false);
            before = model;
        }

        static WeakReference Show(StadiumLook look)
        {
            World.Spawn(StadiumScenery.Backdrop(look));
            var model = look.Load<Model>("scenery");
            var parts = model.Instantiate().AllBelow<Renderer>();
            var materials = parts.Select(part => part.SharedMaterial.Name).ToHashSet();
            Assert.Superset(new HashSet<string> { BigScreenTemplate.MaterialName, "Screens", "Ribbon", "Banners" }, materials);
            return new(model);
        }
    }
}
