namespace Blueline.Content;

/// <summary>Reads and checks content/tables/Rewards.json: what the cards of a won match hold.</summary>
static class RewardTable
{
    const string Name = "Rewards";

    /// <param name="Chance">Its weight among the four kinds.</param>
    internal sealed record KindRow(float Chance, int Least, int Below)
    {
        public int Range => Below - Least;
    }

    internal sealed record Shape(KindRow Cash, KindRow Pucks, KindRow Tokens, KindRow Shards,
        float WeakestPays, int AllPaidFor, int CashForAToken, int CashForASkin);

    public static RewardGenerator Read()
    {
        var table = Table.Read(Name, TableJson.Default.Rewards);
        KindRow cash = table.Cash, pucks = table.Pucks, tokens = table.Tokens, shards = table.Shards;
        Check("cash", cash);
        Check("pucks", pucks);
        Check("tokens", tokens);
        Check("shards", shards);
        var rest = new TableEntry(Name, "the table");
        return new()
        {
            BaseCashRewardChance = cash.Chance, BaseCashAmount = cash.Least, BaseCashRandomRange = cash.Range,
            BasePuckRewardChance = pucks.Chance, BasePuckAmount = pucks.Least, BasePuckRandomRange = pucks.Range,
            BaseTokenRewardChance = tokens.Chance, BaseTokenAmount = tokens.Least, BaseTokenRandomRange = tokens.Range,
            BaseShardRewardChance = shards.Chance, BaseShardAmount = shards.Least, BaseShardRandomRange = shards.Range,
            LeastCashShare = table.WeakestPays, FullCashRating = rest.Positive("allPaidFor", table.AllPaidFor),
            CashForAToken = rest.Positive("cashForAToken", table.CashForAToken),
            CashForASkin = rest.Positive("cashForASkin", table.CashForASkin),
        };
    }

    static void Check(string name, KindRow kind)
    {
        var entry = new TableEntry(Name, name);
        entry.Require(kind.Chance >= 0, "chance", "must not be negative");
        entry.Positive("least", kind.Least);
        entry.Require(kind.Range > 0, "below", "must be above \"least\"");
    }
}
