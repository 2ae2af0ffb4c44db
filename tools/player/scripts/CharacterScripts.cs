using static ZazovaZido.PlayerCollectionController;

namespace Blueline.Tools;

/// <summary>Brings the user's characters to where a test or a picture wants them, without playing for it.</summary>
public static class CharacterScripts
{
    static PlayerCollectionController Collection => PlayerCollectionController.Instance!;

    public static HockeyPlayerData Named(string name) => Collection.CollectionPlayers.Single(one => one.UniqueName == name);

    /// <summary>Gives him the levels up to this one, and just the tokens that they take.</summary>
    /// <param name="withAbility">Also the levels of his ability that they allow.</param>
    public static HockeyPlayerData Raise(string name, int level, bool withAbility = false)
    {
        var character = Named(name);
        while (character.ArcadeAttributes.Level < level)
        {
            GiveTokensForNextLevel(name);
            var standing = character.ArcadeAttributes;
            int ability = withAbility ? (standing.Level + 1) / HockeyConstants.kSpecialAbilityUpgradeLevelMultiplier : 0;
            AddPlayerAtLevelWithRarity(character.GetEconomyName(), standing.Level + 1, standing.Rarity, ability);
            Collection.LevelCollectionPlayerAtIndex(Collection.CollectionPlayers.IndexOf(character));
        }
        return character;
    }

    public static void UnlockAll()
    {
        foreach (var character in Collection.GetGoalieLessPlayerCollection()) Raise(character.UniqueName, 1);
    }

    public static void GiveTokensForNextLevel(string name) => Collection.AwardPlayerTokens(Named(name).PlayerId);
}
