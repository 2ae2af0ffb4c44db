using Blueline.Tools;
using Nimbar.Device;
using Nimbar.Economy;

namespace Blueline.Bench;

/// <summary>
/// Day after day on the moved clock: a start of the game, and then matches in the arcade. The day's last is the league's, if it is
/// not the only one.
/// </summary>
sealed class DailyCareer(int matchesADay, int seed, string dataFolder)
{
    /// <summary>The seasons and the daily rewards are made for who plays so many matches a day.</summary>
    public const int UsualMatches = 5;

    const int SeedsACareer = 1000;

    /// <summary>Of fewer matches in a tier, the share that was won says nothing.</summary>
    const int LeastMatches = 20;

    /// <summary>The first days are full of cheap upgrades. After them each week has to bring enough.</summary>
    const int DaysOfPlenty = 10, DaysInAWeek = 7;

    /// <param name="SeasonDay">From 1.</param>
    /// <param name="Unused">What he still has in the evening, by currency.</param>
    /// <param name="Differences">The balances that were not what the screens had said.</param>
    public sealed record Day(string Season, int SeasonDay, int SeasonLength, int Stars, bool TrackIsFinished, int Objectives,
        bool HadDailyReward, int Packs, bool HadLine, int Upgrades, Dictionary<string, long> Unused, List<string> Differences);

    public sealed record Result(List<Day> Days, List<LadderCareer.Outcome> Climbs, long PriceOfPass);

    readonly ShownLedger ledger = new();
    readonly List<Day> days = [];
    readonly List<LadderCareer.Outcome> climbs = [];
    DateTime firstMorning;
    long priceOfPass;

    bool PlaysInLeague => matchesADay > 1;

    static SeasonPassController Seasons => SeasonPassController.Instance!;
    static List<Objective> Objectives => ObjectiveManager.Instance!.Data.Daily;

    public static Result Play(int length, int matchesADay, int seed)
    {
        using var folder = new TemporaryFolder();
        var career = new DailyCareer(matchesADay, seed, folder.Path);
        while (career.days.Count < length) career.PlayDay();
        return new(career.days, career.climbs, career.priceOfPass);
    }

    public static void Judge(List<Result> careers, int matchesADay, Aims aims)
    {
        JudgeClimbs(careers, $"by {matchesADay} a day", aims);
        if (matchesADay < UsualMatches) return;
        JudgeUpgrades(careers, aims);
        JudgeSeasons(careers, aims);
        JudgePromises(careers, aims);
        foreach (string currency in careers[0].Days[^1].Unused.Keys)
            Figure.Print("unused in the end", careers.Average(career => career.Days[^1].Unused[currency]), currency);
    }

    static void JudgeClimbs(List<Result> careers, string pace, Aims aims)
    {
        var climbs = careers.SelectMany(career => LadderCareer.ClimbsIn(career.Climbs)).ToList();
        int again = careers.Sum(career => career.Climbs.Count) - climbs.Count;
        Figure.Print("beaten opponents played again for their tokens", (double)again / careers.Count, "matches a career");

        foreach (var tier in climbs.GroupBy(match => (match.Mode, match.Tier)))
        {
            string name = $"won in {tier.Key.Mode}, tier {tier.Key.Tier}, {pace}";
            List<double> wins = [.. tier.Select(match => match.Won ? 100.0 : 0)];
            string unit = $"% of {wins.Count} matches, rated {tier.Average(match => match.Squad):0} against "
                + $"{tier.Average(match => match.Opponent):0}";
            if (tier.Key.Tier > 1 && wins.Count >= LeastMatches) aims.Between(name, wins, 60, 85, unit);
            else Figure.Print(name, wins.Average(), $"± {Aims.Margin(wins):0.#} {unit}");
        }
        LadderCareer.JudgeTries(careers.Select(career => career.Climbs), aims);
    }

    static void JudgeUpgrades(List<Result> careers, Aims aims)
    {
        for (int before = DaysOfPlenty; before + DaysInAWeek <= careers[0].Days.Count; before += DaysInAWeek)
        {
            var week = careers.SelectMany(career => career.Days.Skip(before).Take(DaysInAWeek));
            aims.AtLeast($"upgrades from day {before + 1}", [.. week.Select(day => (double)day.Upgrades)], 2.5, "a day");
        }
    }

    /// <summary>All careers meet the same seasons. A track that wasn't finished counts as finished on the day after.</summary>
    static void JudgeSeasons(List<Result> careers, Aims aims)
    {
        var seasons = careers.SelectMany(career => career.Days.GroupBy(day => day.Season)).GroupBy(days => days.Key);
        foreach (var (index, season) in seasons.Index())
        {
            int length = season.First().First().SeasonLength;
            if (season.First().Count() < length) continue;
            List<double> finished =
                [.. season.Select(days => (double)(days.FirstOrDefault(day => day.TrackIsFinished)?.SeasonDay ?? length + 1))];
            aims.Between($"basic track of season {index + 1} finished after", finished, length * 2 / 3 + 1, length, "days");
        }
    }

