namespace ZazovaZido;

/// <summary>All formations and position sets by name, drawn for a team that attacks towards +y.</summary>
public sealed class FormationData
{
    public readonly Dictionary<string, Formation> formations = [];
    public readonly Dictionary<string, Position> positions = [];
}
