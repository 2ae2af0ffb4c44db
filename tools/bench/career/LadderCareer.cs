namespace Blueline.Bench;

/// <summary>From a new profile to the top of the first ladder, in one sitting.</summary>
static class LadderCareer
{
    const int FirstMode = 0, GivesUpAfterTries = 20;

    /// <param name="Tier">As players count it.</param>
    /// <param name="Rung">None for a boss.</param>
    public sealed record Outcome(string Mode, int Tier, int? Rung, int Squad, int Opponent, bool Won);

    /// <summary>The moments are counted in matches played.</summary>
    /// <param name="FirstStop">When energy first ran out, or the end of the ladder.</param>
    public sealed record Result(List<Outcome> Matches, List<int> Upgrades, int NewCharacter, int FirstStop);

    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;
    static GameMode Mode => Collection.ActiveGameMode!;

    public static Result Play(int seed)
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
            if (UserStatsAccessor.MatchesCompleted > matches.Count) matches.Add(OutcomeOf(match));
        };

        sitting.BeginAsNewcomer();
        sitting.GoHome();
        upgrades.Add(matches.Count);
        while (!Mode.IsTopTier(Mode.Data.Tier) && MostTries(matches) < GivesUpAfterTries)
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
            double wins = 100.0 * tier.Count(match => match.Won) / tier.Count();
            string unit = $"% of {tier.Count()} matches, rated {tier.Average(match => match.Squad):0} "
                + $"against {tier.Average(match => match.Opponent):0}";
            if (tier.Key == 1) aims.Between("won in tier 1", wins, 50, 70, unit);
            else aims.AtLeast($"won in tier {tier.Key}", wins, 35, unit);
        }
        Figure.Print("to the top of the ladder", careers.Average(career => career.Matches.Count), "matches");
        aims.AtMost("latest first new character", careers.Max(career => career.NewCharacter), 5, "matches");
        aims.AtMost("an upgrade in the slowest career every", careers.Max(career => Waits(career).Average()), 4, "matches");
        Figure.Print("longest single wait for an upgrade", careers.SelectMany(Waits).Max(), "matches");
        aims.AtMost("most tries for a rung", careers.Max(career => MostTries(career.Matches)), 8, "matches");
        aims.AtLeast("earliest stop for energy", careers.Min(career => career.FirstStop), 10, "matches");
    }

    public static Outcome OutcomeOf(Match match)
    {
        var opponent = Mode.LastPlayedBoss ?? Mode.LastPlayedOpponent!;
        return new(Mode.GameModeDefinitionName, opponent.LevelTier - Mode.StartTier + 1,
            Mode.LastPlayedOpponent?.ProgressionLevel,
            Collection.ActiveTeamData!.GetOverallTeamRating(), opponent.Overall, Sitting.IsWon(match));
    }

    /// <summary>Until he beat the rung, on one ladder.</summary>
    public static int MostTries(IEnumerable<Outcome> matches) =>
        matches.Where(match => match.Rung is not null).GroupBy(match => match.Rung)
            .Select(tries => Math.Min(tries.TakeWhile(match => !match.Won).Count() + 1, tries.Count())).DefaultIfEmpty().Max();

    static IEnumerable<int> Waits(Result career) =>
        career.Upgrades.Union([career.Matches.Count]).Zip(career.Upgrades.Prepend(0), (next, last) => next - last);
}
