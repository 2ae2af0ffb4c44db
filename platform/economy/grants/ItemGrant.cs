namespace Blueline.Platform.Economy;

/// <summary>Copies of an item. More of a timed item makes the one that the player has last longer.</summary>
public sealed class ItemGrant(ItemDefinition definition, int copies, Inventory target) : Grant
{
    public override bool IsOfUse => definition.Fits(target, overwrite: definition.IsTimed, overrideDependency: true);

    [Export("tkEconomyVirtualItemLevelBonus_getGivenVirtualItem")]
    public ItemDefinition Definition => definition;

    public override bool Give()
    {
        if (!IsOfUse) return false;
        // A timed item runs down from now on, so it would be wasted outside its slot.
        for (int i = 0; i < copies; i++) GiveOne(inUse: definition.IsTimed);
        return true;
    }

    [Export("tkEconomyBundleVItemEntry_getGivenVItem")]
    public ItemDefinition DescribeEntry(out int amount, out Inventory? inventory)
    {
        amount = copies;
        inventory = target;
        return definition;
    }

    internal Item? GiveOne(bool inUse)
    {
        definition.Gift(target, overwrite: definition.IsTimed, autoEquip: false, overrideDependency: true, out var item);
        if (inUse && item is not null) target.SlotFor(definition.Group, evenIfTaken: true)?.Equip(item);
        return item;
    }
}
