using static ZazovaZido.PlayerCollectionController;

namespace ZazovaZido;

/// <summary>Builds players for a match, or characters for a menu: a template, with bones and meshes made to measure.</summary>
public sealed partial class PlayerGenerator : Component
{
    public const string StickName = "Stick", PuckBoneScalingKey = "PuckBoneScaling", MaterialsFolder = "Materials/";

    public required PlayerMeshTemplateMaster PlayerTemplateMaster;

    /// <summary>What a match's player is built into; it carries a <see cref="Player"/>.</summary>
    public Template? PlayerPrefab;

    /// <summary>What a menu's character is built into.</summary>
    public Template? Prefab;

    /// <summary>Adds what a template can't have before there are bones and meshes, such as colliders on the limbs.</summary>
    public Action<BuiltCharacter>? Finish;

    /// <summary>Bones that are copied though no mesh uses them, and bones that the templates bring themselves.</summary>
    public string[] ForceIncludeBoneNames = [], TargetBoneNames = [];

    /// <summary>For each level of detail, the share of the screen's height at which it ends.</summary>
    public float[] LODSettings = [0.73f, 0.45f, 0.21f, 0.01f];
    public bool UseMeshPool = true;
    public int PlayerLightingLayer;

    public static SceneObject? FindStick(SceneObject character) => PlayerMeshTemplate.FindObject(character, StickName);

    public static CharacterDefinition GenerateDefinition(PlayerMeshTemplate template) => template.GenerateCharacterDefinition();

    public PlayerMeshTemplate? GetMeshTemplate(PlayerData playerData) => PlayerTemplateMaster.GetMeshTemplate(playerData);

    /// <summary>The player is inactive and has no parent yet.</summary>
    /// <param name="playerIndex">His place in the roster, and so on the overlay of numbers and names.</param>
    public Player GeneratePlayer(PlayerData playerData, int playerIndex, bool isHuman,
        Material[]? kitMaterials, Material[]? padMaterials, Texture? reflectCubemap)
    {
        var template = RequireTemplate(playerData);
        var definition = GenerateDefinition(template);
        SetSubDefinitionMaterials(definition, isHuman ? EquippedSkin(playerData) : SkinType.None, kitMaterials, padMaterials);
        SetOverlayTile(definition, playerIndex);

        var body = (PlayerPrefab ?? throw new ContentException($"The {this} has no player template.")).Build().Inactive();
        body.Name = $"#{playerData.ShirtNumber} {playerData.FullName}";
        var player = body.Get<Player>()!;
        player.playerData = playerData;
        player.puckBoneAdjustedScaling = template.TryGetKeyValue(PuckBoneScalingKey, out float scaling) ? scaling : 1;
        player.characterDefinition = definition;

        Build(body, definition, template, playerData.Appearance.OverrideStadiumCubemap ?? reflectCubemap);
        player.Stick = FindStick(body);
        return player;
    }

    /// <summary>A character to be looked at. Without a parent it lies dormant.</summary>
    /// <param name="skin">In place of the one that the user has equipped.</param>
    public SceneObject GeneratePrefab(PlayerData playerData, int playerIndex, Material[]? kitMaterials, Material[]? padMaterials,
        Texture? reflectCubemap, SceneObject? parent, SkinType? skin = null)
    {
        var template = RequireTemplate(playerData);
        var definition = GenerateDefinition(template);
        SetSubDefinitionMaterials(definition, skin ?? EquippedSkin(playerData), kitMaterials, padMaterials);
        SetOverlayTile(definition, playerIndex);

        var character = (Prefab ?? throw new ContentException($"The {this} has no character template.")).Build();
        Build(character, definition, template, playerData.Appearance.OverrideMenuCubemap ?? reflectCubemap);
        parent?.Add(character);
        return character;
    }

    PlayerMeshTemplate RequireTemplate(PlayerData playerData) =>
        GetMeshTemplate(playerData) ?? throw new ContentException($"The {this} has no look for {playerData.FullName}.");

    void Build(SceneObject target, CharacterDefinition definition, PlayerMeshTemplate template, Texture? reflectCubemap)
    {
        var generated = BuildModel(target, definition, template);
        SetStencilAndReflection(target);
        SetSkinCubemap(target, reflectCubemap);
        SpringBoneHelpers.SettleSpringBones(this, target.AllBelow<SpringBones>());
        Finish?.Invoke(new(target, definition, generated));
    }

    List<SceneObject> BuildModel(SceneObject target, CharacterDefinition definition, PlayerMeshTemplate template)
    {
        List<string> forcedBones = [.. ForceIncludeBoneNames];
        CharacterBuilding.GetAttachmentRequiredBones(definition, forcedBones);
        var skeleton =
            CharacterBuilding.BuildBones(target, definition, LODSettings, forcedBones, TargetBoneNames, useLODNames: false);

        // Whoever scales or lifts a whole character takes its first child for the skeleton.
        skeleton.GetInstantiatedBonesRoot()?.SiblingIndex = 0;

        List<SceneObject> generated = [];
        CharacterBuilding.BuildCharacter(target, definition, LODSettings, skeleton, generated, UseMeshPool, useLODNames: false);
        foreach (var part in template.WithDependencies)
            if (skeleton.GetBoneTransformByName(part.BoneParentName) is { } bone)
                target.Child(part.TemplateType)?.SetParent(bone);
        foreach (var thing in generated.SelectMany(part => part.Subtree())) thing.Layer = PlayerLightingLayer;
        return generated;
    }
}
