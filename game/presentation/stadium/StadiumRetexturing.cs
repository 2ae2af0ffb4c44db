namespace ZazovaZido;

/// <summary>Swaps the picture of some materials for the one that suits the scene and the side that is at home.</summary>
public sealed class StadiumRetexturing : Component
{
    public sealed record Mapping(SceneField SceneField, Texture UserHomeTexture, Texture AIHomeTexture);

    public required Material[] SourceMaterials;

    /// <summary>At least one: the first also serves for an unknown scene.</summary>
    public required Mapping[] Mappings;

    /// <summary>For trying a picture out; it is applied at once.</summary>
    public Texture? DebugTestTexture;

    public void PerformRetexture(Match? match)
    {
        var texture = TextureFor(match);
        var swaps = Array.ConvertAll(SourceMaterials, source => source.Copy().With("_MainTex", texture));
        foreach (var renderer in World.FindAll<MeshRenderer>(includeInactive: true))
        {
            int index = Array.IndexOf(SourceMaterials, renderer.SharedMaterials.FirstOrDefault());
            if (index >= 0) renderer.SharedMaterial = swaps[index];
        }
    }

    protected override void Created()
    {
        if (DebugTestTexture is null) return;
        Log.Error("DebugTestTexture not null, applying!");
        PerformRetexture(null);
    }

    Texture? TextureFor(Match? match)
    {
        if (match is null)
        {
            Log.Error("USING DEBUG TEST TEXTURE!  This shouldn't be in Perforce (or the match was null due to game logic bug)");
            return DebugTestTexture;
        }
        var mapping = SceneMapping();
        return match.AITeam == match.HomeTeam ? mapping.AIHomeTexture : mapping.UserHomeTexture;
    }

    Mapping SceneMapping()
    {
        string scene = World.ActiveScene.Name;
        if (Array.Find(Mappings, mapping => mapping.SceneField.SceneName == scene) is { } found) return found;
        Log.Error("Couldn't find Mapping for current scene: " + scene);
        return Mappings[0];
    }
}
