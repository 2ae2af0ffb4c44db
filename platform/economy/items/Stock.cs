namespace Blueline.Platform.Economy;

/// <summary>The inventories and every item in them.</summary>
public sealed class Stock
{
    public const string RootID = "Root";

    readonly Shop shop;
    readonly OrderedDictionary<string, Inventory> inventories;
    readonly List<Inventory> additional;
    readonly List<Item> items = [];

    // A handle dies with its object, and the game may go on asking about an item that is gone until it has heard that
    // the user has changed. So such items are kept until the change after that.
    readonly List<Item> gone = [];
    Item[] ofLastUser = [];

    internal Stock(Shop shop, Catalogue catalogue)
    {
        this.shop = shop;
        inventories = catalogue.Inventories.Build((id, slots) => new Inventory(shop, id, slots, owner: null));
        Root = inventories[RootID];
        additional = [.. inventories.Values.Where(inventory => inventory != Root)];
    }

    [Export("tkEconomyInventory_getRootInventory")]
    public Inventory Root { get; }

    [Export("tkEconomyInventory_getInventoryCount")]
    public int AdditionalCount => additional.Count;

    internal IEnumerable<Item> Equipped => items.Where(item => item.IsEquipped);

    [Export("tkEconomyInventory_getInventoryByIndex")]
    public Inventory? AdditionalAt(int index) => additional.At(index);

    [Export("tkEconomyInventory_getInventoryByID")]
    public Inventory? Find(string id) => inventories.GetValueOrDefault(id);

    /// <summary>Fills the inventories with what the current user has.</summary>
    internal void Load()
    {
        while (items is [.., var last]) Unshelve(last);
        ofLastUser = [.. gone];
        gone.Clear();

        var holders = new Dictionary<string, Inventory>(inventories);
        foreach (var copy in shop.Belongings.Items)
        {
            if (shop.Items.Find(copy.Definition) is not { } definition) continue;
            if (!holders.TryGetValue(copy.Inventory, out var holder)) continue;
            if (Shelve(definition, holder, copy).Inventory is { } own) holders[own.ID] = own;
        }
    }

    internal Item Add(ItemDefinition definition, Inventory holder, int life)
    {
        var belongings = shop.Edit();
        belongings.LastItemNumber++;
        var copy = new Belongings.Copy
        {
            Number = belongings.LastItemNumber,
            Definition = definition.ID,
            Inventory = holder.ID,
            DeliveryAt = shop.Now + definition.DeliverySeconds,
            Delivered = definition.DeliverySeconds == 0,
            Life = life,
        };
        belongings.Items.Add(copy);
        return Shelve(definition, holder, copy);
    }

    internal void Remove(Item item)
    {
        shop.Edit().Items.Remove(item.Stored);
        Unshelve(item);
    }

    internal void PassTime()
    {
        for (int i = 0; i < items.Count;)
        {
            var item = items[i];
            item.PassTime();
            if (item.IsOwned) i++;
        }
    }

    Item Shelve(ItemDefinition definition, Inventory holder, Belongings.Copy copy)
    {
        var item = new Item(shop, definition, holder, copy);
        holder.Add(item);
        items.Add(item);
        return item;
    }

    void Unshelve(Item item)
    {
        item.Holder.Remove(item);
        items.Remove(item);
        item.IsOwned = false;
        gone.Add(item);
    }
}
