namespace Blueline.Platform.Economy;

/// <summary>All kinds of item, by ID and by group.</summary>
public sealed class ItemDefinitions
{
    readonly OrderedDictionary<string, ItemDefinition> definitions;
    readonly ILookup<string, ItemDefinition> groups;

    internal ItemDefinitions(Shop shop, Catalogue catalogue)
    {
        definitions = catalogue.Items.Build((id, entry) => new ItemDefinition(shop, id, entry));
        groups = definitions.Values.ToLookup(definition => definition.Group);
    }

    [Export("tkEconomyVirtualItemInfo_getGroupCount")]
    public int GroupCount => groups.Count;

    [Export("tkEconomyVirtualItemInfo_getVirtualItemInfoByID")]
    public ItemDefinition? Find(string? id) => id is null ? null : definitions.GetValueOrDefault(id);

    [Export("tkEconomyVirtualItemInfo_getGroupIDByIndex")]
    public string? GroupAt(int index) => groups.At(index)?.Key;

    [Export("tkEconomyVirtualItemInfo_getVirtualItemInfoCountInGroup")]
    public int CountIn(string group) => groups[group].Count();

    [Export("tkEconomyVirtualItemInfo_getVirtualItemInfoByGroupAndIndex")]
    public ItemDefinition? At(string group, int index) => groups[group].At(index);
}
