/*
 * Carries figures from the game to the reports. StartGameOptions and MatchOptions are plain fields
 * that the caller fills before handing them over; those left alone keep their defaults.
 * EndSeasonOptions is built up instead, by one call of ProcessPlayer for each card, with
 * LeagueLevel and Promoted set apart from that. PackTotals is made from a pack by PackOpened and
 * works out its sums at once.
 */
namespace ZazovaZido;

// What the callers gather for a report.
public static partial class Metrics
{
    /// <summary>Who meets whom in a match that begins.</summary>
    public sealed class StartGameOptions
    {
        public string AITeamName = "", UserTeamName = "";
        public bool GamePadConnected;
        public int MatchesPlayed, LeagueLevel;
        public string? UserCharacter1Name, UserCharacter2Name, UserCharacter3Name;
    }

    /// <summary>The figures of a match so far.</summary>
    public sealed class MatchOptions
    {
        public string? GameMode;
        public int Difficulty;
        public string UserTeamName = "", AITeamName = "";
        /// <summary>
        /// Only EndGame reports this and the two overall ratings; the other match reports merely
        /// log the ratings.
        /// </summary>
        public EndGameState EndType;
        public int UserScore, AIScore, MatchesPlayed, LeagueLevel;
        public bool GamePadConnected;
        public float UserTeamOverall, AITeamOverall;
        public int UserShots, AIShots;

        /// <summary>In per cent: of the match, and of the user's own time with the puck.</summary>
        public float UserPossession, UserPossessionDefensive, UserPossessionNeutral, UserPossessionAttacking;
        public int UserIcingCount;
        public int UserBodyCheckAttempts, UserBodyCheckSuccesses, UserPokeCheckAttempts, UserPokeCheckSuccesses;
        public int FaceOffs, UserFaceOffWins, UserOffsides, AIOffsides;
        public int UserTrippingCount, AITrippingCount, UserChargingCount, AIChargingCount;
        public int UserCheckingFromBehindCount, AICheckingFromBehindCount;
        public float AverageFrameRate;
        public bool UserScored;
        /// <summary>
        /// Read by EndPeriod alone and sent as it stands, so the numbering is the caller's.
        /// </summary>
        public int Period;
        public int PokePressed, PokeHeld, PokeFailedRange, PokeFailedStats;
        public int BodyCheckPressed, BodyCheckHeld, BodyCheckFailedRange, BodyCheckFailedStats;
        public int UserShotOutcomeMissCount, UserShotOutcomeSaveCount, UserShotOutcomeBlockCount;
        public int UserShotOutcomeHitFrameCount, UserShotOutcomeOffsideCount, UserShotOutcomeGoalCount;
        public int UserFaceoffLostEarlyCount, UserFaceoffLostLateCount, TutorialTriggeredFaceoffCount;
        public int UserSpecialAbilityCount, AISpecialAbilityCount, UserPowerShotCount, AIPowerShotCount;
        public string? UserCharacter1Name, UserCharacter2Name, UserCharacter3Name, ScoringCharacterName;
    }

    /// <summary>The club's cards at the end of a season. "Team" counts the four who play, "Squad" all the others.</summary>
    public sealed class EndSeasonOptions
    {
        public int LeagueLevel;
        public bool Promoted;
        public int CommonPlayers, BronzePlayers, SilverPlayers, GoldPlayers, LegendaryPlayers;
        public int OutOfContractPlayers;
        public int OutOfContractTeamBronzePlayers, OutOfContractTeamSilverPlayers;
        public int OutOfContractTeamGoldPlayers, OutOfContractTeamLegendaryPlayers;
        public int OutOfContractSquadBronzePlayers, OutOfContractSquadSilverPlayers;
        public int OutOfContractSquadGoldPlayers, OutOfContractSquadLegendaryPlayers;
        public int InjuredPlayers;

