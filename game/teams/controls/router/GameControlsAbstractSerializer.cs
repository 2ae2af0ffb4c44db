namespace TollmarkGameControls;

/// <summary>Stands beside the router and remembers from match to match which overlays were shown.</summary>
public abstract class GameControlsAbstractSerializer : Component
{
    public abstract bool Load(GameControls controls);
    public abstract bool Save(GameControls controls);
}

/// <summary>How often each panel was used, for a serializer that wants to keep it.</summary>
public sealed class ControlsSaveData
{
    public Dictionary<string, int> PanelUsageCounts = [];
}
