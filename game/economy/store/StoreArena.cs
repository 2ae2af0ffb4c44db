namespace ZazovaZido;

/// <summary>What the popups need of the menu that sells buildings for the club's stadium. There is no such menu yet.</summary>
public abstract class StoreArena : Component
{
    public enum Tab { Arenas, Seating, Screens, Shops, Concessions }

    public abstract Tab? TargetTab { get; set; }

    public abstract Sprite? GetItemSprite(string itemName);
}
