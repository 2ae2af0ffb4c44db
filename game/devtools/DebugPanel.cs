namespace ZazovaZido;

/// <summary>Where parts of the game offer their options to developers; as yet no scene holds one.</summary>
public sealed class DebugPanel : Singleton<DebugPanel>
{
    public readonly List<object> OptionContainers = [];
}
