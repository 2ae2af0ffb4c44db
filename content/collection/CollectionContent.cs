using Nimbar.Economy;
using static ZazovaZido.HockeyConstants;
using static ZazovaZido.PlayerCollectionController;

namespace Blueline.Content;

/// <summary>Registers the cast, and sets up the user's collection of it.</summary>
public static class CollectionContent
{
    /// <summary>Every character at level 1, the goalie first. Copy one before changing it.</summary>
    public static PlayerList Cast => Assets.Require<PlayerList>(CastTable.Name);

    /// <summary>A copy of the character with this unique name.</summary>
    public static HockeyPlayerData Character(string uniqueName) =>
        Cast.Players.Find(character => character.UniqueName == uniqueName)?.Copy()
        ?? throw new ContentException($"The cast has nobody called {uniqueName}.");

    public static void Start()
    {
        Assets.Add(CastTable.Name, CastTable.Read);
        var rewards = RewardTable.Read();
        var collection = new PlayerCollectionController
        {
            CollectionPlayersReference = Cast,
            RewardGenerator = rewards,
            RarityColours = [Color.Hex("#3FA9F5"), Palette.Green, Color.Hex("#A85CFF"), Color.Hex("#FFAE1A")],
            PlayerSliderColours = [Palette.Sky, Palette.Green, Palette.Gold],
            AttributesLevelCurve = Assets.Require<Curve>("AttributesLevelCurve"),
            CharacterImages = [.. Cast.Players.Select(Portrait)],
        };
        CheckStarters(collection.StarterPlayerNames);
        CheckCatalogue();
        World.Spawn(New("Collection", rewards, collection));
    }

    static Sprite Portrait(HockeyPlayerData character)
    {
        string name = PortraitName(character.UniqueName);
        return new($"Sprites/{name}") { Name = name };
    }

    static void CheckStarters(string[] starters)
    {
        foreach (string name in starters.Where(name => Character(name).ArcadeAttributes.Rarity != RarityType.Common))
            throw Table.Fault(CastTable.Name, name, "\"rarity\" must be Common for a starter.");
    }

    /// <summary>The collection builds the names of what it asks the catalogue for, and trusts that they are there.</summary>
    static void CheckCatalogue()
    {
        var tuning = PlayerKeyValues.Current;
        foreach (var character in Cast.Players)
        {
            if (GetPlayerCurrency(character.UniqueName) is null)
                throw Table.Fault("Catalogue", "Series", $"\"Character\" lacks {character.UniqueName} of the cast.");
            Item(character.GetEconomyName());
            Item(GetPlayerSkinVirtualItemInfo(character.UniqueName, SkinType.Gold));
        }
        foreach (var rarity in Enum.GetValues<RarityType>())
        {
            for (int level = 1; level <= tuning.MaxPlayerLevel; level++)
            {
                var item = Item(GetUpgradeVirtualItemInfoName(rarity, level));
                if (item.GamePerformanceData is not [> 0, ..])
                    throw Table.Fault("Catalogue", $"Items.{item.ID}", "\"Data\" must begin with 1 token or more.");
            }
        }
        for (int level = 0; level <= tuning.MaxSpecialAbilityLevel; level++) Item(GetAbilityUpgradeVirtualItemInfo(level));
    }

    static VirtualItemInfo Item(string id)
    {
        try { return VirtualItemInfoCollection.GetVirtualItemInfo(id); }
        catch (ArgumentException) { throw Table.Fault("Catalogue", "Items", $"\"{id}\" is missing."); }
    }
}
