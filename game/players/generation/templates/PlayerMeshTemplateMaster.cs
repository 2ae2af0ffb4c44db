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
