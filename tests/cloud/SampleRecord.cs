using Nimbar.Cloud.CloudSaveData;

namespace Blueline.Tests;

/// <summary>A record with every kind of member that the game's records have.</summary>
[Serializable]
public sealed class SampleRecord : IDataObject
{
    public enum Rarity : byte { Common, Rare }

    [Serializable]
    public record struct Skater(int Id, float Fatigue, Rarity Rarity);

    [Serializable]
    public abstract class Card(int serial)
    {
        public Rarity Rarity;

        public int Serial => serial;
    }

    [Serializable]
    public sealed class SkaterCard(int serial) : Card(serial)
    {
        public string? Name;
        public Card? Trainer;
    }

    [Serializable]
    public sealed class PrizeCard<T>(int serial) : Card(serial)
    {
        public T? Prize;
    }

    [Serializable]
    public sealed class Deck : List<Card>
    {
        public long ExpiryTime;
    }

    public sealed class Unlisted(int serial) : Card(serial);

    public float Fatigue;
    public double Worth;
    public decimal Price;
    public ushort Stars;
    public char Initial;
    public DateTime Played;
    public TimeSpan Waited;
    public int? Row, NoRow;
    public Rarity? Best;
    public Skater Captain;
    public string? Name;
    public byte[]? Picture;
    public int[,]? Grid;
    public Card?[,]? Fixtures;
    public Card[][]? Phases;
    public Skater[]? Squad;
    public List<string?>? Seen;
    public List<ushort>? Claimed;
    public List<Rarity>? Pulled;
    public List<int?>? Rows;
    public List<KeyValuePair<int, bool?>>? Bosses;
    public Dictionary<string, List<Card>>? Seasons;
    public List<Card> Cards = [];
    public Card? Favourite;
    public object? Anything;

    [NonSerialized]
    public object? Owner;

    public static SampleRecord Full()
    {
        var star = new SkaterCard(1) { Name = "Zoë", Rarity = Rarity.Rare, Trainer = new SkaterCard(2) };
        var deck = new Deck { star, new PrizeCard<int>(3) { Prize = 50 } };
        deck.ExpiryTime = long.MaxValue;
        return new()
        {
            Fatigue = 0.25f, Worth = -1.5, Price = 1.99m, Stars = ushort.MaxValue, Initial = 'é', Name = "",
            Played = new(2030, 5, 6, 7, 8, 9, DateTimeKind.Utc), Waited = TimeSpan.FromMinutes(90),
            Row = 4, Best = Rarity.Rare, Captain = new(7, 0.5f, Rarity.Rare), Picture = [1, 2, 255],
            Grid = new[,] { { 1, 2, 3 }, { 4, 5, 6 } }, Fixtures = new Card?[,] { { null, star }, { null, null } },
            Phases = [[star], []], Squad = [new(1, 1, Rarity.Common)], Seen = ["a", null], Claimed = [3], Pulled = [Rarity.Rare],
            Rows = [1, null], Bosses = [new(1, true), new(2, null)], Seasons = new() { ["winter"] = [star], ["spring"] = [] },
            Cards = deck, Favourite = star, Anything = new object?[] { 5L, "text", Rarity.Rare, null },
        };
    }

    public void InitialiseToDefaults(object? parentObject) => Owner = parentObject;

    public void OnPostDeserialisation(object? parentObject) => Owner = parentObject;
}