    /// <summary>What is kept in each career, whatever its luck.</summary>
    static void JudgePromises(List<Result> careers, Aims aims)
    {
        var days = careers.SelectMany(career => career.Days).ToList();
        aims.AtMost("season pass can be paid for after", careers.Max(PayDay), days[0].SeasonLength, "days");
        aims.AtMost("without objectives", days.Count(day => day.Objectives == 0), 0, "days");
        aims.AtMost("without a daily reward", days.Count(day => !day.HadDailyReward), 0, "days");
        int pairs = careers.Sum(career =>
            career.Days.Zip(career.Days.Skip(1)).Count(pair => pair.First.Packs + pair.Second.Packs == 0));
        aims.AtMost("two days running without a pack", pairs, 0, "times");
        aims.AtMost("without a legal line", days.Count(day => !day.HadLine), 0, "days");
        aims.AtMost("balances unlike what was shown", days.Sum(day => day.Differences.Count), 0, "times");

        static double PayDay(Result career) => career.Days.Index()
            .Where(day => day.Item.Unused[CurrencyNames.Pucks] >= career.PriceOfPass)
            .Select(day => day.Index + 1.0).FirstOrDefault(double.PositiveInfinity);
    }

    /// <summary>
    /// Of the ladders where he is ahead of his next opponent, the hardest; if there is none, the one where he has the best chance.
    /// While all open ones are won he earns tokens on the last, for the characters whom the next one asks for.
    /// </summary>
    static int ChooseMode()
    {
        var controller = LadderScripts.Controller;
        var open = Enumerable.Range(0, controller.GameModeCount).Where(mode => IsOpen(controller.GetGameMode(mode))).ToList();
        var climbed = open.Where(mode => !IsWon(controller.GetGameMode(mode))).OrderBy(Advantage).ToList();
        if (climbed is []) return open[^1];
        int boldest = climbed.FindIndex(mode => Advantage(mode) >= Climber.SafeLead);
        return boldest < 0 ? climbed[^1] : climbed[boldest];

        bool IsOpen(GameMode mode) => mode == controller.ActiveGameMode || !mode.Data.Locked;
        static bool IsWon(GameMode mode) => mode.IsTopTier(mode.Data.Tier);
        int Advantage(int mode) => GameModeController.AdvantageIn(controller.GetGameMode(mode));
    }

    static int[] AskedForCharacters() =>
    [
        .. Objectives.Where(objective => objective is { IsInProgress: true, SubType: Objective.ObjectiveSubType.WithCharacter })
            .Select(objective => objective.PlayerId),
    ];

    static Dictionary<string, long> Balances() =>
        ((string[])[CurrencyNames.Cash, CurrencyNames.Pucks, CurrencyNames.Shards, .. MenuAssets.ClubCurrencies]).ToDictionary(
            currency => currency, currency => CurrencyCollection.GetCurrency(currency).Balance);

    void PlayDay()
    {
        var sitting = StartGame();
        int objectives = Objectives.Count(objective => objective.IsInProgress);
        int upgrades = 0;
        var climber = new Climber(sitting, climbs);
        for (int match = 0; match < (PlaysInLeague ? matchesADay - 1 : matchesADay); match++)
        {
            climber.PlayNext(ChooseMode(), AskedForCharacters());
            upgrades += climber.Upgrade();
        }
        bool hadLine = !PlaysInLeague || new ClubManager(sitting).PlayNext();

        var season = Seasons.CurrentSeasonPassEntry!;
        var progress = Seasons.CurrentSeasonProgressData!;
        int lastStars = SeasonTracks.Of(season).Basic.Last(reward => reward is not null)!.RewardStars;
        var day = new Day(season.SafeID, (Timing.CurrentTime - season.StartDateTime).Days + 1, season.ActiveDays,
            progress.RewardStarsEarned, progress.ClaimedBasicRewardLevels.Contains((ushort)lastStars), objectives,
            sitting.DailyRewards > 0, sitting.PacksOpened, hadLine, upgrades, Balances(), ledger.Differences());
        days.Add(day);
        Report(day);
        ledger.Open();

        Sitting.PassTime(firstMorning.AddDays(days.Count) - Timing.CurrentTime);
        World.Current.Quit();
    }

    Sitting StartGame()
    {
        var sitting = new Sitting(seed * SeedsACareer + days.Count, dataFolder) { Ledger = ledger };
        sitting.ResultShown += match =>
        {
            if (UserStatsAccessor.MatchesCompleted > 0 && !MatchLoader.Instance!.WasLeagueMatch)
                climbs.Add(LadderCareer.OutcomeOf(match));
        };
        if (days is [])
        {
            sitting.BeginAsNewcomer();
            firstMorning = Timing.CurrentTime;
            priceOfPass = Seasons.SeasonPassVItemInfo.PurchaseCurrency.Amount;
            ledger.Open();
        }
        else
        {
            sitting.Resume();
        }
        sitting.GoHome();
        return sitting;
    }

    /// <summary>Others play beside him, and their results are still to come.</summary>
    void Report(Day day)
    {
        int rating = PlayerCollectionController.Instance!.ActiveTeamData!.GetOverallTeamRating();
        Console.Error.WriteLine($"career {seed}, day {days.Count}: {day.Stars} stars, {day.Packs} packs, "
            + $"{day.Upgrades} upgrades, {UserStatsAccessor.MatchesWon} wins so far, squad rated {rating}, "
            + $"league level {LeagueScripts.League.SaveData.DisplayLevel}");
        foreach (string difference in day.Differences)
            Console.Error.WriteLine($"career {seed}, day {days.Count}: {difference}");
    }
}
