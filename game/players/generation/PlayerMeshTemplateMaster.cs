namespace ZazovaZido;

/// <summary>Chooses a player's template: by his class, then by his type, then by his sex.</summary>
public sealed class PlayerMeshTemplateMaster
{
    public readonly PlayerMeshTemplateMasterCollection Collection = [];

    public PlayerMeshTemplate? GetMeshTemplate(PlayerData? player)
    {
        if (player is null) return null;
        Log.Info($"Getting mesh template for {player.FullName}...");
        var template = Collection.GetMeshTemplate(player);
        if (template is null) Log.Error($"Failed to find a suitable mesh template for {player.FullName}!");
        else Log.Info($"Using mesh template {template.Name} for {player.FullName}.");
        return template;
    }
}

/// <summary>The collections of templates by class; the first serves for a missing one.</summary>
public sealed class PlayerMeshTemplateMasterCollection : OrderedDictionary<ClassType, PlayerMeshTemplateCollection>
{
    public PlayerMeshTemplate? GetMeshTemplate(PlayerData? player)
    {
        if (player is null) return null;
        if (TryGetValue(player.Class, out var collection))
        {
            Log.Info($"Using collection for class {player.Class}.");
            return collection.GetMeshTemplate(player);
        }
        Log.Info($"Trying to get collection for class {player.Class}, but " + (Count == 0
            ? "no collections are defined - cannot fall back."
            : "no collection is defined for that - falling back to the first defined collection."));
        return Values.FirstOrDefault()?.GetMeshTemplate(player);
    }
}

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
