namespace ZazovaZido;

/// <summary>A row of shields that stops the puck and throws opponents back.</summary>
public class WallShield : Wall
{
    public const string Tag = "SpecialAbilityWall";
    const float AlphaOverOwnSkater = 0.25f, FadesInSecond = 5, ReachOfItsShade = 4;

    float veil = 1;

    /// <summary>The human's skaters pass through his wall, and he must see them behind it.</summary>
    protected override float Veil => MathF.Min(base.Veil, veil);

    /// <summary>Called by its clip.</summary>
    public void OnWallLanded() => Match?.OnWallLanded.Raise();

    protected override void Step()
    {
        veil = Maths.MoveTowards(veil, HidesOwnSkater() ? AlphaOverOwnSkater : 1, FadesInSecond * Time.Delta);
        base.Step();
    }

    bool HidesOwnSkater()
    {
        if (CastingPlayer is not { team: { humanControl: true } team }) return false;
        foreach (var player in team.ActiveRinkPlayers)
            if (MathF.Abs(player.Position.Z - Owner.Position.Z) < ReachOfItsShade && Hides(player.Position)) return true;
        return false;
    }
}
