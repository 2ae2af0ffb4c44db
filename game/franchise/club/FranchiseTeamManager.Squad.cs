/*
 * Changes the club's cards on a swap, a sale and the end of a match or season, and stores the club
 * afterwards. A swap exchanges two cards in place and renews the ratings, which GetTeamData copies
 * into the team for a match. GetTeamData also numbers the players by squad index, and
 * ProcessPlayerStats turns those numbers back into cards, so the squad's order has to stay the
 * same in between.
 */
using static ZazovaZido.HockeyConstants;

namespace ZazovaZido;

// What happens to the club's cards: in the roster, in a match and over a season.
public sealed partial class FranchiseTeamManager
{
    /// <summary>At least one of them is in the squad, and a goalie only changes with a goalie.</summary>
    public bool SwapPlayers(PlayerCard? playerA, PlayerCard? playerB)
    {
        if (playerA is null || playerB is null || playerA == playerB) return false;
        if (playerA.Position.IsGoalie() != playerB.Position.IsGoalie()) return false;

        var club = GetFranchise();
        bool swapped = club.Squad.Contains(playerA) ? Substitute(club, playerA, playerB)
            : club.Squad.Contains(playerB) && Substitute(club, playerB, playerA);
        if (!swapped) return false;
        club.Squad.RecalculateAverages();
        club.Save();
        return true;
    }

    /// <summary>For training points. The squad and the club's first four players are not for sale.</summary>
    public bool SellPlayer(PlayerCard player)
    {
        var club = GetFranchise();
        if (player.RarityType == Card.Rarity.Initial) return false;
        if (club.Squad.Contains(player))
        {
            Log.Info("Trying to sell player in squad. Probably want an error message.");
            return false;
        }
        int price = player.GetSalePrice();
        // Price and currency are checked before the card is removed, and the award waits for the
        // removal, so no card goes unpaid and one outside the collection earns nothing.
        if (price <= 0 || EconomyController.Instance?.GetTrainingCurrency() is not { } training) return false;
        if (!club.Cards.Remove(player)) return false;

        training.AwardCurrency(price, applyMultiplier: false);
        club.ConfirmPlayers();
        club.Save();
        MenuNavigation?.OnSquadChanged.Raise();
        return true;
    }

    public void OnMatchEnded(Match? match)
    {
        var club = GetFranchise();
        if (match?.HumanTeam is { } team) ProcessPlayerStats(club.Squad, team);
        if (EconomyController.Instance?.GetEconomyTeamSettings() is { } settings)
        {
            // The result replaces whatever injury the card had. The countdown below runs over the
            // collection alone, and both steps happen even without a match to take statistics
            // from.
            foreach (var card in club.Squad.Where(card => card.RarityType > Card.Rarity.Initial))
                card.InjuredMatches = settings.CheckForInjury();
        }
        foreach (var card in club.Cards.Where(card => card.IsInjured())) card.InjuredMatches--;
        club.Save();
    }

    public void OnSeasonEnded()
    {
        var club = GetFranchise();
        // The list is fixed before the decrement. A lazy query would test Contracts > 0 again when
        // counted below and miss a card that went from 1 to 0, leaving that change unsaved.
        var underContract = club.Squad.Concat(club.Cards)
            .Where(card => !card.HasInfiniteContracts() && card.Contracts > 0).ToList();
        foreach (var card in underContract) card.Contracts--;
        if (underContract.Count > 0) club.Save();
    }

    /// <summary>The club as it goes into a match of its league.</summary>
    public HockeyTeamData GetTeamData()
    {
        var club = GetFranchise();
        var team = BaseTeam.Copy();
        team.TeamName = club.TeamInfo.TeamName ?? "";
        team.Abbreviation = club.TeamInfo.Abbreviation ?? "";
        team.Tier = club.Data.Tier;
        team.PlayerData = [.. Enumerable.Range(0, kTeamPlayerCount).Select(slot => club.GeneratePlayerDataByIndex(slot)!)];
        // GeneratePlayerDataByIndex put in a random number, replaced here by the card's own. Zip
        // stops at the shorter list, so it doesn't reach the null players of places past the
        // squad's end.
        foreach (var (player, card) in team.PlayerData.Zip(club.Squad)) player.ShirtNumber = card.ShirtNumber;
        club.TeamInfo.Dress(team);
        team.TeamAttributes = club.Squad.TeamAttributes with { };
        team.LineBoosts[0] = club.GetLineBoost(0);
        team.HomeNoise = EconomyController.Instance?.GetUserHomeAdvantagePercent() ?? 0;
        return team;
    }

    public void OnDebugGenerateCardPack()
    {
        Log.Info("Generating a Bronze 0 Card Pack and awarding.");
        GenerateCardPack(Pack.PackType.Bronze, 0)?.Apply();
    }

    static bool Substitute(Franchise club, PlayerCard playing, PlayerCard other)
    {
        bool bothPlay = club.Squad.Contains(other);
        if (!bothPlay && (playing.Provisional || other.Provisional))
        {
            Log.Info("Can't put provisional players in the lineup");
            return false;
        }
        List<PlayerCard> othersList = bothPlay ? club.Squad : club.Cards;
        // Both indexes are read before either write. Swapping A and C in [G, A, B, C] takes 1 and
        // 3 and gives [G, C, B, A]; looked up after the first write, C would be found at 1 and the
        // swap undone.
        int slot = club.Squad.IndexOf(playing), othersPlace = othersList.IndexOf(other);
        if (othersPlace < 0) return false;

        club.Squad[slot] = other;
        othersList[othersPlace] = playing;
        if (!bothPlay) playing.Role = SquadRole.None;
        return true;
    }

    static void ProcessPlayerStats(FranchiseSquad squad, Team team)
    {
        foreach (var shot in team.match.MatchStats.ScoringShotsOf(team))
        {
            CardOf(shot.ScoringPlayer)?.Goals += 1;
            CardOf(shot.AssistPlayer)?.Assists += 1;
            if (shot.AssistPlayer is not null) CardOf(shot.SecondAssistPlayer)?.Assists += 1;
        }

        int conceded = team.OpposingTeam.score;
        var goalie = squad.Find(card => card.Position.IsGoalie());
        foreach (var card in squad.Where(card => card == goalie || !card.Position.IsGoalie()))
        {
            card.Played++;
            if (team.score > conceded) card.Wins++;
            if (team.score < conceded) card.Losses++;
            if (conceded == 0) card.Shutouts++;
        }

        // An id of kFirstPlayerId + 2 leads to squad index 2. A missing player, another team's or
        // an index out of range gives null, and the additions above then do nothing.
        PlayerCard? CardOf(Player? player) =>
            player?.team == team ? squad.ElementAtOrDefault(player.playerData.PlayerId - Franchise.kFirstPlayerId) : null;
    }
}
