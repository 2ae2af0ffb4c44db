using static ZazovaZido.KitOverlay;

namespace Blueline.Content;

/// <summary>What characters are made of, before a team has given it its colours.</summary>
static class CharacterMaterials
{
    const string Pictures = "Textures/Characters/";

    // Places are pixels of the kit picture; art/characters/textures/layout.py says what lies there.
    const float KitSize = 1024, CrestSize = 228;

    static readonly Vector2 NameTile = new(kNameReferenceWidth, kNameReferenceHeight);
    static readonly Vector2 NumberTile = new(kNumberReferenceWidth, kNumberReferenceHeight);

    /// <summary>What is mirrored until a stadium or a menu brings its surroundings.</summary>
    static readonly Texture Darkness = new("Darkness", 1, 1);

    public static Material Kit => Named(CharacterSubDefinition.Kit);
    public static Material Pad => Named(CharacterSubDefinition.Pad);

    public static void Register()
    {
        Add(CharacterSubDefinition.Kit, () => Mirroring(new("Kit"))
            .With("_CrestRect", new Vector4(256 - CrestSize / 2, 128, CrestSize, CrestSize) / KitSize)
            .With("_NameRect", Place(NameTile, new(768, 166), NameBaseline, scale: 38 / NameCapital))
            .With("_NumberRect", Place(NumberTile, new(768, 346), NumberBaseline, scale: 158 / NumberCapital))
            .With("_SleeveRect", Place(NumberTile, new(832, 722), NumberBaseline, scale: 46 / NumberCapital)));
        Add(CharacterSubDefinition.Pad, () => Mirroring(new("Pad") { MainTexture = Picture("pad") }));
        Add(Looks.Visor, () => new("Unlit") { MainTexture = Picture("visor"), Blend = Blend.Alpha });
    }

    /// <summary>Registers a look's face and costume, plain and in gold, and gives the plain one's name.</summary>
    public static string RegisterSkin(string look)
    {
        string name = $"{CharacterSubDefinition.Skin}_{look}";
        Add(name, () => Skin(look));
        Add($"{name}{PlayerCollectionController.SkinType.Gold}", () => Mirroring(new("Gilded")
        {
            MainTexture = Assets.LoadFile<Texture>($"{Pictures}{look}_Gold") ?? Picture(look),
        }));
        return name;
    }

    public static Material Skin(string look) => Mirroring(new("Skin") { MainTexture = Picture(look) });

    static Material Named(string name) => Assets.Require<Material>(PlayerGenerator.MaterialsFolder + name);

    static void Add(string name, Func<Material> make) => Assets.Add(PlayerGenerator.MaterialsFolder + name, () =>
    {
        var material = make();
        material.Name = name;
        return material;
    });

    static Material Mirroring(Material material) =>
        material.With(PlayerGenerator.kReflectionTexShaderVariable, Darkness).With("_Mirrors", 1);

    /// <summary>Where a tile of the overlay lies on the kit picture: u and v of its corner, its width and height.</summary>
    static Vector4 Place(Vector2 tile, Vector2 middleOfBaseline, float baseline, float scale)
    {
        var corner = middleOfBaseline - new Vector2(tile.X / 2, baseline) * scale;
        return new Vector4(corner, tile.X * scale, tile.Y * scale) / KitSize;
    }

    static Texture Picture(string name) => Assets.RequireFile<Texture>(Pictures + name);
}
