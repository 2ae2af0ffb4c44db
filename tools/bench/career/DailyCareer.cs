using Blueline.Tools;
using Nimbar.Device;
using Nimbar.Economy;

namespace Blueline.Bench;

/// <summary>Day after day on the moved clock: a start of the game, four arcade matches and one of the league.</summary>
sealed class DailyCareer(string dataFolder)
{
    const int Seed = 1, ArcadeMatchesADay = 4;

    /// <summary>The first days are full of cheap upgrades. After them each week has to bring enough.</summary>
    const int DaysOfPlenty = 10, DaysInAWeek = 7;

    /// <param name="SeasonDay">From 1.</param>
    /// <param name="Unused">What he still has in the evening, by currency.</param>
    /// <param name="Differences">The balances that were not what the screens had said.</param>
    sealed record Day(string Season, int SeasonDay, int SeasonLength, int Stars, bool TrackIsFinished, int Objectives,
        bool HadDailyReward, int Packs, bool HadLine, int Upgrades, Dictionary<string, long> Unused, List<string> Differences);

    readonly ShownLedger ledger = new();
    readonly List<Day> days = [];
    readonly List<LadderCareer.Outcome> climbs = [];
    DateTime firstMorning;
    long priceOfPass;

    static SeasonPassController Seasons => SeasonPassController.Instance!;
    static List<Objective> Objectives => ObjectiveManager.Instance!.Data.Daily;

    public static void Print(int length, Aims aims)
    {
        var folder = Directory.CreateTempSubdirectory("blueline-career");
        try
        {
            var career = new DailyCareer(folder.FullName);
            while (career.days.Count < length) career.PlayDay();
            career.Judge(aims);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>The one that an objective asks for, else the one where he has the best chance to climb.</summary>
    static int ChooseMode()
    {
        var controller = LadderScripts.Controller;
        string? asked = Objectives.Find(objective => objective is
            { IsInProgress: true, SubType: Objective.ObjectiveSubType.InGameMode })?.GameModeDefinition;
        string wanted = asked ?? controller.ClimbedGameMode.GameModeDefinitionName;
        return Array.FindIndex(ArcadeContent.Modes, mode => mode.Name == wanted);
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
        var climber = new Climber(sitting);
        for (int match = 0; match < ArcadeMatchesADay; match++)
        {
            climber.PlayNext(ChooseMode(), AskedForCharacters());
            upgrades += climber.Upgrade();
        }
        bool hadLine = new ClubManager(sitting).PlayNext();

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
        var sitting = new Sitting(Seed + days.Count, dataFolder) { Ledger = ledger };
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

    void Report(Day day)
    {
        int rating = PlayerCollectionController.Instance!.ActiveTeamData!.GetOverallTeamRating();
        Figure.Print($"day {days.Count}", day.Stars, $"stars, {day.Packs} packs, {day.Upgrades} upgrades, "
            + $"{UserStatsAccessor.MatchesWon} wins so far, squad rated {rating}, "
            + $"league level {LeagueScripts.League.SaveData.DisplayLevel}");
        foreach (string difference in day.Differences) Console.WriteLine($"day {days.Count}: {difference}");
    }

    void Judge(Aims aims)
    {
        foreach (var tier in climbs.GroupBy(match => (match.Mode, match.Tier)))
        {
            Figure.Print($"won in {tier.Key.Mode}, tier {tier.Key.Tier}", 100.0 * tier.Count(match => match.Won) / tier.Count(),
                $"% of {tier.Count()} matches, rated {tier.Average(match => match.Squad):0} against "
                + $"{tier.Average(match => match.Opponent):0}, {LadderCareer.MostTries(tier)} tries for a rung at the most");
        }
        foreach (var (week, past) in days.Skip(DaysOfPlenty).Chunk(DaysInAWeek).Index())
        {
            int first = DaysOfPlenty + week * DaysInAWeek + 1;
            if (past.Length == DaysInAWeek)
                aims.AtLeast($"upgrades from day {first}", past.Average(day => day.Upgrades), 2.5, "a day");
        }
        int payday = days.FindIndex(day => day.Unused[CurrencyNames.Pucks] >= priceOfPass) + 1;
        aims.Between("season pass can be paid for after", payday, 1, days[0].SeasonLength, "days");
        foreach (var (currency, amount) in days[^1].Unused) Figure.Print("unused in the end", amount, currency);
        aims.AtMost("without objectives", days.Count(day => day.Objectives == 0), 0, "days");
        aims.AtMost("without a daily reward", days.Count(day => !day.HadDailyReward), 0, "days");
        foreach (var (index, season) in days.GroupBy(day => day.Season).Index())
        {
            int length = season.First().SeasonLength;
            if (season.Count() < length) continue;
            double finished = season.FirstOrDefault(day => day.TrackIsFinished)?.SeasonDay ?? double.PositiveInfinity;
            aims.Between($"basic track of season {index + 1} finished after", finished, length * 2 / 3 + 1, length, "days");
        }
        int pairs = days.Zip(days.Skip(1)).Count(pair => pair.First.Packs + pair.Second.Packs == 0);
        aims.AtMost("two days running without a pack", pairs, 0, "times");
        aims.AtMost("without a legal line", days.Count(day => !day.HadLine), 0, "days");
        aims.AtMost("balances unlike what was shown", days.Sum(day => day.Differences.Count), 0, "times");
    }
}