        /// <summary>
        /// Adds one card to the running counts, so call it once for each card, on an object made
        /// for that season; a second call for the same card counts it twice.
        /// </summary>
        public void ProcessPlayer(PlayerCard player, bool inTeam)
        {
            // A rarity with no case here, such as Initial, enters none of these five counts but
            // can still be counted as injured or out of contract.
            switch (player.RarityType)
            {
                case Card.Rarity.Common: CommonPlayers++; break;
                case Card.Rarity.Bronze: BronzePlayers++; break;
                case Card.Rarity.Silver: SilverPlayers++; break;
                case Card.Rarity.Gold: GoldPlayers++; break;
                case Card.Rarity.Legendary: LegendaryPlayers++; break;
            }
            // Stands before the return below, so that injured players who are still under contract
            // count too.
            if (player.IsInjured()) InjuredPlayers++;
            if (!player.IsOutOfContract()) return;

            // The total takes in every rarity, while the split below knows bronze and better only.
            // One common and one gold player of the team, both out of contract, give a total of 2
            // and a team gold count of 1.
            OutOfContractPlayers++;
            switch (player.RarityType, inTeam)
            {
                case (Card.Rarity.Bronze, true): OutOfContractTeamBronzePlayers++; break;
                case (Card.Rarity.Silver, true): OutOfContractTeamSilverPlayers++; break;
                case (Card.Rarity.Gold, true): OutOfContractTeamGoldPlayers++; break;
                case (Card.Rarity.Legendary, true): OutOfContractTeamLegendaryPlayers++; break;
                case (Card.Rarity.Bronze, false): OutOfContractSquadBronzePlayers++; break;
                case (Card.Rarity.Silver, false): OutOfContractSquadSilverPlayers++; break;
                case (Card.Rarity.Gold, false): OutOfContractSquadGoldPlayers++; break;
                case (Card.Rarity.Legendary, false): OutOfContractSquadLegendaryPlayers++; break;
            }
        }
    }

    /// <summary>What a pack holds, added up.</summary>
    public sealed class PackTotals(Pack pack)
    {
        /// <summary>
        /// Initial cards are reported as common. The fields are filled when the object is made and
        /// don't follow later changes to the pack.
        /// </summary>
        public readonly int CommonPlayers = Players(pack, Card.Rarity.Initial) + Players(pack, Card.Rarity.Common);
        public readonly int BronzePlayers = Players(pack, Card.Rarity.Bronze);
        public readonly int SilverPlayers = Players(pack, Card.Rarity.Silver);
        public readonly int GoldPlayers = Players(pack, Card.Rarity.Gold);
        public readonly int LegendaryPlayers = Players(pack, Card.Rarity.Legendary);
        public readonly int Tier = pack.Tier;
        /// <summary>
        /// Cash and pucks come from two places: a pack with 500 cash of its own and cash cards of
        /// 100 and 250 gives 850. The currencies further down come from cards alone.
        /// </summary>
        public readonly int Cash = pack.Cash + Amount(pack, CurrencyCard.CurrencyType.Cash);
        public readonly int Pucks = pack.Pucks + Amount(pack, CurrencyCard.CurrencyType.Pucks);
        public readonly int Contracts = Amount(pack, CurrencyCard.CurrencyType.Contracts);
        public readonly int Training = Amount(pack, CurrencyCard.CurrencyType.Training);
        public readonly int Medical = Amount(pack, CurrencyCard.CurrencyType.Medical);
        public readonly int Arena = Amount(pack, CurrencyCard.CurrencyType.Arena);
        public readonly int Strategy = Amount(pack, CurrencyCard.CurrencyType.Strategy);

        /// <summary>
        /// Currency cards are left out, since they too have a rarity and would be taken for
        /// players.
        /// </summary>
        static int Players(Pack pack, Card.Rarity rarity) =>
            pack.Cards.Count(card => card is not CurrencyCard && card.RarityType == rarity);

        /// <summary>
        /// Adds up the amounts on the cards, not the number of cards; without a fitting card it is
        /// 0, and a sum beyond the range of int throws.
        /// </summary>
        static int Amount(Pack pack, CurrencyCard.CurrencyType currency) =>
            pack.Cards.OfType<CurrencyCard>().Where(card => card.Currency == currency).Sum(card => card.Amount);
    }
}
