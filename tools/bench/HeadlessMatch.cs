namespace Blueline.Bench;

/// <summary>One match between computer teams in a fresh world without a window; any logged error ends the run.</summary>
sealed class HeadlessMatch
{
    const int MostFrames = 60 * 60 * 30;

    public HeadlessMatch(int seed, MatchOptions options, Rulebook? rules = null, Action<TeamData[]>? changeTeams = null)
    {
        NewWorld(seed).Scenes.Load(MatchContent.BareLoaderScene);
        while (World.Find<TestLoader>() is null) Step();

        var loader = World.Find<TestLoader>()!;
        loader.Generator.Rules = rules ?? loader.Generator.Rules;
        changeTeams?.Invoke(loader.Teams.teams);
        bool generated = false;
        loader.Generator.OnMatchGenerated.Add(this, () => generated = true);
        loader.Generator.OnMatchEnded.Add(this, (_, _) => IsOver = true);
        loader.Play(options);
        while (!generated) Step();
        Match = loader.Generator.GeneratedMatch!;
    }

    /// <summary>As a window of this speed would have it.</summary>
    public static int FramesASecond { get; set; } = 60;

    /// <summary>The first two teams are equal but for their abilities.</summary>
    public static MatchOptions Even => new() { HomeTeam = 0, AwayTeam = 1 };

    public Match Match { get; }
    public bool IsOver { get; private set; }
    public bool InPlay => Match.StateManager.timeKeeping.inPlay;

    public static World NewWorld(int seed, string? dataFolder = null)
    {
        var world = new World(seed) { Strict = true, DataFolder = dataFolder };
        Catalog.Register();
        return world;
    }

    public static void StepUntil(Func<bool> condition)
    {
        while (!condition()) World.Current.Step();
    }

    public void Step()
    {
        if (Time.Frame > MostFrames) throw new TimeoutException($"The match of seed {World.Current.Seed} does not end.");
        World.Current.Advance(1f / FramesASecond);
    }
}
