using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>How far one match on the first ladder takes a newcomer at the keys towards each kind of objective.</summary>
static class ObjectiveBalance
{
    public static void Print(int matches = 100)
    {
        var counted = Enumerable.Range(1, matches).SelectMany(PlayOne).ToList();
        foreach (var kind in counted.GroupBy(objective => objective.TargetType))
            Figure.Print($"a newcomer's {kind.Key}", kind.Average(objective => objective.Progress), "a match");
    }

    static List<Objective> PlayOne(int seed)
    {
        HeadlessMatch.NewWorld(seed);
        FrontEndScripts.Start(HeadlessMatch.StepUntil);
        var manager = ObjectiveManager.Instance!;
        manager.ClearAllDailyObjectives();
        manager.Data.Daily.AddRange(ArcadeContent.Objectives.Select(definition =>
            new Objective(definition.TargetType, Objective.ObjectiveSubType.None, seasons: null) { Target = int.MaxValue }));
        manager.Data.SetManager(manager);

        LadderScripts.AskForMatch(opponent: seed % 4);
        var match = FrontEndScripts.AwaitMatch(HeadlessMatch.StepUntil);
        var player = new KeyPlayer(match, seed);
        var result = match.StateManager.State(StatePaths.MatchResults);
        while (!result.Active)
        {
            player.Step();
            World.Current.Step();
        }
        return manager.Data.Daily;
    }
}
