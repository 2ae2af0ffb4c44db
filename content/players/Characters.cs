namespace Blueline.Content;

/// <summary>Builds the skaters' and goalies' models that art/characters makes, dressed for their team.</summary>
public static class Characters
{
    const string Models = "Models/Characters/", Pictures = "Textures/Characters/";

    // In a window 720 pixels high a character is 150 pixels tall at the first distance and 28 at the second.
    const float Far = 11, Farthest = 60;

    // The plain picture changes to the coarser meshes sooner, and soonest for gloves, skates and pads, which are small.
    const float PlainFar = 7.5f, PlainFarForPads = 5;

    /// <summary>A dormant model root, whose first child is "Bip001", for a look such as "bruiser_2".</summary>
    public static SceneObject Build(string look, CharacterDress dress)
    {
        var character = Bare(look);
        Dress(character, dress);
        StadiumShadows.AddTo(character,
            character.AllBelow<Renderer>(includeInactive: true).Where(IsSolid).Select(renderer => renderer.Owner));
        return character;
    }

    /// <summary>The parts of a built character's look.</summary>
    public static CharacterSubDefinition[] SubDefinitions(SceneObject character) =>
        [.. character.AllBelow<SkinnedMeshRenderer>()
            .Select(skin => new CharacterSubDefinition(skin.Owner.Name, skin.SharedMaterial))];

    /// <summary>Without a kit and without a shadow.</summary>
    internal static SceneObject Bare(string look)
    {
        var character = Assets.RequireFile<Model>(Models + look).Instantiate(name => MaterialNamed(name, look));
        foreach (var renderer in character.AllBelow<Renderer>(includeInactive: true))
        {
            (renderer.MinDistance, renderer.MaxDistance) = DistancesOf(renderer, Far);
            renderer.PlainDistances = DistancesOf(renderer, renderer.SharedMaterial.Name == "Pad" ? PlainFarForPads : PlainFar);
            renderer.Reflected = renderer.Outlined = IsSolid(renderer);
        }
        return character;
    }

    /// <summary>Reads these looks' files on another thread, so that building them later holds up no frame.</summary>
    public static void ReadAhead(string[] looks) => Task.Run(() =>
    {
        // A file's fault is kept with its name, and reported when the character is built.
        foreach (string look in looks) Assets.LoadFile<Model>(Models + look);
    });

    /// <summary>Changes the kit, the crest, the name and the number of a built character.</summary>
    public static void Dress(SceneObject character, CharacterDress dress)
    {
        var letters = ShirtPrint.Letters(dress);
        foreach (var renderer in character.AllBelow<Renderer>(includeInactive: true))
        {
            if (renderer.SharedMaterials is not [{ Shader: "Kit" or "Pad" } material, ..]) continue;
            material.With("_ColorSwapG", dress.Base).With("_ColorSwapR", dress.Second);
            if (material.Name != "Kit") continue;
            material.MainTexture = Assets.RequireFile<Texture>("Kits/" + dress.KitTexture);
            ShirtPrint.Apply(material, dress, letters);
        }
    }

    static bool IsSolid(Renderer renderer) => renderer.SharedMaterial.Blend == Blend.Opaque;

    /// <summary>Between which distances a part is drawn, if the finest meshes reach so far.</summary>
    internal static (float Min, float Max) DistancesOf(Renderer part, float far) => part.Owner.Name.Split('_') switch
    {
        [_] => (0, far),
        ["Stick", _] => (far, float.PositiveInfinity),
        [_, "LOD1"] => (far, Farthest),
        _ => (Farthest, float.PositiveInfinity),
    };

    internal static Material MaterialNamed(string name, string look) => name switch
    {
        "Kit" => new("Kit") { Name = name },
        "Pad" or "Stick" => new("Pad") { Name = name, MainTexture = Picture("pad") },
        "Visor" => new("Unlit") { Name = name, MainTexture = Picture("visor"), Blend = Blend.Alpha },
        _ => new("Skin") { Name = name, MainTexture = Picture(look) },
    };

    static Texture Picture(string name) => Assets.RequireFile<Texture>(Pictures + name);
}
