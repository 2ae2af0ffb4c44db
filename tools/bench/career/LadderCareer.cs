namespace Blueline.Bench;

/// <summary>From a new profile to the top of the first ladder, in one sitting.</summary>
static class LadderCareer
{
    /// <summary>The opponents with whom newcomers stay or go.</summary>
    public const int FirstRungs = 6;

    const int FirstMode = 0, GivesUpAfterTries = 20, MostFirstTries = 5, FewGoals = 2;

    /// <summary>With fewer, an average of goals says nothing.</summary>
    const int LeastMatches = 5;

    /// <param name="Tier">As players count it.</param>
    /// <param name="Rung">None for a boss.</param>
    /// <param name="Goals">Of both sides.</param>
    public sealed record Outcome(string Mode, int Tier, int? Rung, int Squad, int Opponent, bool Won, int Goals);

    /// <summary>The moments are counted in matches played.</summary>
    /// <param name="FirstStop">When energy first ran out, or the end of the ladder.</param>
    public sealed record Result(List<Outcome> Matches, List<int> Upgrades, int NewCharacter, int FirstStop);

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static GameMode Mode => Collection.ActiveGameMode!;

    /// <param name="rungs">The career ends with the win over this one's opponent.</param>
    public static Result Play(int seed, int rungs = int.MaxValue)
    {
        var sitting = new Sitting(seed);
        var climber = new Climber(sitting);
        List<Outcome> matches = [];
        List<int> upgrades = [];
        int starters = Collection.GetNumUnlockedPlayers();
        int? newCharacter = null, firstStop = null;
        sitting.ResultShown += match =>
        {
            if (Collection.GetNumUnlockedPlayers() > starters) newCharacter ??= matches.Count;
            if (UserStatsAccessor.MatchesCompleted <= matches.Count) return;
            matches.Add(OutcomeOf(match));
            Report(seed, matches);
        };

        sitting.BeginAsNewcomer();
        sitting.GoHome();
        upgrades.Add(matches.Count);
        while (!Mode.IsTopTier(Mode.Data.Tier) && Mode.Data.LevelCompleted.Count(static won => won) < rungs
            && TriesByRung(matches).All(rung => rung.Tries < GivesUpAfterTries))
        {
            if (!EnergyController.Instance!.CanPlayGame) firstStop ??= matches.Count;
            climber.PlayNext(FirstMode);
            if (climber.Upgrade() > 0) upgrades.Add(matches.Count);
        }
        return new(matches, upgrades, newCharacter ?? matches.Count, firstStop ?? matches.Count);
    }

    public static void Judge(List<Result> careers, Aims aims)
    {
        foreach (var tier in careers.SelectMany(career => career.Matches).GroupBy(match => match.Tier))
        {
            List<double> wins = [.. tier.Select(match => match.Won ? 100.0 : 0)];
            string unit = $"% of {wins.Count} matches, rated {tier.Average(match => match.Squad):0} "
                + $"against {tier.Average(match => match.Opponent):0}";
            if (tier.Key == 1) aims.Between("won in tier 1", wins, 50, 70, unit);
            else aims.AtLeast($"won in tier {tier.Key}", wins, 35, unit);
        }
        Figure.Print("to the top of the ladder", careers.Average(career => career.Matches.Count), "matches");
        aims.AtMost("latest first new character", careers.Max(career => career.NewCharacter), 5, "matches");
        aims.AtMost("an upgrade in the slowest career every", careers.Max(career => Waits(career).Average()), 4, "matches");
        Figure.Print("longest single wait for an upgrade", careers.SelectMany(Waits).Max(), "matches");
        JudgeTries(careers.Select(career => career.Matches), aims);
        JudgeGoals(careers, aims);
        aims.AtLeast("earliest stop for energy", careers.Min(career => career.FirstStop), 10, "matches");
    }

