using Blueline.Tools;
using Nimbar.Device;

namespace Blueline.Bench;

/// <summary>Evening after evening in the club's league and nowhere else, with all that it earns put into the club.</summary>
sealed class LeagueCareer(int seed, string dataFolder)
{
    const int MatchesAnEvening = 3, SeedsACareer = 1000, EveningsAWeek = 7;

    /// <summary>Of fewer matches at a level, the share that was won says nothing.</summary>
    const int LeastMatches = 20;

    /// <param name="Level">As players count it.</param>
    /// <param name="Club">The club's rating, and then the opponent's.</param>
    public sealed record Fixture(int Level, bool Won, float Club, float Opponent);

    /// <param name="PacksWaiting">Those for which there was no slot.</param>
    public sealed record Evening(float Rating, int PacksWaiting, long Cash, long Pucks);

    /// <param name="Promotion">The season in which the club left the first level, or that which it still plays there.</param>
    public sealed record Result(List<Fixture> Fixtures, List<Evening> Evenings, int Promotion, bool LackedALine);

    readonly List<Fixture> fixtures = [];
    readonly List<Evening> evenings = [];
    DateTime firstEvening;
    int promotion;

    static FranchiseLeague.ProgressData Standing => LeagueScripts.League.SaveData;
    static FranchiseSquad Squad => FranchiseTeamManager.Instance!.GetFranchise().Squad;

    public static Result Play(int length, int seed)
    {
        var folder = Directory.CreateTempSubdirectory("blueline-league");
        try
        {
            var career = new LeagueCareer(seed, folder.FullName);
            bool hasLine = true;
            while (hasLine && career.evenings.Count < length) hasLine = career.PlayEvening();
            return new(career.fixtures, career.evenings, career.promotion, !hasLine);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    public static void Judge(List<Result> careers, Aims aims)
    {
        aims.AtMost("latest promotion after", careers.Max(career => career.Promotion), 2, "seasons");
        aims.AtMost("left without a legal line", careers.Count(career => career.LackedALine), 0, "careers");
        foreach (var level in careers.SelectMany(career => career.Fixtures).GroupBy(match => match.Level).OrderBy(level => level.Key))
            JudgeLevel(level.Key, [.. level], careers, aims);
        for (int last = EveningsAWeek; last <= careers[0].Evenings.Count; last += EveningsAWeek)
        {
            var then = careers.Select(career => career.Evenings[last - 1]).ToList();
            Figure.Print($"after evening {last} rated", then.Average(evening => evening.Rating),
                $"and at the least {then.Min(evening => evening.Rating):0.#}, with "
                + $"{then.Average(evening => evening.PacksWaiting):0} packs waiting and at the most "
                + $"{then.Max(evening => evening.PacksWaiting)}, {then.Average(evening => evening.Cash):0} cash and "
                + $"{then.Average(evening => evening.Pucks):0} pucks");
        }
    }

    static void JudgeLevel(int level, List<Fixture> matches, List<Result> careers, Aims aims)
    {
        List<double> wins = [.. matches.Select(match => match.Won ? 100.0 : 0)];
        var shares = careers.Select(career => career.Fixtures.Where(match => match.Level == level).ToList())
            .Where(played => played is not []).Select(played => 100.0 * played.Count(match => match.Won) / played.Count).ToList();
        string name = $"won at level {level}";
        string unit = $"% of {wins.Count} matches, {shares.Min():0} to {shares.Max():0} by career, rated "
            + $"{matches.Average(match => match.Club):0} against {matches.Average(match => match.Opponent):0}";
        if (level > 1 && wins.Count >= LeastMatches) aims.Between(name, wins, 60, 80, unit);
        else Figure.Print(name, wins.Average(), unit);
    }

    /// <summary>False if he had no legal line.</summary>
    bool PlayEvening()
    {
        var sitting = new Sitting(seed * SeedsACareer + evenings.Count, dataFolder);
        if (evenings is [])
        {
            sitting.BeginAsNewcomer();
            firstEvening = Timing.CurrentTime;
        }
        else sitting.Resume();
        sitting.GoHome();
        sitting.ResultShown += Note;

        var manager = new ClubManager(sitting, new(sitting));
        bool hasLine = true;
        for (int match = 0; hasLine && match < MatchesAnEvening; match++) hasLine = manager.PlayNext();
        if (Standing.Level == 0) promotion = Standing.SeasonsPlayed + 1;
        var economy = EconomyController.Instance!;
        evenings.Add(new(Squad.TeamAttributes.Overall, RewardPackAwardsManager.Instance!.DuePacks.Count,
            economy.GetCashCurrency()!.Balance, economy.GetPucksCurrency()!.Balance));
        Report();

        Sitting.PassTime(firstEvening.AddDays(evenings.Count) - Timing.CurrentTime);
        World.Current.Quit();
        return hasLine;
    }

    void Note(Match match)
    {
        var opponent = match.HumanTeam!.OpposingTeam;
        fixtures.Add(new(Standing.DisplayLevel, Sitting.IsWon(match), Squad.TeamAttributes.Overall,
            opponent.teamData.TeamAttributes.Overall));
    }

    /// <summary>Others play beside him, and their results are still to come.</summary>
    void Report()
    {
        var evening = evenings[^1];
        Console.Error.WriteLine($"club {seed}, evening {evenings.Count}: level {Standing.DisplayLevel}, "
            + $"{fixtures.Count(match => match.Won)} of {fixtures.Count} won, rated {evening.Rating:0.0} "
            + $"({string.Join(' ', Squad.Select(card => $"{card.RarityType} {card.Overall:0}"))}), "
            + $"{evening.PacksWaiting} packs waiting, {evening.Cash} cash, {evening.Pucks} pucks");
    }
}
