using static Blueline.Tools.CharacterScripts;
using static ZazovaZido.PlayerCollectionController;

namespace Blueline.Tools;

/// <summary>Gives a profile what playing would have brought it.</summary>
public static class CollectionScripts
{
    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    /// <summary>The tokens for his unlock or his next level, noted as if he had won them.</summary>
    public static void FillTokens(string name)
    {
        GiveTokensForNextLevel(name);
        Collection.PlayerAwardedTokens(Named(name).PlayerId);
    }

    /// <summary>Characters of all rarities and levels, one of them in gold, and an upgrade that has been announced.</summary>
    public static void GrowCollection()
    {
        (string Name, int Level)[] levels =
            [("Superhero", 12), ("Yeti", 8), ("Hypnotist", 6), ("Ninja", 5), ("Knight", 3), ("Boxer", 2)];
        foreach (var (name, level) in levels) Raise(name, level);
        foreach (var character in Collection.GetGoalieLessPlayerCollection())
            Collection.AwardPlayerTokens(character.PlayerId, character.PlayerId % 3);
        Collection.AwardPlayerSkin(Named("Superhero").PlayerId, SkinType.Gold);
        Collection.EquipSkin(Named("Superhero").PlayerId, SkinType.Gold);
        foreach (var (place, (name, _)) in levels.Take(3).Index())
            Collection.ActiveGameMode!.Data.SquadPlayerIDs[place + 1] = Named(name).PlayerId;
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
