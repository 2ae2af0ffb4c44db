namespace ZazovaZido;

/// <summary>A team standing on the ice to be looked at, each player on the child of his number in the squad.</summary>
public sealed class LineUp : Component
{
    public required MenuPlayerGenerator Generator;

    (TeamData?, KitData?) shown;

    public void Show(TeamData team, KitData kit)
    {
        if (shown == (team, kit)) return;
        shown = (team, kit);
        Generator.Dress(team, kit);
        foreach (var (index, (spot, player)) in Owner.Children.Zip(team.PlayerData).Index())
        {
            if (spot.Children is [var before]) before.DestroyNow();
            Generator.Build(player, index, spot);
        }
    }
}
