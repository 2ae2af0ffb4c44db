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
}
