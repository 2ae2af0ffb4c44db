using static Blueline.Engine.Stencil;
using static ZazovaZido.PlayerCollectionController;

namespace ZazovaZido;

// What a character's materials are, and what they are told.
public sealed partial class PlayerGenerator
{
    public const string kReflectOptionShaderVariable = "_ReflectOption", kReflectionTexShaderVariable = "_ReflectionTex";

    /// <summary>Whether all materials get the stencil settings that follow.</summary>
    public bool Stencil;
    public int StencilRef, StencilReadMask, StencilWriteMask;
    public Comparison StencilCompare = Comparison.Always;
    public Change StencilPassOp;

    /// <summary>For materials that are mirrored in a floor: its height, and how fast the image fades.</summary>
    public float ReflectYPlane, ReflectFalloffScale = 1;

    /// <summary>Whether those materials take the shader and the stencil settings that follow.</summary>
    public bool ReflectStencil;
    public Material? ReflectStencilBaseMaterial;
    public int ReflectStencilRef, ReflectStencilReadMask;
    public Comparison ReflectStencilCompare = Comparison.Equal;
    public Change ReflectStencilPassOp;

    /// <summary>Their <see cref="Material.Order"/>.</summary>
    public int ReflectStencilRenderQueue;

    static SkinType EquippedSkin(PlayerData playerData) =>
        PlayerCollectionController.Instance?.IsSkinEquipped(playerData.PlayerId, SkinType.Gold) == true
            ? SkinType.Gold : SkinType.None;

    static void SetSubDefinitionMaterials(
        CharacterDefinition definition, SkinType skin, Material[]? kitMaterials, Material[]? padMaterials)
    {
        if (skin != SkinType.None && definition.GetSubDefinition(CharacterSubDefinition.Skin) is { } part)
            part.Materials = [.. part.Materials.Select(plain => Assets.Load<Material>($"{MaterialsFolder}{plain?.Name}{skin}"))];
        if (kitMaterials is not null) definition.GetSubDefinition(CharacterSubDefinition.Kit)?.Materials = kitMaterials;
        if (padMaterials is not null) definition.GetSubDefinition(CharacterSubDefinition.Pad)?.Materials = padMaterials;
    }

    static void SetOverlayTile(CharacterDefinition definition, int playerIndex)
    {
        if (definition.GetSubDefinition(CharacterSubDefinition.Kit) is not { } kit) return;
        kit.PropertyBlock = new();
        kit.PropertyBlock.Set(KitOverlay.TileProperty, playerIndex);
    }

    static void SetSkinCubemap(SceneObject character, Texture? cubemap)
    {
        if (cubemap is null) return;
        var skins = character.AllBelow<Renderer>().Where(renderer => renderer.Owner.Name == CharacterSubDefinition.Skin);
        foreach (var material in skins.SelectMany(renderer => renderer.SharedMaterials))
            if (material.Has(kReflectionTexShaderVariable)) material.Set(kReflectionTexShaderVariable, cubemap);
    }

    /// <summary>Each renderer is left with copies of its own.</summary>
    void SetStencilAndReflection(SceneObject character)
    {
        foreach (var renderer in character.AllBelow<Renderer>())
            renderer.SharedMaterials = [.. renderer.SharedMaterials.Select(OwnCopy)];
    }

    Material OwnCopy(Material shared)
    {
        var material = shared.Copy();
        if (Stencil) material.WithStencil(StencilRef, StencilCompare, StencilPassOp, StencilReadMask, StencilWriteMask);
        if (!material.TryGet(kReflectOptionShaderVariable, out var option)) return material;

        if (ReflectStencil && ReflectStencilBaseMaterial is not null)
        {
            material.Shader = ReflectStencilBaseMaterial.Shader;
            material.Order = ReflectStencilRenderQueue;
            material.WithStencil(
                ReflectStencilRef, ReflectStencilCompare, ReflectStencilPassOp, ReflectStencilReadMask, writeMask: 0);
        }
        var inThisFloor = new Vector4(ReflectYPlane, option.Y, 2 * ReflectYPlane, ReflectFalloffScale);
        return material.With(kReflectOptionShaderVariable, inThisFloor);
    }
}
