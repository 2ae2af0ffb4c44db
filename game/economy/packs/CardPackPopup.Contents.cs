using static ZazovaZido.Pack;
using static ZazovaZido.PackSpecification;

namespace ZazovaZido;

// The two lists of what a pack holds.
public sealed partial class CardPackPopup
{
    /// <summary>A panel for each kind of card: with how many the pack promises, or with the chance of one.</summary>
    public sealed class ContentsIcons
    {
        /// <summary>In the order of <see cref="PackCard"/>; each has a text.</summary>
        public required SceneObject[] PackCardIconPanel;
        public bool Guaranteed;
        public SceneObject? GuaranteedMinimumCardsPanel;
        public Text? GuaranteedMinimumCardsText;

        /// <summary>Terms, each with a parameter for its number.</summary>
        public string GuaranteedCards = "", GuaranteedCash = "", GuaranteedGoldenPucks = "";
        public string GuaranteedBronzePlayers = "", GuaranteedSilverPlayers = "";
        public string GuaranteedGoldPlayers = "", GuaranteedLegendaryPlayers = "";

        public void Refresh(PackType type, int tier)
        {
            var manager = FranchiseTeamManager.Instance!;
            if (manager.FindPackRow(type, tier) is not { } row) return;
            int packSize = manager.GetEconomyPackSettings().PackSize;
            foreach (var kind in Enum.GetValues<PackCard>())
            {
                string? words = Guaranteed ? Promise(row, kind) : Chance(row, kind, packSize);
                var panel = PackCardIconPanel[(int)kind];
                panel.SetActive(words is not null);
                panel.Below<Text>(includeInactive: true)?.Value = words ?? "";
            }
            if (!Guaranteed) return;
            GuaranteedMinimumCardsPanel?.SetActive(true);
            GuaranteedMinimumCardsText?.Value = Count(GuaranteedCards, "CARDNUM", packSize) ?? "";
        }

        static string? Chance(PackRow row, PackCard kind, int packSize) =>
            row.WeightOf(kind) > 0 ? row.GetChanceText(kind, packSize) : null;

        static string? Count(string term, string parameter, int count) =>
            count > 0 ? Localisation.Get(term).Replace($"{{{parameter}}}", count.GetLocalisedString()) : null;

        string? Promise(PackRow row, PackCard kind) => kind switch
        {
            PackCard.BronzePlayer => Count(GuaranteedBronzePlayers, "BRONZEPLAYERNUM", row.BronzeLower),
            PackCard.SilverPlayer => Count(GuaranteedSilverPlayers, "SILVERPLAYERNUM", row.SilverLower),
            PackCard.GoldPlayer => Count(GuaranteedGoldPlayers, "GOLDPLAYERNUM", row.GoldLower),
            PackCard.LegendaryPlayer => Count(GuaranteedLegendaryPlayers, "LEGENDPLAYERNUM", row.LegendaryLower),
            PackCard.Cash => Count(GuaranteedCash, "CASHNUM", row.CashLower),
            PackCard.Pucks => Count(GuaranteedGoldenPucks, "GOLDENPUCKSNUM", row.PucksLower),
            _ => null,
        };
    }
}
