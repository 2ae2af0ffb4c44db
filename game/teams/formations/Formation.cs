namespace ZazovaZido;

/// <summary>Where each position stands for each place of the puck on a grid over the rink.</summary>
public sealed class Formation
{
    public string formationName = "Unknown Formation";

    /// <summary>By player position, grid row and grid column.</summary>
    public readonly Vector2[,,] positions =
        new Vector2[PlayerConstants.kPlayerPositionCount, FormationConstants.GRID_Y_COUNT, FormationConstants.GRID_X_COUNT];
}
