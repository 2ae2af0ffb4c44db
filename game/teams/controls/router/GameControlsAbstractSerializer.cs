namespace TollmarkGameControls;

/// <summary>Stands beside the router and remembers from match to match which overlays were shown.</summary>
public abstract class GameControlsAbstractSerializer : Component
{
    public abstract bool Load(GameControls controls);
    public abstract bool Save(GameControls controls);
}
