using System.Text.Json;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// Whether the shootouts of the first league and of the top one are a contest, whatever the player holds in his hands and however
/// quick he is. He shoots as ever, and sees to his goal with one of these reactions or not at all.
/// </summary>
static class ShootoutBalance
{
    /// <summary>So many shootouts get a process of their own, started with this.</summary>
    public const string WorkerArgument = "--shootout-of";

    const string First = "first league", Top = "top league", Keys = "keys", Mouse = "mouse";
    const int MatchesAWorker = 10;

    /// <summary>Seconds on average: who is quick, usual, slow, and who lets every shot pass.</summary>
    static readonly float[] Reactions = [0.35f, 0.45f, 0.55f, float.PositiveInfinity];

    /// <param name="Shots">At the player's goal.</param>
    sealed record Result(bool Won, int Shots, int Saved, int Conceded, int Turns, int Scored, float Seconds);

    /// <param name="matches">Rounded up to tens.</param>
    public static void Print(int matches = 100)
    {
        foreach (string league in (string[])[First, Top])
            foreach (string device in (string[])[Keys, Mouse])
                foreach (float reaction in Reactions) Print(league, device, reaction, matches);
        MatchBalance.PrintShootouts(matches);
    }

    /// <summary>Plays one worker's shootouts and writes their results.</summary>
    public static void Work(string league, string device, float reaction, int worker) =>
        Console.WriteLine(JsonSerializer.Serialize(Enumerable.Range((worker - 1) * MatchesAWorker + 1, MatchesAWorker)
            .Select(seed => Play(league, device, reaction, seed)).ToList()));

    static void Print(string league, string device, float reaction, int matches)
    {
        int workers = (matches + MatchesAWorker - 1) / MatchesAWorker;
        var played = Worker.Gather<List<Result>>(workers, WorkerArgument, league, device, $"{reaction}")
            .SelectMany(one => one).ToList();
        string who = $"{league}, {device}, " + (float.IsFinite(reaction) ? $"{reaction} s" : "idle");
        double shots = played.Sum(one => one.Shots);
        Figure.Print($"{who}: saves", 100 * played.Sum(one => one.Saved) / shots, $"% of {shots} shots");
        Figure.Print($"{who}: concedes", 100 * played.Sum(one => one.Conceded) / shots, "% of them");
        Figure.Print($"{who}: scores", 100.0 * played.Sum(one => one.Scored) / played.Sum(one => one.Turns), "% of his turns");
        Figure.Print($"{who}: wins", 100.0 * played.Count(one => one.Won) / played.Count, "% of shootouts");
        Figure.Print($"{who}: takes", played.Average(one => one.Seconds), "s");
        Figure.Print($"{who}: takes at most", played.Max(one => one.Seconds), "s");
    }

    static Result Play(string league, string device, float reaction, int seed)
    {
        HeadlessMatch.NewWorld(seed);
        FrontEndScripts.Start(HeadlessMatch.StepUntil);
        for (int win = 0; win < ArcadeContent.Strength.GentleWins; win++) UserStatsAccessor.MatchCompleted(won: true);
        if (league == Top) RungMatches.AskForTopLeague(withBest: true);
        else LeagueScripts.Runner.OnTournamentPlayClicked();
        var match = FrontEndScripts.AwaitMatch(HeadlessMatch.StepUntil);
        return PlayOut(match, PlayerWith(device, reaction, match, seed));
    }

    static Result PlayOut(Match match, KeyPlayer player)
    {
        var minigame = match.Observers.OfType<MatchHUD>().Single().Shootout;
        var states = match.StateManager;
        int shots = 0, saved = 0, frames = 0;
        match.OnShootoutMinigameEnd.Add(match, () =>
        {
            shots++;
            saved += minigame.WasSuccessful ? 1 : 0;
        });
        MatchScripts.SkipToShootout(match);
        while (!states.State(StatePaths.ShootoutCelebrate).Active)
        {
            player.Step();
            World.Current.Step();
            frames += states.timeKeeping.InShootout ? 1 : 0;
        }
        var own = match.MatchStats.GetShootoutStats(match.HumanTeam!);
        int conceded = match.MatchStats.GetShootoutStats(match.HumanTeam!.OpposingTeam).Score;
        return new(own.Score > conceded, shots, saved, conceded, own.TurnsTaken, own.Score, frames / 60f);
    }

    static KeyPlayer PlayerWith(string device, float reaction, Match match, int seed)
    {
        var mouse = device == Mouse ? MouseForKeys.OnFeed() : null;
        return new(match, seed, mouse is null ? null : mouse.Hold) { SavingReaction = reaction, Mouse = mouse };
    }
}
