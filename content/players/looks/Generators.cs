namespace Blueline.Content;

/// <summary>The settings with which all teams and all characters are made, for a match as for a menu.</summary>
public static class Generators
{
    // The plain picture changes to the coarser meshes sooner, and soonest for gloves, skates and pads, which are small.
    const float PlainFar = 7.5f, PlainFarForPads = 5;

    public static TeamGenerator ForTeams() => new()
    {
        TeamPrefab = new(TeamContent.BuildTeam),
        NonColourisedKitBaseMaterials = [CharacterMaterials.Kit], NonColourisedPadBaseMaterials = [CharacterMaterials.Pad],
        ColourisedKitBaseMaterials = [CharacterMaterials.Kit], ColourisedPadBaseMaterials = [CharacterMaterials.Pad],

        // All our kits are patterns without colours of their own.
        ForceColourisedKits = true,
        OverlayFont = Style.Typeface,
    };

    public static PlayerGenerator ForCharacters(PlayerMeshTemplateMaster looks) => new()
    {
        PlayerTemplateMaster = looks,

        // In the rich picture the finest level reaches 33 m, since on a large screen the coarser is seen as such from the playing
        // camera. The third is a mere outline, which also throws the shadows and is mirrored in the ice.
        LODSettings = [0.068f, 0.0375f, 0],
        PlayerLightingLayer = (int)Layer.LightingPlayer,
        Finish = Finish,
    };

    /// <summary>In the plain picture, a part's finest meshes reach only so far.</summary>
    static void CoarsenFrom(Renderer part, float distance)
    {
        if (part.MinDistance == 0) part.PlainDistances = (0, distance);
        else if (part.Owner.Name.EndsWith("_LOD1", StringComparison.Ordinal)) part.PlainDistances = (distance, part.MaxDistance);
    }

    static void Finish(BuiltCharacter character)
    {
        FinishStick(character);
        var skin = MaterialOf(character, CharacterSubDefinition.Skin);
        var surroundings = skin.GetTexture(PlayerGenerator.kReflectionTexShaderVariable);
        foreach (var part in character.Renderers)
        {
            // Helmets and gloves mirror what the skin does.
            part.SharedMaterial.Set(PlayerGenerator.kReflectionTexShaderVariable, surroundings);
            CoarsenFrom(part, part.SharedMaterial.Shader == CharacterMaterials.Pad.Shader ? PlainFarForPads : PlainFar);
            part.Reflected = IsSolid(part);
            part.Outlined = IsSolid(part);
        }
        StadiumShadows.AddTo(character.Root, character.Renderers.Where(IsSolid).Select(part => part.Owner));
    }

    /// <summary>It is painted like the pads, and its coarser mesh hangs on the finer one, to be hidden with it.</summary>
    static void FinishStick(BuiltCharacter character)
    {
        if (PlayerGenerator.FindStick(character.Root)?.AllBelow<Renderer>() is not [var fine, var coarse]) return;
        fine.SharedMaterial = MaterialOf(character, CharacterSubDefinition.Pad).Copy();
        coarse.SharedMaterial = fine.SharedMaterial;
        fine.MaxDistance = RendererOf(character, CharacterSubDefinition.Pad).MaxDistance;
        coarse.MinDistance = fine.MaxDistance;
    }

    static Renderer RendererOf(BuiltCharacter character, string part) => character.Root.Child(part)!.Get<Renderer>()!;
    static Material MaterialOf(BuiltCharacter character, string part) => RendererOf(character, part).SharedMaterial;
    static bool IsSolid(Renderer renderer) => renderer.SharedMaterial.Blend == Blend.Opaque;
}
