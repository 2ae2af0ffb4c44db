using static ZazovaZido.HockeyConstants;

namespace ZazovaZido;

// How cards join the club.
public sealed partial class Franchise
{
    const int LowestShirtNumber = 2, HighestShirtNumber = 99;

    static readonly SquadRole[] RolesByRank = [SquadRole.Captain, SquadRole.AlternateCaptain, SquadRole.AlternateCaptain2];

    /// <summary>Only filled while new cards get their numbers.</summary>
    readonly List<int> _usedShirtNumbers = [];

    /// <summary>-1 when all are taken.</summary>
    public static int GetRandomAvailableShirtNumber(IEnumerable<int>? excludeShirtNumbers)
    {
        int[] free = [.. Enumerable.Range(LowestShirtNumber, HighestShirtNumber - LowestShirtNumber + 1)
            .Except(excludeShirtNumbers ?? [])];
        return free.Length > 0 ? free[Rng.Range(0, free.Length)] : -1;
    }

    public bool HasTooManyPlayers() => Cards.Count > kMaximumCollectionPlayers;
    public bool HasNewPlayers() => Cards.Exists(card => card.JustAdded);

    /// <summary>Those of Bronze or better, in the squad and beside it.</summary>
    public int CountGoodPlayers() => Cards.Concat(Squad).Count(card => card.RarityType > Card.Rarity.Common);

    /// <summary>Goalies aren't compared.</summary>
    public bool HasNewPlayerGoodEnoughForSquad() => Cards.Exists(card =>
        card.JustAdded && Squad.Skip(1).Any(skater => skater.Position == card.Position && card.Overall > skater.Overall));

    public bool MarkPlayersAsSeen()
    {
        foreach (var card in Cards.Concat(Squad)) card.JustAdded = false;
        return true;
    }

    /// <summary>Fills the squad's empty places from the first four players of the source, and saves when it did.</summary>
    public void GenerateStartingSquad()
    {
        if (Squad.Count >= kTeamPlayerCount) return;
        var team = OriginalSource.Teams[0];
        foreach (var player in team.PlayerData[Squad.Count..kTeamPlayerCount])
        {
            var card = new PlayerCard(Card.Rarity.Initial)
            {
                OriginalPlayerId = player.PlayerId, OriginalTeamId = team.TeamId, Contracts = -1,
            };
            card.InitializeCard(OriginalSource);
            card.ShirtNumber = AssignShirtNumber(card.ShirtNumber);
            Squad.Add(card);
        }
        _usedShirtNumbers.Clear();

        foreach (var (rank, card) in Squad.OrderByDescending(card => card.GetSortValue()).Index())
            card.Role = RolesByRank.ElementAtOrDefault(rank);
        Squad.RecalculateAverages();
        Save();
    }

    public int AssignShirtNumber(int preferred)
    {
        if (_usedShirtNumbers.Count == 0)
            _usedShirtNumbers.AddRange(Squad.Concat(Cards.Where(card => !card.Provisional)).Select(card => card.ShirtNumber));
        bool isFree = preferred >= 0 && !_usedShirtNumbers.Contains(preferred);
        int number = isFree ? preferred : GetRandomAvailableShirtNumber(_usedShirtNumbers);
        _usedShirtNumbers.Add(number);
        return number;
    }

    /// <summary>Gives the cards that came from packs their numbers, unless the club has no room. The caller saves.</summary>
    public bool ConfirmPlayers()
    {
        if (HasTooManyPlayers())
        {
            Log.Info("Too many players. Can't confirm new players.");
            return false;
        }
        foreach (var card in Cards.Where(card => card.Provisional))
        {
            Log.Info($"Original shirt number for {card.LastName}: {card.ShirtNumber}");
            card.ShirtNumber = AssignShirtNumber(card.ShirtNumber);
            card.Provisional = false;
            Log.Info($"Assigned shirt number for {card.LastName}: {card.ShirtNumber}");
        }
        _usedShirtNumbers.Clear();
        return true;
    }
}
