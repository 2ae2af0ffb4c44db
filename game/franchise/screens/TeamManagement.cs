namespace ZazovaZido;

/// <summary>What others need of the menu with the club's player cards. There is no such menu yet.</summary>
public abstract class TeamManagement : Component
{
    sealed class Rotation : Event<bool>;

    /// <summary>Turns all cards over: to their attributes, or back.</summary>
    public static Event<bool> OnRotateButtonEvent => World.Shared<Rotation>();

    public required SceneObject CollectionParent;
    public SceneObject[] LineContainers = [];
    public Toggle[] LinePlayerToggles = [];

    public abstract void PreCacheThumbnails();
    public abstract void RefreshSelectedPlayer();
    public abstract void ResetForTutorial();
}
