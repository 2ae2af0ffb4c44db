namespace ZazovaZido;

/// <summary>Where players sit who are off the ice; nobody is shown on it yet.</summary>
public sealed class Bench : Component
{
    public required SceneObject entryExitPoint;

    readonly List<Player> seated = [];

    public IReadOnlyList<Player> Players => seated;
    public Vector2 EntryExitPointRinkPosition => entryExitPoint.GetRinkPosition();

    public void OccupyBench(Player player)
    {
        if (!seated.Contains(player)) seated.Add(player);
    }

    public void VacateBench(Player player) => seated.Remove(player);
}
