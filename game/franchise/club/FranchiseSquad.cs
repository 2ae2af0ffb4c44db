/*
 * Keeps the playing cards in a list whose index is the place on the ice, so inserting or removing
 * one would shift others to a different position. SlotOf turns a position into an index,
 * GetPlayerForLine reads the card there, and Line gathers those cards for ratings and boosts. The
 * ratings in TeamAttributes are stored, so RecalculateAverages must run after the cards change,
 * while GetLineBoost works afresh from the cards and the economy settings.
 */
using static ZazovaZido.HockeyConstants;

namespace ZazovaZido;

/// <summary>The four cards that play the club's matches: goalie, left side, right side and centre.</summary>
[Serializable]
public sealed class FranchiseSquad : List<PlayerCard>
{
    /// <summary>The squad's ratings, and that of its one line.</summary>
    [Serializable]
    public sealed record HockeyTeamAverages : TeamData.TeamAverages
    {
        public float[] LineOverall = new float[kStandardLineCount];

        public float GetNormalisedLineOverall(int line) => LineOverall.ElementAtOrDefault(line) * 0.01f;

        public void Clear() => Attack = Defence = Goalie = Overall = LineOverall[0] = 0;
    }

    public const int kGoalieStart = 0, kReserveGoalie = 0, kCenterStart = 3;
    public const int kLeftDefenceStart = 1, kLeftWingStart = 1, kRightDefenceStart = 2, kRightWingStart = 2;

    public HockeyTeamAverages TeamAttributes = new();

    public PlayerCard? Captain
    {
        get => Find(card => card.Role == SquadRole.Captain);
        set
        {
            // The old captain is cleared first: the getter searches by role, so with the new one
            // already set it could find and clear that one instead. Null leaves the squad without
            // a captain.
            Captain?.Role = SquadRole.None;
            value?.Role = SquadRole.Captain;
        }
    }

    /// <summary>There is only one line.</summary>
    public static int GetLineForPlayerIndex(int index) => 0;

    public PlayerCard? GetPlayerForLine(PlayerPosition position, int line) =>
        line == 0 ? this.ElementAtOrDefault(SlotOf(position)) : null;

    public int GetRandomAvailableShirtNumber(IEnumerable<int>? excludeShirtNumbers) =>
        Franchise.GetRandomAvailableShirtNumber([.. this.Select(card => card.ShirtNumber), .. excludeShirtNumbers ?? []]);

    /// <summary>The line has three forwards and no defender. An empty place counts against its rating.</summary>
    public void RecalculateAverages()
    {
        var line = Line(0);
        var goalie = GetPlayerForLine(PlayerPosition.GoalieOrExtra, 0);
        TeamAttributes ??= new();
        TeamAttributes.Clear();
        // Only the cards present are averaged, so an empty place doesn't lower this as it does the
        // line's rating. DefaultIfEmpty makes it 0 for no cards, where Average would throw.
        TeamAttributes.Attack = line.Where(card => card != goalie).Select(card => card.Overall).DefaultIfEmpty().Average();
        TeamAttributes.Goalie = goalie?.Overall ?? 0;
        TeamAttributes.LineOverall[0] = line.Sum(card => card.Overall) / PlayerConstants.kPlayer3ManLineup.Length;
        TeamAttributes.Overall = TeamAttributes.LineOverall[0];
    }

    /// <summary>Captains count, and so does everybody who shares a club or a country with one before him in the line.</summary>
    public float GetLineBoost(int line)
    {
        if (EconomyController.Instance?.GetEconomyTeamSettings().LineBoost is not { } boosts) return 0;
        var cards = Line(line);
        // Clubs 5, 5 and 7 give 3 - 2 = 1, three cards of one club give 3 - 1 = 2, and three
        // different clubs give 0.
        int sameClub = cards.Count - cards.DistinctBy(card => card.OriginalTeamId).Count();
        int sameCountry = cards.Count - cards.DistinctBy(card => card.HomeCountry).Count();
        return sameClub * boosts.SameClub + sameCountry * boosts.SameNationality + cards.Sum(card => card.Role switch
        {
            SquadRole.Captain => boosts.Captain,
            SquadRole.AlternateCaptain or SquadRole.AlternateCaptain2 => boosts.AlternateCaptain,
            _ => 0,
        });
    }

    /// <summary>
    /// Defenders share the wings' places. The -1 for other positions finds no card, as
    /// ElementAtOrDefault gives null below zero.
    /// </summary>
    static int SlotOf(PlayerPosition position) => position switch
    {
        PlayerPosition.Center => kCenterStart,
        PlayerPosition.LeftWing => kLeftWingStart,
        PlayerPosition.LeftDefend => kLeftDefenceStart,
        PlayerPosition.RightWing => kRightWingStart,
        PlayerPosition.RightDefend => kRightDefenceStart,
        PlayerPosition.GoalieOrExtra => kGoalieStart,
        _ => -1,
    };

    List<PlayerCard> Line(int line) =>
        [.. PlayerConstants.kPlayer3ManLineup.Select(position => GetPlayerForLine(position, line)).OfType<PlayerCard>()];
}
