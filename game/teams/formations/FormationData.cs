namespace ZazovaZido;

/// <summary>All formations and position sets by name, drawn for a team that attacks towards +y.</summary>
public sealed class FormationData
{
    public readonly Dictionary<string, Formation> formations = [];
    public readonly Dictionary<string, Position> positions = [];
}

/// <summary>Where each position stands for each place of the puck on a grid over the rink.</summary>
public sealed class Formation
{
    public string formationName = "Unknown Formation";

    /// <summary>By player position, grid row and grid column.</summary>
    public readonly Vector2[,,] positions =
        new Vector2[PlayerConstants.kPlayerPositionCount, FormationConstants.GRID_Y_COUNT, FormationConstants.GRID_X_COUNT];
}

/// <summary>One fixed spot for each player position, for a faceoff or a line-up.</summary>
public sealed class Position
{
    public string positionName = "Unknown Position";
    public readonly Vector2[] positions = new Vector2[PlayerConstants.kPlayerPositionCount];
}
