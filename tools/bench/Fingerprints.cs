using System.Text.Json;
using Blueline.Tools;

namespace Blueline.Bench;

/// <summary>
/// Matches of all kinds, each boiled down to a number: the same numbers before and after a change mean that it has left play as
/// it was, to the last event.
/// </summary>
static class Fingerprints
{
    /// <summary>Each kind's matches of a seed get a process of their own, started with this.</summary>
    public const string WorkerArgument = "--fingerprint";

    const string Computers = "computers", Keys = "keys", Mouse = "mouse", Anything = "any input";
    const int MostSteps = 60 * 60 * 5, FoulEvery = 600, SwitchEvery = 40;

    static readonly string[] Players = [Computers, Keys, Mouse, Anything];

    static readonly (string Name, Rulebook Rules, Action<Match, int> Prepare)[] Exhibitions =
    [
        ("league rules", Rulebooks.League, (_, _) => { }),
        ("arcade rules", Rulebooks.Arcade, (_, _) => { }),
        ("penalties", Rulebooks.League, SeeFouls),
        ("overtime", Rulebooks.League, (match, _) => SkipToOvertime(match)),
        ("shootout", Rulebooks.League, (match, _) => MatchScripts.SkipToShootout(match)),
    ];

    /// <summary>A line for each kind and player, with the number of each match.</summary>
    public static void Print(int matches = 1)
    {
        string[] kinds = [.. Exhibitions.Select(kind => kind.Name), .. MatchStarts.FromMenus.Select(start => start.Kind)];
        var runs = Worker.Gather<Dictionary<string, ulong>>(
            [.. from kind in kinds from seed in Enumerable.Range(1, matches) select (string[])[WorkerArgument, kind, $"{seed}"]]);
        foreach (var (kind, played) in kinds.Zip(runs.Chunk(matches)))
            foreach (string player in played[0].Keys)
                Console.WriteLine($"{kind}, {player}: {string.Join(' ', played.Select(match => $"{match[player]:x16}"))}");
    }

    /// <summary>Plays a kind's matches of one seed and writes their numbers.</summary>
    public static void Work(string kind, int seed)
    {
        bool isExhibition = Exhibitions.Any(exhibition => exhibition.Name == kind);
        var players = isExhibition ? Players : Players.Where(player => player != Computers);
        Console.WriteLine(JsonSerializer.Serialize(players.ToDictionary(player => player, PlayOne)));

        ulong PlayOne(string player) =>
            Play(isExhibition ? Exhibition(kind, seed, player != Computers) : FromMenus(kind, seed), player, seed);
    }

    static ulong Play(Match match, string player, int seed)
    {
        var play = PlayerWith(player, match, seed);
        var fingerprint = new Fingerprint(match);
        var end = match.StateManager.State(StatePaths.PostMatch);
        for (int step = 0; step < MostSteps && !match.IsDestroyed && !end.Active; step++)
        {
            play();
            World.Current.Step();
            fingerprint.AddStep();
        }
        return fingerprint.Value;
    }

    /// <summary>He also switches skaters.</summary>
    static Action PlayerWith(string who, Match match, int seed)
    {
        if (who == Computers) return () => { };
        if (who == Anything) return new Fidgeter(seed).Step;
        var mouse = who == Mouse ? MouseForKeys.OnFeed() : null;
        Action<Key, bool> hold = mouse is null ? Input.Feed.Hold : mouse.Hold;
        var player = new KeyPlayer(match, seed, hold) { Mouse = mouse };
        var random = new Random(seed);
        bool switching = false;
        return () =>
        {
            player.Step();
            if (!switching && (match.HumanTeam!.teamAI.possession || random.Next(SwitchEvery) > 0)) return;
            switching = !switching;
            hold(Key.J, switching);
        };
    }

    static Match Exhibition(string kind, int seed, bool human)
    {
        var (_, rules, prepare) = Exhibitions.Single(exhibition => exhibition.Name == kind);
        var match = new HeadlessMatch(seed, HeadlessMatch.Even with { HomeTeamHuman = human }, rules).Match;
        prepare(match, seed);
        return match;
    }

    static Match FromMenus(string kind, int seed)
    {
        HeadlessMatch.NewWorld(seed);
        FrontEndScripts.Start(HeadlessMatch.StepUntil);
        MatchStarts.FromMenus.Single(start => start.Kind == kind).Ask(new(seed));
        return FrontEndScripts.AwaitMatch(HeadlessMatch.StepUntil);
    }

    static void SeeFouls(Match match, int seed)
    {
        var random = new Random(seed);
        match.StateManager.timeKeeping.onTimeElapsed.Add(typeof(Fingerprints), _ =>
        {
            var team = match.Teams[random.Next(Match.kTeamCount)];
            if (random.Next(FoulEvery) == 0 && match.StateManager.sinBinKeeping.IsFoulPossible(team))
                MatchScripts.Foul(team.ActiveRinkPlayers[random.Next(team.ActiveRinkPlayers.Count)], major: random.Next(3) == 0);
        });
    }

    static void SkipToOvertime(Match match)
    {
        var clock = match.StateManager.timeKeeping;
        clock.onStartTimer.Add(typeof(Fingerprints), () =>
        {
            if (clock.currentPeriodType == Rulebook.PeriodType.Regulation) clock.remainingTime = 0;
        });
    }
}