    /// <summary>One by one, and by the unluckiest newcomer: the mean of ten matches hides a wall.</summary>
    public static void JudgeFirstRungs(List<Result> careers, Aims aims)
    {
        for (int rung = 0; rung < FirstRungs; rung++)
        {
            var tries = careers.Select(career => ClimbsIn(career.Matches).Where(match => match.Rung == rung).ToList()).ToList();
            List<double> wins = [.. tries.SelectMany(matches => matches).Select(match => match.Won ? 100.0 : 0)];
            if (wins is []) continue;
            aims.Between($"opponent {rung + 1} won", wins, 40, 85, $"% of {wins.Count} matches");
            aims.AtMost($"most tries for opponent {rung + 1}", tries.Max(matches => matches.Count), MostFirstTries,
                $"matches, and {careers.Count(career => IsFirstTry(career, rung))} of {careers.Count} careers needed one");
        }
        JudgeGoals(careers, aims);

        static bool IsFirstTry(Result career, int rung) => career.Matches.Find(match => match.Rung == rung) is { Won: true };
    }

    public static Outcome OutcomeOf(Match match)
    {
        var opponent = Mode.LastPlayedBoss ?? Mode.LastPlayedOpponent!;
        return new(Mode.GameModeDefinitionName, opponent.LevelTier - Mode.StartTier + 1,
            Mode.LastPlayedOpponent?.ProgressionLevel,
            Collection.ActiveTeamData!.GetOverallTeamRating(), opponent.Overall, Sitting.IsWon(match),
            match.HomeTeam.score + match.AwayTeam.score);
    }

    /// <summary>Without those against opponents whom he had beaten already.</summary>
    public static IEnumerable<Outcome> ClimbsIn(List<Outcome> matches) =>
        matches.GroupBy(match => (match.Mode, match.Rung)).SelectMany(
            rung => rung.Key.Rung is null ? rung : rung.Take(rung.TakeWhile(match => !match.Won).Count() + 1));

    /// <summary>One long stop in all careers is bad luck; with a second there is a wall.</summary>
    public static void JudgeTries(IEnumerable<List<Outcome>> careers, Aims aims)
    {
        var tries = careers.SelectMany(TriesByRung).OrderByDescending(rung => rung.Tries).ToList();
        Figure.Print("most tries for a rung", tries[0].Tries, $"matches, {tries[0].Name}");
        aims.AtMost("most tries but for that one", tries[1].Tries, 8, $"matches, {tries[1].Name}");
    }

    /// <summary>For each opponent: a few with many goals would hide others with hardly any.</summary>
    static void JudgeGoals(List<Result> careers, Aims aims)
    {
        var matches = careers.SelectMany(career => ClimbsIn(career.Matches)).Where(match => match.Rung is not null).ToList();
        foreach (var rung in matches.GroupBy(match => match.Rung).OrderBy(rung => rung.Key))
        {
            List<double> goals = [.. rung.Select(match => (double)match.Goals)];
            string name = $"goals against opponent {rung.Key + 1}";
            if (goals.Count >= LeastMatches) aims.Between(name, goals, 4, 7, $"in {goals.Count} matches");
            else Figure.Print(name, goals.Average(), $"in {goals.Count} matches");
        }
        List<double> dull = [.. matches.Select(match => match.Goals <= FewGoals ? 100.0 : 0)];
        aims.AtMost($"matches with {FewGoals} goals or fewer", dull, 10, $"% of {dull.Count}");
    }

    /// <summary>Others play beside him, and their results are still to come.</summary>
    static void Report(int seed, List<Outcome> matches)
    {
        var (_, tier, rung, squad, opponent, won, goals) = matches[^1];
        Console.Error.WriteLine($"career {seed}, match {matches.Count}: tier {tier}, "
            + $"{(rung is null ? "boss" : $"opponent {rung + 1}")}, {(won ? "won" : "lost")}, {goals} goals, rated {squad} against {opponent}");
    }

    static IEnumerable<(string Name, int Tries)> TriesByRung(List<Outcome> matches) =>
        from match in ClimbsIn(matches)
        where match.Rung is not null
        group match by (match.Mode, match.Tier, match.Rung) into tries
        select ($"{tries.Key.Mode}, tier {tries.Key.Tier}, rung {tries.Key.Rung + 1}", tries.Count());

    static IEnumerable<int> Waits(Result career) =>
        career.Upgrades.Union([career.Matches.Count]).Zip(career.Upgrades.Prepend(0), (next, last) => next - last);
}
