namespace ZazovaZido;

/// <summary>A team standing on the ice to be looked at, each player on the child of his number in the squad.</summary>
public sealed class LineUp : Component
{
    public required Func<PlayerData, KitData, SceneObject> BuildCharacter;

    (TeamData?, KitData?) shown;

    public void Show(TeamData team, KitData kit)
    {
        if (shown == (team, kit)) return;
        shown = (team, kit);
        foreach (var (spot, player) in Owner.Children.Zip(team.PlayerData))
        {
            if (spot.Children is [var before]) before.DestroyNow();
            spot.Add(BuildCharacter(player, kit));
        }
    }
}
