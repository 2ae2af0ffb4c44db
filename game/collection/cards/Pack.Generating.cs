using static ZazovaZido.PackSpecification;

namespace ZazovaZido;

// How a pack is filled.
public sealed partial class Pack
{
    /// <summary>An amount is a multiple of the first step that divides both its bounds and suits its size.</summary>
    static readonly (int Step, int Above)[] RoundAmounts = [(100, 1000), (10, 150), (5, 20)];

    static readonly PackCard[] DrawOrder =
    [
        PackCard.CommonPlayer, PackCard.BronzePlayer, PackCard.SilverPlayer, PackCard.GoldPlayer, PackCard.LegendaryPlayer,
        PackCard.Arena, PackCard.Contracts, PackCard.Medical, PackCard.Training, PackCard.Strategy,
    ];

    /// <summary>None when it could hold players and there are none to draw from.</summary>
    public static Pack? GeneratePack(
        PackRow spec, EconomyPackSettings packOptions, PlayerSearchList? searchList, HockeyTeamList? playerSource)
    {
        if ((spec.TotalGuaranteedPlayers > 0 || spec.PlayerChance > 0) && (searchList is null || playerSource is null))
        {
            Log.Warning("Can't generate player cards without the player DB. Pack not created.");
            return null;
        }

        var search = new PlayerSearch(searchList);
        var pack = new Pack { Type = spec.Type, Tier = spec.Tier };
        pack.Cards.AddRange(Promised(spec).Select(Player).OfType<PlayerCard>());
        if (spec.CashLower > 0) pack.Cards.Add(GetCurrencyCard(PackCard.Cash, spec));
        if (spec.PucksLower > 0) pack.Cards.Add(GetCurrencyCard(PackCard.Pucks, spec));

        // A kind that can't be had leaves the draw, so a pack may end up smaller but the drawing ends.
        var kinds = Weights(spec).FindAll(entry => entry.Weight > 0);
        while (pack.Cards.Count < packOptions.PackSize && kinds.Count > 0)
        {
            var kind = GetRandomCardType(kinds);
            Card? card = kind.IsPlayerCard() ? Player(Card.Rarity.Common + (int)kind) : GetCurrencyCard(kind, spec);
            if (card is not null) pack.Cards.Add(card);
            else
            {
                Log.Warning("Failed to generate " + kind);
                kinds.RemoveAll(entry => entry.Kind == kind);
            }
        }
        Log.Info($"Pack contains {pack.Cards.Count} cards");
        return pack;

        PlayerCard? Player(Card.Rarity rarity) => GetRarityPlayer(rarity, search, packOptions, playerSource);
    }

    public static int SmartRandom(int min, int inclusiveMax)
    {
        foreach (var (step, above) in RoundAmounts)
        {
            if (inclusiveMax > above && min % step == 0 && inclusiveMax % step == 0)
                return step * Rng.Range(min / step, inclusiveMax / step + 1);
        }
        return Rng.Range(min, inclusiveMax + 1);
    }

    static IEnumerable<Card.Rarity> Promised(PackRow spec) =>
    [
        .. Enumerable.Repeat(Card.Rarity.Bronze, spec.BronzeLower),
        .. Enumerable.Repeat(Card.Rarity.Silver, spec.SilverLower),
        .. Enumerable.Repeat(Card.Rarity.Gold, spec.GoldLower),
        .. Enumerable.Repeat(Card.Rarity.Legendary, spec.LegendaryLower),
    ];

    static List<(PackCard Kind, float Weight)> Weights(PackRow spec) =>
        [.. DrawOrder.Select(kind => (kind, spec.WeightOf(kind)))];

    static PackCard GetRandomCardType(List<(PackCard Kind, float Weight)> kinds)
    {
        float draw = Rng.Range(0f, kinds.Sum(entry => entry.Weight));
        foreach (var (kind, weight) in kinds)
        {
            if (draw <= weight) return kind;
            draw -= weight;
        }
        return kinds[^1].Kind;
    }

    static PlayerCard? GetRarityPlayer(
        Card.Rarity rarity, PlayerSearch search, EconomyPackSettings packOptions, HockeyTeamList? playerSource)
    {
        if (search.GetPlayerByRarity(rarity, packOptions) is not { } found) return null;
        var card = new PlayerCard(rarity)
        {
            OriginalPlayerId = found.PlayerId, OriginalTeamId = found.TeamId,
            Contracts = packOptions.GetStartingContracts(rarity), Provisional = true, JustAdded = true,
        };
        if (playerSource is not null) card.InitializeCard(playerSource);
        return card;
    }

    static CurrencyCard GetCurrencyCard(PackCard kind, PackRow spec) => new(Card.Rarity.Common)
    {
        Currency = (CurrencyCard.CurrencyType)(kind - PackCard.Cash),
        Amount = kind switch
        {
            PackCard.Cash => SmartRandom(spec.CashLower, spec.CashUpper),
            PackCard.Pucks => SmartRandom(spec.PucksLower, spec.PucksUpper),
            PackCard.Arena => SmartRandom(spec.ArenaLower, spec.ArenaUpper),
            PackCard.Training => SmartRandom(spec.TrainingLower, spec.TrainingUpper),
            PackCard.Medical => SmartRandom(spec.MedicalLower, spec.MedicalUpper),
            PackCard.Contracts => SmartRandom(spec.ContractsLower, spec.ContractsUpper),
            _ => 1,
        },
    };
}
