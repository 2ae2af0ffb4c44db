namespace ZazovaZido;

/// <summary>A row of shields that stops the puck and throws opponents back.</summary>
public class WallShield : Wall
{
    public const string Tag = "SpecialAbilityWall";

    /// <summary>Called by its clip.</summary>
    public void OnWallLanded() => Match?.OnWallLanded.Raise();
}
