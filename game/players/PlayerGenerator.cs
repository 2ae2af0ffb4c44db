namespace ZazovaZido;

/// <summary>
/// Makes the skaters, or the goalies, of a match; content says how one is built from his definition and his kit.
/// </summary>
public sealed class PlayerGenerator(Func<PlayerData, KitData, SceneObject> build)
{
    /// <summary>The player is inactive and has no parent yet.</summary>
    public Player GeneratePlayer(PlayerData data, int index, bool isHuman, KitData kit, Texture? reflectCubemap = null)
    {
        var body = build(data, kit).Inactive();
        body.Name = $"#{data.ShirtNumber} {data.FullName}";
        var player = body.Get<Player>()!;
        player.playerData = data;
        player.Stick = body.Named("Stick");
        if (reflectCubemap is null) return player;
        foreach (var part in player.SubDefinitions)
        {
            part.PropertyBlock.Set("_Surroundings", reflectCubemap);
            part.PropertyBlock.Set("_Mirrors", 1);
        }
        return player;
    }
}
