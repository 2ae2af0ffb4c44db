using System.Text.RegularExpressions;
using Nimbar.Economy;

namespace Blueline.Bench;

/// <summary>
/// The books of a player who believes only his eyes: it reads pictures and numbers off the screens, and holds their sums
/// against the balances.
/// </summary>
sealed partial class ShownLedger
{
    readonly Dictionary<string, long> expected = [];

    /// <summary>Energy and the free rewards come back by themselves, and are not kept.</summary>
    static IEnumerable<string> Kept =>
    [
        CurrencyNames.Cash, CurrencyNames.Pucks, CurrencyNames.Shards, .. MenuAssets.ClubCurrencies,
        .. CollectionContent.Cast.Players.Select(character => character.GetEconomyName()),
    ];

    /// <summary>Takes the balances as they are.</summary>
    public void Open()
    {
        foreach (string currency in Kept) expected[currency] = CurrencyCollection.GetCurrency(currency).Balance;
    }

    /// <param name="goods">Has the picture of a currency or a character's portrait at or below it.</param>
    public void Received(SceneObject goods, Text amount)
    {
        var picture = goods.AllBelow<Image>().Select(image => PictureOfGoods().Match(image.Sprite?.Name ?? ""))
            .FirstOrDefault(found => found.Success);
        if (picture is null || picture.Groups["skin"].Success) return;
        var character = picture.Groups["character"];
        Book(character.Success ? PlayerCollectionController.GetEconomyName(character.Value) : picture.Groups["currency"].Value,
            NumberIn(amount));
    }

    public void ReceivedAllIn(SceneObject holder)
    {
        foreach (var widget in holder.AllBelow<ArcadeRewardInfo>()) Received(widget.Owner, widget.AmountText);
    }

    public void Paid(string currency, Text price) => Book(currency, -NumberIn(price));

    public void Book(string currency, long amount)
    {
        if (expected.ContainsKey(currency)) expected[currency] += amount;
    }

    /// <summary>Each balance that is not what the screens have said.</summary>
    public List<string> Differences() =>
    [
        .. from entry in expected
           let balance = CurrencyCollection.GetCurrency(entry.Key).Balance
           where balance != entry.Value
           select $"{entry.Key} is {balance}, and {entry.Value} by the screens",
    ];

    [GeneratedRegex(@"(Currency/|Cards/Heap)(?<currency>\w+)$|PlayerCard_(?<character>[A-Za-z]+)(?<skin>_Gold)?$")]
    private static partial Regex PictureOfGoods();

    [GeneratedRegex(@"<[^>]*>|\D")]
    private static partial Regex TagsAndLetters();

    static long NumberIn(Text text) => long.Parse(TagsAndLetters().Replace(text.Value, ""));
}
