namespace ZazovaZido;

/// <summary>Announces a finished building of the club's stadium, and the income that it adds.</summary>
public sealed class BuildingCompletePopup : Component
{
    const string ItemToken = "{ARENA_ITEM}";

    public Image? ItemImage;
    public Text? Message, IncomeBoost;
    public SceneObject? ArenaStoreButton;
    public required MenuNavigation MenuNavigation;
    public StoreArena? ArenaStore;

    /// <summary>For a building that the player has just rushed in the arena store.</summary>
    public void Show(string itemId)
    {
        SetCompletedItem(itemId, showStoreButton: false);
        MenuNavigation.PopupShow(Owner);
    }

    public void SetCompletedItem(string itemId, bool showStoreButton)
    {
        ArenaStoreButton?.SetActive(showStoreButton);
        if (EconomyController.Instance?.GetVirtualItem(itemId) is not { } item) return;
        if (ArenaStore is not null) ItemImage?.Sprite = ArenaStore.GetItemSprite(itemId);
        Message?.Value = Localisation.Get("Arenas/BuildingCompleteMessage")
            .Replace(ItemToken, EconomyController.GetArenaVirtualItemI2Text(item));
        IncomeBoost?.Value = $"{item.Info?.GamePerformanceData?.FirstOrDefault()}%";
    }

    public void OnClickGoToStore()
    {
        if (ArenaStore is null) return;
        ArenaStore.TargetTab = StoreArena.Tab.Arenas;
        MenuNavigation.NavigateForward(ArenaStore.Owner);
    }
}
