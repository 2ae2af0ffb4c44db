namespace ZazovaZido;

/// <summary>One part of a player's look, as content describes it, and the further parts that always come with it.</summary>
public sealed class PlayerMeshTemplate
{
    /// <summary>Tuning values by name.</summary>
    public sealed class KeyValueCollection : Dictionary<string, float>;

    /// <summary>For the log.</summary>
    public string Name = "";

    /// <summary>The name of the part, such as "Kit".</summary>
    public required string TemplateType;

    /// <summary>The asset from which the part is cut.</summary>
    public required string PrefabName;
    public PlayerMeshTemplate[] TemplateDependencies = [];

    /// <summary>The bone that holds the part's finest level; without one it stays below the character.</summary>
    public string BoneParentName = "";
    public string[] RequiredMeshes = [], RequiredMaterialNames = [], RequiredExtraObjects = [];
    public KeyValueCollection ExtraKeyValues = [];

    /// <summary>This template, then each dependency with its own.</summary>
    public IEnumerable<PlayerMeshTemplate> WithDependencies =>
        TemplateDependencies.SelectMany(dependency => dependency.WithDependencies).Prepend(this);

    /// <summary>The first object of that name below a parent, depth first.</summary>
    public static SceneObject? FindObject(SceneObject parent, string name) =>
        parent.Children.Select(child => child.Named(name)).FirstOrDefault(found => found is not null);

    public CharacterDefinition GenerateCharacterDefinition()
    {
        var definition = new CharacterDefinition();
        foreach (var template in WithDependencies) template.AddTo(definition);
        return definition;
    }

    public bool TryGetKeyValue(string key, out float value)
    {
        foreach (var template in WithDependencies)
            if (template.ExtraKeyValues.TryGetValue(key, out value)) return true;
        value = 0;
        return false;
    }

    void AddTo(CharacterDefinition definition)
    {
        var source = Assets.Load<SceneObject>(PrefabName);
        Material?[] materials = [.. RequiredMaterialNames.Select(Assets.Load<Material>)];
        definition.AddSubDefinition(TemplateType, source, RequiredMeshes, materials, propertyBlock: null);
        if (source is null) return;
        definition.ExtraObjects.AddRange(RequiredExtraObjects.Select(name => FindObject(source, name)).OfType<SceneObject>());
    }
}

/// <summary>The templates of one player type, by sex; the first serves for a missing one.</summary>
public sealed record PlayerMeshTemplateSexCombinations(params PlayerMeshTemplate[] Templates)
{
    public PlayerMeshTemplate? GetMeshTemplate(PlayerData? player) =>
        player is null ? null : Templates.ElementAtOrDefault((int)player.Appearance.PlayerSex) ?? Templates.FirstOrDefault();
}
