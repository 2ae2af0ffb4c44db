using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>Whole league matches by hands that do what comes naturally: whom the whistle meets, and how pucks are lost.</summary>
static class Habits
{
    const int MatchesAWorker = 6;

    static readonly string[] Everybody =
        ["newcomer", "good", "runner", "crasher", "child", "winder", "clearer", "passer", "dawdler", "checker", "poker"];

    /// <param name="names">Without any, everybody.</param>
    public static void Print(int matches, string[] names)
    {
        if (names is []) names = Everybody;
        string[][] runs =
        [
            .. from name in names
               from seeds in Enumerable.Range(1, matches).Chunk(MatchesAWorker)
               select (string[])
                   [HandsReport.WorkerArgument, $"{HandsReport.Part.Matches}", name, $"{seeds[0]}", $"{seeds.Length}"],
        ];
        var played = Worker.Gather<List<HabitTally>>(runs).SelectMany(one => one).ToList();
        foreach (var (index, name) in names.Index()) Print(name, played.GetRange(index * matches, matches));
    }

    public static IEnumerable<HabitTally> Play(string name, int firstSeed, int matches)
    {
        Hands.Choose(name);
        return Enumerable.Range(firstSeed, matches).Select(seed => new HabitMatch(seed).Play());
    }

    static void Print(string name, List<HabitTally> played)
    {
        double frames = played.Sum(match => match.Frames);
        Figure.Print($"{name}: scores", played.Average(match => match.Scored), "a match");
        Figure.Print($"{name}: concedes", played.Average(match => match.Conceded), "a match");
        Figure.Print($"{name}: is short-handed", 100 * played.Sum(match => match.ShortFrames) / frames, "% of play");
        PrintKinds($"{name}: calls against him", played, match => match.Calls);
        PrintKinds($"{name}: calls against the others", played, match => match.OtherCalls);
        PrintKinds($"{name}: loses the puck", played, match => match.Losses);
        PrintKinds($"{name}: shoots from right before the goal", played, match => match.CloseShots);
        PrintKinds($"{name}: winds up for a shot", played, match => match.WindUps);
        Figure.Print($"{name}: is given somebody farther from the puck",
            played.Average(match => match.FartherSwitches), "times a match");
        Figure.Print($"{name}: isn't obeyed", 100 * played.Sum(match => match.DeafFrames) / frames, "% of play");
        Figure.Print($"{name}: CHECK beside the carrier brings none", played.Sum(match => match.IgnoredChecks),
            $"of {played.Sum(match => match.Checks)} times; it comes by itself {played.Sum(match => match.LateChecks)} times");
    }

    static void PrintKinds(string name, List<HabitTally> played, Func<HabitTally, List<string>> list)
    {
        var all = played.SelectMany(list).ToList();
        string kinds = string.Join(", ", all.CountBy(kind => kind).OrderByDescending(one => one.Value)
            .Select(one => $"{one.Key} {one.Value}"));
        Figure.Print(name, (double)all.Count / played.Count, $"times a match; in all {kinds}");
    }
}
