using Blueline.Tools;
using Nimbar.Device;

namespace Blueline.Bench;

/// <summary>Evening after evening in the club's league and nowhere else, with all that it earns put into the club.</summary>
/// <param name="improves">Else nothing is, and the founding line begins at a higher level.</param>
sealed class LeagueCareer(int seed, string dataFolder, bool improves)
{
    const int MatchesAnEvening = 3, SeedsACareer = 1000, EveningsAWeek = 7, Fortnight = 14;

    /// <summary>In the first ones every pack improves the line.</summary>
    const int EveningsOfPlenty = 14;

    /// <summary>Here begins a line that nobody improves.</summary>
    const int LevelOfNeglect = 5;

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

    public static Result Play(int length, int seed, bool improves)
    {
        using var folder = new TemporaryFolder();
        var career = new LeagueCareer(seed, folder.Path, improves);
        bool hasLine = true;
        while (hasLine && career.evenings.Count < length) hasLine = career.PlayEvening();
        return new(career.fixtures, career.evenings, career.promotion, !hasLine);
    }

    public static void Judge(List<Result> careers, Aims aims)
    {
        aims.AtMost("latest promotion after", careers.Max(career => career.Promotion), 2, "seasons");
        aims.AtMost("left without a legal line", careers.Count(career => career.LackedALine), 0, "careers");
        var levels = careers.SelectMany(career => career.Fixtures).Select(match => match.Level).Distinct().Order();
        foreach (int level in levels) JudgeLevel(level, careers, aims);
        for (int evening = EveningsAWeek; evening <= careers.Min(career => career.Evenings.Count); evening += EveningsAWeek)
            PrintEvening(evening, [.. careers.Select(career => career.Evenings[evening - 1])]);
        JudgeEarnings(careers, aims);
    }

    /// <summary>Who never improves his line falls behind, but goes on winning now and then.</summary>
    public static void JudgeNeglect(List<Result> careers, Aims aims)
    {
        var all = careers.SelectMany(career => career.Fixtures).ToList();
        List<double> wins = [.. all.Select(match => match.Won ? 100.0 : 0)];
        aims.Between($"won from level {LevelOfNeglect} on with the founding line", wins, 20, 40, $"% of {wins.Count} matches, "
            + $"up to level {all.Max(match => match.Level)}, "
            + $"rated {all.Average(match => match.Club):0} against {all.Average(match => match.Opponent):0}");
    }

    static void JudgeLevel(int level, List<Result> careers, Aims aims)
    {
        var played = careers.Select(career => career.Fixtures.Where(match => match.Level == level).ToList())
            .Where(matches => matches is not []).ToList();
        var shares = played.Select(matches => 100.0 * matches.Count(match => match.Won) / matches.Count).ToList();
        var all = played.SelectMany(matches => matches).ToList();
        List<double> wins = [.. all.Select(match => match.Won ? 100.0 : 0)];
        string name = $"won at level {level}";
        string unit = $"% of {wins.Count} matches, {shares.Min():0} to {shares.Max():0} by career, rated "
            + $"{all.Average(match => match.Club):0} against {all.Average(match => match.Opponent):0}";

        // The first level is made for a newcomer.
        if (level > 1 && wins.Count >= LeastMatches) aims.Between(name, wins, 60, 80, unit);
        else Figure.Print(name, wins.Average(), unit);
    }

    static void PrintEvening(int number, List<Evening> clubs) =>
        Figure.Print($"after evening {number} rated", clubs.Average(club => club.Rating),
            $"and at the least {clubs.Min(club => club.Rating):0}, with {clubs.Average(club => club.Cash):0} cash, "
            + $"{clubs.Average(club => club.Pucks):0} pucks and {clubs.Average(club => club.PacksWaiting):0.#} packs waiting");

    /// <summary>What a club earns has to go on improving it, and its packs are opened about as fast as they are won.</summary>
    static void JudgeEarnings(List<Result> careers, Aims aims)
    {
        int mostPacks = careers.Max(career => career.Evenings.Max(evening => evening.PacksWaiting));
        aims.AtMost("most packs waiting for a slot", mostPacks, 10, "packs");
        Figure.Print("longest without a better line", careers.Max(LongestStandstill), "evenings");
        if (careers.Exists(career => career.Evenings.Count < EveningsOfPlenty + Fortnight)) return;
        List<double> gains =
            [.. careers.Select(career => (double)(career.Evenings[^1].Rating - career.Evenings[^(Fortnight + 1)].Rating))];
        aims.AtLeast("rating gained in the last fortnight", gains, 1, "points");
    }

    static int LongestStandstill(Result career)
    {
        const float Noticed = 0.2f;
        int longest = 0, since = 0;
        float best = 0;
        foreach (var evening in career.Evenings)
        {
            since = evening.Rating > best + Noticed ? 0 : since + 1;
            best = Math.Max(best, evening.Rating);
            longest = Math.Max(longest, since);
        }
        return longest;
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
        if (!improves && evenings is [])
        {
            sitting.Open(MenuNames.FranchiseHub);
            LeagueScripts.BeginSeasonAt(LevelOfNeglect - 1);
            sitting.GoHome();
        }

        var manager = new ClubManager(sitting, improves ? new(sitting) : null) { KeepsFounders = !improves };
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
            + $"{evening.PacksWaiting} packs waiting, {evening.Cash} cash, {evening.Pucks} pucks, "
            + $"{EconomyController.Instance!.GetContractsCurrency()!.Balance} contracts");
    }
}
