using System.Text.Json;

namespace Blueline.Bench;

/// <summary>
/// What each character's ability is worth. He plays with two team-mates against the same two and a rival; mates and rival go
/// through the whole cast, so that an average character wins half his matches.
/// </summary>
static class AbilityBalance
{
    /// <summary>Each character gets a process of his own, started with this.</summary>
    public const string WorkerArgument = "--ability-of";

    /// <summary>Means over one character's matches.</summary>
    public sealed record Result(string Character, double WinPercent, double Uses, double Goals, double FrozenPercent);

    public static void Print(int matches = 60, params string[] characters)
    {
        HeadlessMatch.NewWorld(seed: 0);
        string[] all = [.. Skaters().Select(character => character.UniqueName)];
        WrongArgumentException.ThrowIfUnknown(characters, all);
        var results = Worker.Gather<Result>(
            [.. (characters is [] ? all : characters).Select(character => (string[])[WorkerArgument, character, $"{matches}"])]);
        foreach (var result in results)
        {
            Figure.Print($"{result.Character}, wins", result.WinPercent, "% of matches");
            Figure.Print($"{result.Character}, uses", result.Uses, "a match");
            Figure.Print($"{result.Character}, goals of both teams", result.Goals, "a match");
            Figure.Print($"{result.Character}, frozen", result.FrozenPercent, "% of play");
        }
        Figure.Print("fewest uses (aim: 1 or more)", results.Min(result => result.Uses), "a match");
        Figure.Print("fewest wins (aim: 35 or more)", results.Min(result => result.WinPercent), "% of matches");
        Figure.Print("most wins (aim: 70 or less)", results.Max(result => result.WinPercent), "% of matches");
        Figure.Print("fewest goals (aim: 5 or more)", results.Min(result => result.Goals), "a match");
        Figure.Print("most goals (aim: 11 or less)", results.Max(result => result.Goals), "a match");
        Figure.Print("most frozen (aim: under 20)", results.Max(result => result.FrozenPercent), "% of play");
    }

    /// <summary>Plays one character's matches and writes his result.</summary>
    public static void Work(string character, int matches)
    {
        var played = Enumerable.Range(0, matches).Select(index => Play(character, index)).ToList();
        Console.WriteLine(JsonSerializer.Serialize(new Result(character, played.Average(one => one.WinPercent),
            played.Average(one => one.Uses), played.Average(one => one.Goals), played.Average(one => one.FrozenPercent))));
    }

    static List<HockeyPlayerData> Skaters() => [.. CollectionContent.Cast.Players.Skip(1)];

    /// <summary>Each line-up is played twice, since home ice is worth something.</summary>
    static Result Play(string character, int index)
    {
        bool atHome = index % 2 == 0;
        var played = new HeadlessMatch(seed: index + 1, HeadlessMatch.Even, Rulebooks.Arcade,
            teams => LineUp(teams[atHome ? 0 : 1], teams[atHome ? 1 : 0], character, round: index / 2));
        var match = played.Match;
        var own = atHome ? match.HomeTeam : match.AwayTeam;
        int uses = 0, frames = 0, frozenFrames = 0;
        match.OnSpecialAbilityStart.Add(played, start =>
        {
            if (start.Player.team == own && start.Player.playerData.Appearance.PlayerType == character) uses++;
        });
        for (; !played.IsOver; played.Step())
        {
            if (played.InPlay) frames++;
            if (match.SpecialAbilityManager.TimeFrozen) frozenFrames++;
        }
        int scored = own.score, conceded = own.OpposingTeam.score;
        return new(character, scored > conceded ? 100 : 0, uses, scored + conceded, 100.0 * frozenFrames / frames);
    }

    static void LineUp(TeamData own, TeamData opponents, string character, int round)
    {
        const int ToFirstMate = 8, ToSecondMate = 17;
        var others = Skaters().FindAll(skater => skater.UniqueName != character);
        HockeyPlayerData Other(int step) => others[(round + step) % others.Count];

        // He takes each place in turn: the centre sees more of the puck than the wings.
        int place = round % 3;
        Fill(own, CollectionContent.Character(character));
        Fill(opponents, Other(0));

        void Fill(TeamData team, HockeyPlayerData star)
        {
            List<HockeyPlayerData> skaters = [Other(ToFirstMate), Other(ToSecondMate)];
            skaters.Insert(place, star);
            foreach (var (slot, skater) in skaters.Index())
            {
                var copy = skater.Copy();
                copy.PlayerIndex = slot + 1;
                copy.position = Team.Lineup[slot + 1];
                team.PlayerData[slot + 1] = copy;
            }
        }
    }
}
