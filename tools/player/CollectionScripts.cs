using static ZazovaZido.PlayerCollectionController;

namespace Blueline.Tools;

/// <summary>Gives a profile what playing would have brought it.</summary>
public static class CollectionScripts
{
    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    public static HockeyPlayerData Character(string name) =>
        Collection.CollectionPlayers.Single(character => character.UniqueName == name);

    /// <summary>The tokens for his unlock or his next level.</summary>
    public static void FillTokens(string name)
    {
        int id = Character(name).PlayerId;
        Collection.AwardPlayerTokens(id);
        Collection.PlayerAwardedTokens(id);
    }

    public static void RaiseTo(string name, int level)
    {
        var character = Character(name);
        while (character.ArcadeAttributes.Level < level)
        {
            Collection.AwardPlayerTokens(character.PlayerId);
            var standing = character.ArcadeAttributes;
            AddPlayerAtLevelWithRarity(character.GetEconomyName(), standing.Level + 1, standing.Rarity, abilityLevel: 0);
            Collection.LevelCollectionPlayerAtIndex(Collection.CollectionPlayers.IndexOf(character));
        }
    }

    /// <summary>Characters of all rarities and levels, one of them in gold, and an upgrade that has been announced.</summary>
    public static void GrowCollection()
    {
        (string Name, int Level)[] levels =
            [("Superhero", 12), ("Yeti", 8), ("Hypnotist", 6), ("Ninja", 5), ("Knight", 3), ("Boxer", 2)];
        foreach (var (name, level) in levels) RaiseTo(name, level);
        foreach (var character in Collection.GetGoalieLessPlayerCollection())
            Collection.AwardPlayerTokens(character.PlayerId, character.PlayerId % 3);
        Collection.AwardPlayerSkin(Character("Superhero").PlayerId, SkinType.Gold);
        Collection.EquipSkin(Character("Superhero").PlayerId, SkinType.Gold);
        foreach (var (place, (name, _)) in levels.Take(3).Index())
            Collection.ActiveGameMode!.Data.SquadPlayerIDs[place + 1] = Character(name).PlayerId;
        FillTokens("Ninja");
        Collection.SetUpgradePlayerSeen(Collection.GetLatestUpgradePlayerID());
    }

    /// <summary>Books a win over the active mode's first opponent, whose cards then wait to be picked.</summary>
    public static void WinFirstMatch()
    {
        var mode = World.Find<GameModeController>()!.ActiveGameMode;
        mode.GenerateProgressionTree();
        mode.ChooseLadderOpponent(0);
        mode.AdvanceProgress(didWin: true);
        mode.Save();
    }
}
