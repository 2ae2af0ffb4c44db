namespace ZazovaZido;

/// <summary>Holds the places of one round's opponents.</summary>
public sealed class ArcadeRoundContainer : Component
{
    public SceneObject[] OpponentContainers = [];
}
