[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Blueline.Tests;

/// <summary>Gives each test a fresh, strict world, and keeps what it logs.</summary>
public abstract class WorldTest
{
    protected readonly List<Log.Line> Logged = [];

    protected WorldTest() => Restart();

    protected void Restart(int seed = 1, string? dataFolder = null, string? servicesFolder = null)
    {
        var world = new World(seed) { Strict = true, DataFolder = dataFolder, ServicesFolder = servicesFolder };
        world.OnLogged.Add(this, Logged.Add);
    }

    protected static void Frames(int count = 1)
    {
        for (int i = 0; i < count; i++) World.Current.Step();
    }

    protected static void Seconds(float seconds) => Frames((int)MathF.Round(seconds * 60));
}
