using Nimbar.Economy;

namespace ZazovaZido;

/// <summary>A few cards for the club: players, and amounts of its currencies.</summary>
public sealed partial class Pack
{
    public enum PackType { Free, Club, Bronze, Silver, Gold, Legendary, Daily, ClubPaid }

    public enum PackCard
    {
        CommonPlayer, BronzePlayer, SilverPlayer, GoldPlayer, LegendaryPlayer,
        Cash, Pucks, Arena, Training, Medical, Contracts, Strategy,
    }

    const int PrefixLength = 4;

    public static readonly int kPackTypeCount = Enum.GetValues<PackType>().Length;

    public PackType Type;
    public int Tier;
    public readonly List<Card> Cards = [];

    /// <summary>Paid besides the cards.</summary>
    public int Cash, Pucks;

    bool _consumed;

    /// <summary>The type of the pack that an item of the store stands for, by the first letters of its name.</summary>
    public static PackType GetPackTypeFromPrefixMatch(string economyName)
    {
        foreach (var type in Enum.GetValues<PackType>())
        {
            if (economyName.StartsWith(type.ToString()[..PrefixLength], StringComparison.Ordinal)) return type;
        }
        Log.Error("Couldn't match pack type to prefix!");
        return PackType.Bronze;
    }

    /// <summary>Pays the currencies and gives the players to the club, once.</summary>
    public void Apply()
    {
        if (_consumed) Log.Info("Card pack already consumed.");
        else if (EconomyController.Instance is not { } economy)
            Log.Info("Economy instance not found. Unable to apply card pack.");
        else if (FranchiseTeamManager.Instance is not { } manager)
            Log.Info("Franchise Maanger instance not found. Unable to apply card pack.");
        else Apply(economy, manager.GetFranchise());
    }

    static void Pay(Currency? currency, int amount)
    {
        if (amount > 0) currency?.AwardCurrency(amount, applyMultiplier: false);
    }

    void Apply(EconomyController economy, Franchise club)
    {
        Pay(economy.GetCashCurrency(), Cash);
        Pay(economy.GetPucksCurrency(), Pucks);
        foreach (var card in Cards.OfType<CurrencyCard>()) Pay(card.CurrencyIn(economy), card.Amount);
        club.Cards.AddRange(Cards.OfType<PlayerCard>());
        club.ConfirmPlayers();
        if (Cards.Exists(card => card is PlayerCard)) club.Save();
        _consumed = true;
    }
}

/// <summary>Tells the kinds of a pack's draws apart.</summary>
public static class CardExtensions
{
    public static bool IsPlayerCard(this Pack.PackCard cardType) =>
        cardType is >= Pack.PackCard.CommonPlayer and <= Pack.PackCard.LegendaryPlayer;
}
