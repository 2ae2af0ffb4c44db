namespace ZazovaZido;

/// <summary>What the packs of each type hold at each tier of the club.</summary>
public sealed class PackSpecification
{
    /// <summary>One pack: its ranges of amounts, the players that it promises, and the weights of its draws.</summary>
    public sealed record PackRow
    {
        public Pack.PackType Type;
        public int Tier;
        public int CashLower, CashUpper, PucksLower, PucksUpper;
        public int ArenaLower, ArenaUpper, TrainingLower, TrainingUpper;
        public int MedicalLower, MedicalUpper, ContractsLower, ContractsUpper;
        public int BronzeLower, SilverLower, GoldLower, LegendaryLower;
        public float CommonChance, BronzeChance, SilverChance, GoldChance, LegendaryChance;
        public float ArenaChance, TrainingChance, MedicalChance, ContractsChance, StrategyChance;

        public int TotalGuaranteedPlayers => BronzeLower + SilverLower + GoldLower + LegendaryLower;
        public int TotalGuaranteedCashCards => CashLower != 0 ? 1 : 0;
        public int TotalGuaranteedPucksCards => PucksLower != 0 ? 1 : 0;
        public int TotalGuaranteedCards => TotalGuaranteedCashCards + TotalGuaranteedPucksCards + TotalGuaranteedPlayers;
        public float PlayerChance => CommonChance + BronzeChance + SilverChance + GoldChance + LegendaryChance;
        public float TotalChance =>
            PlayerChance + ArenaChance + TrainingChance + MedicalChance + ContractsChance + StrategyChance;

        /// <summary>How likely at least one of the cards that are left to chance is of a kind.</summary>
        public static float GetChanceOfCardInDraw(float chanceOfCard, int cardDrawCount, int guaranteedCardCount) =>
            1 - MathF.Pow(1 - chanceOfCard, cardDrawCount - guaranteedCardCount);

        /// <summary>Cash and pucks are never drawn.</summary>
        public float WeightOf(Pack.PackCard kind) => kind switch
        {
            Pack.PackCard.CommonPlayer => CommonChance,
            Pack.PackCard.BronzePlayer => BronzeChance,
            Pack.PackCard.SilverPlayer => SilverChance,
            Pack.PackCard.GoldPlayer => GoldChance,
            Pack.PackCard.LegendaryPlayer => LegendaryChance,
            Pack.PackCard.Arena => ArenaChance,
            Pack.PackCard.Training => TrainingChance,
            Pack.PackCard.Medical => MedicalChance,
            Pack.PackCard.Contracts => ContractsChance,
            Pack.PackCard.Strategy => StrategyChance,
            _ => 0,
        };

        /// <summary>In whole per cent, rounded down. The weights need not add up to one.</summary>
        public string GetChanceText(Pack.PackCard kind, int packSize)
        {
            float chance = TotalChance > 0 ? WeightOf(kind) / TotalChance : 0;
            int cards = Math.Max(packSize, TotalGuaranteedCards);
            int percent = (int)(100 * GetChanceOfCardInDraw(chance, cards, TotalGuaranteedCards));
            return Localisation.Format("Generic/Percent", percent);
        }
    }

    public List<PackRow> Specifications = [];

    public PackRow? FindRow(Pack.PackType type, int tier) => Specifications.Find(row => row.Type == type && row.Tier == tier);
}
