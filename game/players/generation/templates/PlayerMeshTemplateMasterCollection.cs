/*
 * Looks up the player's class and leaves the choice by type and sex to the collection found. Only
 * a missing class leads to the fallback; a collection that is found but yields no template returns
 * null.
 */
namespace ZazovaZido;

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
        // First means first added, as the dictionary keeps its order; an empty one gives null.
        return Values.FirstOrDefault()?.GetMeshTemplate(player);
    }
}
