/*
 * Puts an id on a grant and tells callers which kind it is, going by the grant's class. A grant
 * that isn't a currency counts as an item.
 */
namespace Blueline.Platform.Economy;

/// <summary>A currency or an item that is given by name.</summary>
public sealed class Reward(string id, Grant grant)
{
    public enum Kind { Unknown, Currency, Item }

    [Export("tkEconomyReward_getID")]
    public string ID => id;

    public Kind Type => grant is CurrencyGrant ? Kind.Currency : Kind.Item;

    [Export("tkEconomyVirtualItemReward_getRewardItem")]
    public ItemDefinition? Definition => (grant as ItemGrant)?.Definition;

    [Export("tkEconomyCurrencyReward_getRewardCurrency")]
    public Currency? GivenCurrency(out int amount)
    {
        // Stays 0 for an item, as Describe is then not called.
        amount = 0;
        return (grant as CurrencyGrant)?.Describe(out amount);
    }

    [Export("tkEconomyReward_awardReward")]
    public bool Award() => grant.Give();
}
