using static ZazovaZido.PlayerCollectionController;

namespace Blueline.Content;

/// <summary>Single characters outside any team or screen, for rigs, pictures and tests. They lie dormant.</summary>
public static class SampleCharacters
{
    /// <summary>A look in its rest pose and at the common size, without an animator.</summary>
    public static SceneObject Build(string look, CharacterDress dress, bool gold = false)
    {
        if (!Looks.All.Contains(look)) throw new ContentException($"There is no look \"{look}\": art/characters makes them.");
        var player = new PlayerData
        {
            Class = ClassType.AllRounder, ShirtNumber = dress.Number, LastName = dress.Name, Appearance = { PlayerType = look },
        };
        var kit = new KitData
        {
            KitTextureName = dress.KitTexture, BaseColour = dress.Base, SecondColour = dress.Second, CrestName = dress.Crest,
        };
        return Build(player, kit, new(() => New(look, new LodGroup())), gold);
    }

    /// <summary>A player as a menu shows him, in the idle that all have in common.</summary>
    public static SceneObject Standing(PlayerData player, KitData kit, bool gold = false)
    {
        bool goalie = Looks.IsGoalie(player.Appearance.PlayerType);
        var character = Build(player, kit, new(() => MenuCharacters.Template(goalie)), gold);
        character.SetActive(true);
        return character;
    }

    static SceneObject Build(PlayerData player, KitData kit, Template template, bool gold)
    {
        var tailor = Generators.ForTeams();
        tailor.GenerateKitMaterials(new() { PlayerData = [player] }, kit);
        var generator = Generators.ForCharacters(Looks.IsGoalie(player.Appearance.PlayerType) ? Looks.Goalies : Looks.Skaters);
        generator.Prefab = template;
        generator.UseMeshPool = false;
        New("Generators", tailor, generator);
        return generator.GeneratePrefab(player, 0, tailor.GeneratedKitMaterials, tailor.GeneratedPadMaterials,
            reflectCubemap: null, parent: null, gold ? SkinType.Gold : SkinType.None);
    }
}
