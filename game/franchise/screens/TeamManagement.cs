namespace ZazovaZido;

/// <summary>What others need of the menu with the club's player cards. There is no such menu yet.</summary>
public abstract class TeamManagement : Component
{
    public abstract void PreCacheThumbnails();
    public abstract void RefreshSelectedPlayer();
}
