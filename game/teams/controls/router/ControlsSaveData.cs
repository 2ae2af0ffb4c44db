namespace TollmarkGameControls;

/// <summary>How often each panel was used, for a serializer that wants to keep it.</summary>
public sealed class ControlsSaveData
{
    public Dictionary<string, int> PanelUsageCounts = [];
}
