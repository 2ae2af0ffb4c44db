namespace ZazovaZido;

/// <summary>The templates of one class by player type. Each is made when it is first asked for, as that reads a file.</summary>
public sealed class PlayerMeshTemplateCollection : OrderedDictionary<string, Lazy<PlayerMeshTemplateSexCombinations>>
{
    public PlayerMeshTemplate? GetMeshTemplate(PlayerData? player)
    {
        if (player is null) return null;
        string type = player.Appearance.PlayerType;
        if (TryGetValue(type, out var combinations))
        {
            Log.Info($"Using combinations for player type {type}.");
            return combinations.Value.GetMeshTemplate(player);
        }
        Log.Info($"Trying to get combinations for player type {type}, but no combinations are defined "
            + (Count == 0 ? "- cannot fall back." : "for that - falling back to the first defined set of combinations."));
        return Values.FirstOrDefault()?.Value.GetMeshTemplate(player);
    }
}
