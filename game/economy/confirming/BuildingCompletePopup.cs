namespace ZazovaZido;

/// <summary>Announces a finished building of the club's stadium, and what it brings.</summary>
public sealed class BuildingCompletePopup : Component
{
    const string ItemToken = "{ARENA_ITEM}";

    public Image? ItemImage;
    public Text? Message, IncomeBoost, HomeAdvantageBoost;

    /// <summary>It holds the boost of those buildings that have one.</summary>
    public SceneObject? HomeAdvantage;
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

        int[] boosts = item.Info?.GamePerformanceData ?? [];
        IncomeBoost?.Value = Localisation.Format("Generic/Percent", boosts.FirstOrDefault());
        HomeAdvantageBoost?.Value = Localisation.Format("Generic/Percent", boosts.ElementAtOrDefault(1));
        HomeAdvantage?.SetActive(boosts.Length > 1);
    }

    public void OnClickGoToStore()
    {
        if (ArenaStore is null) return;
        ArenaStore.TargetTab = StoreArena.Tab.Arenas;
        MenuNavigation.NavigateForward(ArenaStore.Owner);
    }
}
