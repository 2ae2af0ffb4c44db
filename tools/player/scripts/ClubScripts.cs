namespace Blueline.Tools;

/// <summary>Prepares the club's cards and purse.</summary>
public static class ClubScripts
{
    public static Franchise Club => FranchiseTeamManager.Instance!.GetFranchise();

    /// <summary>Players of the pool who aren't with the club yet, from common to legendary in turn.</summary>
    public static void AddCards(int count, bool fromPack = false)
    {
        var pool = Club.OriginalSource.Teams[0];
        foreach (var (index, player) in pool.PlayerData.Skip(Club.Squad.Count + Club.Cards.Count).Take(count).Index())
        {
            var card = new PlayerCard(Card.Rarity.Common + index % (Card.kRarityLevels - 1))
            {
                OriginalPlayerId = player.PlayerId, OriginalTeamId = TeamOf(player), Contracts = 2,
                Provisional = fromPack, JustAdded = fromPack,
            };
            card.InitializeCard(Club.OriginalSource);
            Club.Cards.Add(card);
        }
    }

    /// <summary>As a pack has it.</summary>
    public static int TeamOf(PlayerData player) =>
        FranchiseTeamManager.Instance!.SearchData!.Players.FirstOrDefault(row => row.PlayerId == player.PlayerId)?.TeamId
        ?? Club.OriginalSource.Teams[0].TeamId;

    /// <summary>Puts a skater who needs contracts into the squad.</summary>
    public static PlayerCard Field(int slot)
    {
        var card = Club.Cards.First(card => card.RarityType == Card.Rarity.Silver && !card.Position.IsGoalie());
        FranchiseTeamManager.Instance!.SwapPlayers(card, Club.Squad[slot]);
        return card;
    }

    public static void Give(string currency, int amount) =>
        EconomyController.Instance!.GetCurrency(currency)!.AwardCurrency(amount, applyMultiplier: false);
}
